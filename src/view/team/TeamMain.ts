import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { UIUtil } from '#frame/ui/UIUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { TeamProxy } from '#guild/team/TeamProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnTabMediator } from '../fn/FnTabMediator';
import { GoodsAddScript } from '../goods/GoodsAddScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamMain: JumpFnVO | undefined;
  }
}

const own = 0;

/** The team, its tower, its tournament and its shop. Whoever has no team sees the first page only, and finds one there. */
export class TeamMain extends FnTabMediator<mui.ui.team.TeamMainUI> {
  static readonly NAME = 'TeamMain';
  static readonly fnId = EFnId.TeamMain;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;
  protected override _atlasNames = ['res/atlas/ui/team.atlas'];

  init() {
    this.viewComponent = new mui.ui.team.TeamMainUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.TeamInfo]: () => this.follow() };
  }

  override onInitUI() {
    const { res5 } = this.view.uiItemTop;
    res5.dataSource = ItemFactory.it.refId2Item(EItemRefId.TeamContribute);
    res5.addScript(GoodsAddScript, { htmlY: 7, htmlCenter: true, fixTopCD: false });
    super.onInitUI();
    if (this.selectedIndex < 0) this.showTab(own); // he was led to a page that is locked for him
  }

  private follow() {
    this.checkTabOpen();
    if (!TeamProxy.re.team) this.showTab(own);
  }

  protected override isTabOpen(index: number): boolean {
    return super.isTabOpen(index) && (index === own || !!TeamProxy.re.team);
  }

  protected override showLockTip(index: number) {
    if (index !== own && !TeamProxy.re.team) UIUtil.showTips('请先加入战队');
    else super.showLockTip(index);
  }

  override onClose() {
    ViewMgr.it.popByName('LoginDialog');
    super.onClose();
  }
}
