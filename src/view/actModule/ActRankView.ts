import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import type { net } from '#protocol';
import { PagedList } from '../common/PagedList';
import { ActRankViewItem } from './ActRankViewItem';
import { askActRanks, findRanked, showOwnRank } from './actRank';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ActRankView: [activityId: string, caption: string, isKf?: boolean];
  }
}

const onSteps = 3;

/** The ranks of an activity: three in person, the others page by page, and the player's own place. */
export class ActRankView extends BaseMediator<
  mui.ui.actModule.ActRankViewUI,
  [activityId: string, caption: string, isKf?: boolean]
> {
  static readonly NAME = 'ActRankView';
  private readonly rows: net.CmdRankDataVO[] = [];

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.actModule.ActRankViewUI();
  }

  onInitUI() {
    const [activityId, caption, isKf = false] = this._args;
    const activity = findRanked(activityId);
    if (!activity) {
      this.destroy();
      return;
    }
    const { view } = this;
    const scoreText = (score: number) => `${caption}${score}`;
    const { list } = view;
    list.itemRender = ActRankViewItem;
    list.renderHandler = (cell: ActRankViewItem, index) => cell.setData(list.getItem(index), index, caption, isKf);
    view.lblServer.text = isKf ? ServersVO.getServerName2(0, true) : '';
    showOwnRank(view, null, scoreText);
    this.showSteps();
    new PagedList<net.CmdRankDataVO>(list, async page => {
      const reply = await askActRanks(activity, page);
      if (page === 1) this.rows.length = 0;
      this.rows.push(...reply.rankInfos);
      const total = reply.totalSize ?? this.rows.length;
      if (page === 1) {
        showOwnRank(view, reply.myRank, scoreText);
        this.showSteps();
        TweenUtil.listFadeIn(this, list);
      }
      return { rows: this.rows.slice(onSteps), total: Math.max(0, total - onSteps) };
    }).restart();
  }

  private showSteps() {
    const [, caption, isKf = false] = this._args;
    const { uiTop1, uiTop2, uiTop3 } = this.view;
    [uiTop1, uiTop2, uiTop3].forEach((step, index) => {
      step.isKf = isKf;
      step.setData(this.rows[index], index);
      step.lbCountOne1.text = `${caption}${this.rows[index]?.playerScore ?? 0}`;
    });
  }
}
