import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { showRewards } from '../../common/showRewards';

const { Achieved, Accepted, Finished } = net.TaskState;

/** What can be had now comes first, what has been taken last. */
export const orderOf = (state: net.TaskState): number => (state === Achieved ? 0 : state === Finished ? 2 : 1);

/** The base of the teams' prizes, which look like those of the arena's season. */
export abstract class TeamPrizeItem extends mui.ui.arena.ArenaScoreItemUI {
  /** A level or a floor. */
  private step = 0;

  constructor() {
    super();
    this.btnGet.on('click', () => void spend(this.btnGet, () => this.take(this.step)));
  }

  protected abstract take(step: number): Promise<void>;

  /** `text` has the step as "{0}". */
  protected show(step: number, text: string, reward: string, state: net.TaskState = Accepted) {
    this.step = step;
    this.imgIcon.skin = 'ui/function/LevelReward.png';
    this.lblName.text = StrUtil.format(text, step);
    showRewards(this.listItem, reward);
    this.lblOk.visible = state === Finished;
    this.btnGet.visible = state === Achieved;
    this.lblNo.visible = state !== Finished && state !== Achieved;
    RPMgr.setIcon(state === Achieved, this.btnGet);
  }
}
