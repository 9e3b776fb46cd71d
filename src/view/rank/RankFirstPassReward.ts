import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RankProxy } from '#social/rank/RankProxy';
import { RankRefMgr } from '#social/rank/RankRefMgr';
import type { RankFirstPassRewardItem } from './RankFirstPassRewardItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** A `CmdRankType`. */
    RankFirstPassReward: number;
  }
}

/** What there is for all when somebody is the first to get somewhere. */
export class RankFirstPassReward extends BaseMediator<mui.ui.rank.RankFirstPassRewardUI, number> {
  static readonly NAME = 'RankFirstPassReward';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.rank.RankFirstPassRewardUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.RankFirstPassInfo]: () => {
        this.fill();
        TweenUtil.listFadeIn(this, this.view.list);
      },
      [CmdCode.RankFirstPassReward]: () => this.fill(),
      [CmdCode.RankFirstPassBc]: () => this.fill(),
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.renderHandler = (cell: RankFirstPassRewardItem, index) => cell.setData(list.getItem(index));
    void RankProxy.re.sendRankFirstPassInfo(this._args);
  }

  /** What has been taken comes last. */
  private fill() {
    const isTaken = (refId: number) => Number(RankProxy.re.isRewardId(this._args, refId));
    this.view.list.array = RankRefMgr.it
      .getRankFirstPassRefs(this._args)
      .sort((one, other) => isTaken(one.refId) - isTaken(other.refId) || one.refId - other.refId);
  }
}
