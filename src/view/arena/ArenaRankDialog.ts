import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { RankProxy } from '#social/rank/RankProxy';
import { ArenaRankPlayerScript } from './script/ArenaRankPlayerScript';
import { ArenaRankRewardScript } from './script/ArenaRankRewardScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** Before the finals, not in them. */
    ArenaRankDialog: boolean;
  }
}

/** What places in the arena are worth, and who holds them. */
export class ArenaRankDialog extends BaseMediator<mui.ui.tower.TowerLineupRankDialogUI, boolean> {
  static readonly NAME = 'ArenaRankDialog';
  private readonly pages: (Node | undefined)[] = [];

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.tower.TowerLineupRankDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.RankChangeBc]: type => type === net.CmdRankType.rank_arena && this.ask() };
  }

  onInitUI() {
    const { tab } = this.view;
    tab.selectHandler = index => this.show(index);
    tab.selectedIndex = 0;
    this.ask();
  }

  /** The pages show what is known meanwhile. */
  private ask() {
    if (this._args) void RankProxy.re.sendRankInfo(net.CmdRankType.rank_arena, 1);
    else void ArenaProxy.re.sendArenaFinalRank();
  }

  private show(index: number) {
    this.pages[index] ??= this.view.box.addChild(index ? this.players() : this.rewards());
    for (const [each, page] of this.pages.entries()) if (page) page.visible = each === index;
  }

  private rewards(): Node {
    const page = new mui.ui.tower.sub.TowerLineupRankRewardSubUI();
    UIUtil.regScript(page, ArenaRankRewardScript)?.flush(this._args);
    return page;
  }

  private players(): Node {
    const page = new mui.ui.tower.sub.TowerLineupRankSubUI();
    UIUtil.regScript(page, ArenaRankPlayerScript)?.flush(this._args);
    return page;
  }
}
