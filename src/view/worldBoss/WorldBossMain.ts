import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { FnTabMediator } from '../fn/FnTabMediator';
import { GoodsAddScript } from '../goods/GoodsAddScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    WorldBossMain: JumpFnVO | undefined;
  }
}

/** All bosses whom many fight together, a tab for each kind. */
export class WorldBossMain extends FnTabMediator<mui.ui.worldBoss.WorldBossMainUI> {
  static readonly NAME = 'WorldBossMain';
  static readonly fnId = EFnId.WorldBossMain;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;

  init() {
    this.viewComponent = new mui.ui.worldBoss.WorldBossMainUI();
  }

  override onInitUI() {
    const { res5 } = this.view.uiItemTop;
    res5.dataSource = ItemFactory.it.refId2Item(EItemRefId.Gold);
    res5.addScript(GoodsAddScript, { htmlY: 4, htmlCenter: true, fixTopCD: false });
    super.onInitUI();
  }
}
