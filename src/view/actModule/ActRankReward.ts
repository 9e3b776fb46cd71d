import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { ActRankRewardItem, type ActRankRewardRef, actRewardHeight } from './ActRankRewardItem';
import { askActRanks, findRanked, showOwnRank } from './actRank';

type Args = [activityId: string, rows: readonly ActRankRewardRef[], caption?: string];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ActRankReward: Args;
  }
}

/** What the places in an activity's ranks bring, and the player's own place. */
export class ActRankReward extends BaseMediator<mui.ui.actModule.ActRankRewardUI, Args> {
  static readonly NAME = 'ActRankReward';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.actModule.ActRankRewardUI();
  }

  onInitUI() {
    const [activityId, rows, caption = ''] = this._args;
    const activity = findRanked(activityId);
    if (!activity) {
      this.destroy();
      return;
    }
    const { view } = this;
    const scoreText = (score: number) => `${caption}${score}`;
    const { list } = view;
    list.itemRender = ActRankRewardItem;
    list.itemSize = row => actRewardHeight(row as ActRankRewardRef);
    list.array = [...rows];
    TweenUtil.listFadeIn(this, list);
    showOwnRank(view, null, scoreText);
    askActRanks(activity, 1).then(
      ({ myRank }) => !view.destroyed && showOwnRank(view, myRank, scoreText),
      () => {},
    );
  }
}
