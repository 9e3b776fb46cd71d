import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { WorldBossRefMgr } from '#pvp/worldBoss/WorldBossRefMgr';
import { WbPrizeItem } from './item/WbPrizeItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** A group of `WorldBossRewardRef`. */
    WbPrize: number;
  }
}

const gap = 10;

/** What each place on the board of a boss brings. */
export class WbPrize extends BaseMediator<mui.ui.worldBoss.wbPrizeUI, number> {
  static readonly NAME = 'WbPrize';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.worldBoss.wbPrizeUI();
  }

  onInitUI() {
    const { panel } = this.view;
    let y = 0;
    for (const row of WorldBossRefMgr.it.getRewardByGroup(this._args)) {
      const card = panel.addChild(new WbPrizeItem(row));
      card.y = y += gap;
      y += card.height;
    }
    TweenUtil.showTweenPanel(panel);
  }
}
