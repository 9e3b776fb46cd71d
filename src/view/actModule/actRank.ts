import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { UIUtil } from '#frame/ui/UIUtil';
import type { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';

/** A page of an activity's ranks, whichever kind it is. */
export interface ActRankPage {
  rankInfos: net.CmdRankDataVO[];
  myRank?: net.CmdMyRankDataVO | null;
  totalSize?: number;
}

type Ask = (activityId: string, page: number) => Promise<ActRankPage>;

const sources = new Map<number, Ask>();

/** A feature says where the ranks of its kind of activity (`CmdEnumActivityType`) come from. */
export const actRanksFrom = (type: number, ask: Ask) => void sources.set(type, ask);

export const askActRanks = async ({ activityType, activityId }: DActivityVO, page: number): Promise<ActRankPage> =>
  (await sources.get(activityType)?.(activityId, page)) ?? { rankInfos: [], totalSize: 0 };

/** Says so when it is over. */
export function findRanked(activityId: string): DActivityVO | undefined {
  const activity = DActivityProxy.re.getActivityVOById(activityId);
  if (!activity) UIUtil.showTips('活动已结束');
  return activity;
}

type OwnRow = Pick<mui.ui.actModule.ActRankViewUI, 'uiHead' | 'lbName' | 'lbRank' | 'lbScore'>;

/** The player's own place at the foot of a window of ranks. */
export function showOwnRank(
  { uiHead, lbName, lbRank, lbScore }: OwnRow,
  mine: net.CmdMyRankDataVO | null | undefined,
  textOf: (score: number) => string,
) {
  const isRanked = !!mine && mine.myRank > 0;
  uiHead.setThisData();
  lbName.text = C_Player.nickname;
  lbRank.fontSize = isRanked ? 38 : 24;
  lbRank.text = isRanked ? String(mine.myRank) : '未上榜';
  lbScore.text = textOf(mine?.myScore ?? 0);
}
