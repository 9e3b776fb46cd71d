import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { WindowSamples } from '#gallery/windows';
import { net } from '#protocol';

const caption = '转盘次数:';
const wheel = () => DActivityProxy.re.getFirstActivityVO(net.CmdEnumActivityType.LuckyTurn);
const id = () => wheel()?.activityId ?? '';

export const samples: WindowSamples = {
  ActRankView: () => [id(), caption],
  ActRankReward: () => [id(), wheel()?.safeGetRef(DActivityRef.moduleConsumeRankRewardRef) ?? [], caption],
};
