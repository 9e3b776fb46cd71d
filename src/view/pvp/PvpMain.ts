import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { VarazizazuRefMgr } from '#pvp/varazizazu/VarazizazuRefMgr';
import { FnTabMediator } from '../fn/FnTabMediator';
import { GoodsAddScript } from '../goods/GoodsAddScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PvpMain: JumpFnVO | undefined;
  }
}

/** Both battles of camps, and the shop for the honour that they bring. */
export class PvpMain extends FnTabMediator<mui.ui.pvp.PvpMainUI> {
  static readonly NAME = 'PvpMain';
  static readonly fnId = EFnId.PvpMain;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;

  init() {
    this.viewComponent = new mui.ui.pvp.PvpMainUI();
  }

  override onInitUI() {
    const { res5 } = this.view.uiItemTop;
    const [honour] = VarazizazuRefMgr.it.subRef.winReward.split('#');
    res5.dataSource = ItemFactory.it.key2Item(honour);
    res5.addScript(GoodsAddScript, { htmlY: 7, htmlCenter: true, fixTopCD: false });
    super.onInitUI();
  }
}
