import { BusterRankProxy } from '#activity/busterRank/BusterRankProxy';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { net } from '#protocol';
import { showOwnRank } from '../actModule/actRank';
import { PagedList } from '../common/PagedList';
import { BusterRankItem } from './BusterRankItem';
import { raceScore } from './raceScore';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The race's function. */
    BusterRankDialog: number;
  }
}

const onSteps = 3;

/** Everybody in a race: three in person, the others page by page. */
export class BusterRankDialog extends BaseMediator<mui.ui.busterRank.BusterRankDialogUI, number> {
  static readonly NAME = 'BusterRankDialog';
  private readonly rows: net.CmdRankDataVO[] = [];

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.busterRank.BusterRankDialogUI();
  }

  onInitUI() {
    const { re } = BusterRankProxy;
    const race = re.getActivityVo(this._args);
    const config = re.getConfig(this._args);
    this.showOwn(config?.type ?? 0, null);
    this.showSteps(config?.type ?? 0);
    if (!race || !config) return;
    const { listRank } = this.view;
    const { type, maxDisplayRank } = config;
    listRank.itemRender = BusterRankItem;
    listRank.renderHandler = (cell: BusterRankItem, index) => cell.setData(listRank.getItem(index), index, type);
    new PagedList<net.CmdRankDataVO>(listRank, async page => {
      const reply = await re.sendBusterRankInfo(race.activityId, type, page === 1 ? 0 : page);
      if (page === 1) this.rows.length = 0;
      this.rows.push(...reply.rankInfos);
      const total = Math.min(reply.totalSize, maxDisplayRank);
      if (page === 1) {
        this.showOwn(type, reply.myRank);
        this.showSteps(type);
        TweenUtil.listFadeIn(this, listRank);
      }
      return { rows: this.rows.slice(onSteps, total), total: Math.max(0, total - onSteps) };
    }).restart();
  }

  private showSteps(type: number) {
    const { uiTop1, uiTop2, uiTop3 } = this.view;
    [uiTop1, uiTop2, uiTop3].forEach((step, index) => {
      step.activityRankType = type;
      step.setData(this.rows[index], index);
    });
  }

  private showOwn(type: number, mine: net.CmdMyRankDataVO | null | undefined) {
    showOwnRank(this.view, mine, score => raceScore(type, score));
  }
}
