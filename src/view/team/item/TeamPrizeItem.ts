import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { showRewards } from '../../common/showRewards';

const { Achieved, Accepted, Finished } = net.TaskState;
const order: readonly net.TaskState[] = [Achieved, Accepted];

/** What a level of the team, or a floor of its tower, brings once. */
export interface Prize {
  place: number;
  /** With the place as "{0}". */
  text: string;
  reward: string;
  state: net.TaskState;
  take: () => Promise<void>;
}

const rank = (state: net.TaskState) => (state === Finished ? order.length : Math.max(0, order.indexOf(state)));

/** What can be had now comes first, what has been taken last. */
export const byState = (one: Prize, other: Prize) => rank(one.state) - rank(other.state) || one.place - other.place;

/** A row of the teams' prizes, which look like those of the arena's season. */
export class TeamPrizeItem extends mui.ui.arena.ArenaScoreItemUI {
  private prize: Prize | null = null;

  constructor() {
    super();
    this.btnGet.on('click', () => void spend(this.btnGet, async () => this.prize?.take()));
  }

  setData(prize: Prize) {
    const { place, text, reward, state } = prize;
    this.prize = prize;
    this.imgIcon.skin = 'ui/function/LevelReward.png';
    this.lblName.text = StrUtil.format(text, place);
    showRewards(this.listItem, reward);
    this.lblOk.visible = state === Finished;
    this.btnGet.visible = state === Achieved;
    this.lblNo.visible = state !== Finished && state !== Achieved;
    RPMgr.setIcon(state === Achieved, this.btnGet);
  }
}
