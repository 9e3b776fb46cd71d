import { AppFacade } from '#frame/AppFacade';
import { EMonthlyCardEffect } from '#frame/enums/client';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { mayForget } from '#net/forgotten';
import { FnMgr } from '#player/fn/FnMgr';
import { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';
import { BoxProxy } from '#world/box/BoxProxy';
import type { BoxVO } from '#world/box/BoxVO';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { goodsOf } from '../../common/goodsOf';
import { GoodsGrid } from '../../goods/GoodsGrid';
import { lookOf } from './SceneBox';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SceneBoxDialog: BoxVO;
  }
}

const [once, twice] = [1, 2];

/** What may be in a chest. Whoever has the monthly card may take it twice. */
export class SceneBoxDialog extends BaseMediator<mui.ui.map.SceneBoxDialogUI, BoxVO> {
  static readonly NAME = 'SceneBoxDialog';

  init() {
    this.toDialog(true, false);
    this.viewComponent = new mui.ui.map.SceneBoxDialogUI();
  }

  onInitUI() {
    const { uiAni, list, lblCount, btnGet1, btnGet2, imgAD, boxTwice } = this.view;
    uiAni.url = lookOf(this._args);
    const room = list.height;
    list.itemRender = GoodsGrid;
    list.renderHandler = (cell: GoodsGrid) => {
      GoodsUtils.regCtrlScript(cell, true);
      cell.setCount(''); // nobody knows before it is open
    };
    list.array = goodsOf(this._args.ref?.showReward ?? '');
    UIUtil.setListSize(list);
    list.height = Math.min(room, list.height);
    const limit = SceneRefMgr.it.getBoxCount();
    lblCount.text = `${Math.max(0, limit - BoxProxy.re.sceneCount)}/${limit}`;
    btnGet1.on('click', () => this.open(once));
    btnGet2.on('click', () => (this.mayTakeTwice ? this.open(twice) : this.showCard()));
    imgAD.on('click', this.showCard, this);
    boxTwice.visible = FnMgr.it.isShow(EFnId.MonthCard);
    if (!boxTwice.visible) btnGet1.centerX = 0;
    this.colour();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.MonthCardUpdate]: () => this.colour() };
  }

  private get mayTakeTwice(): boolean {
    return !!MonthCardProxy.re.isEffectActive(EMonthlyCardEffect.Effect1);
  }

  private colour() {
    this.view.btnGet2.gray = !this.mayTakeTwice;
  }

  private showCard() {
    AppFacade.it.sendJumpByFnId(EFnId.MonthCard);
  }

  /** A refusal has been told to the player, and the chest stays where it is. */
  private open(rate: number) {
    const { uid, sceneId, canOpen } = this._args;
    if (canOpen) void mayForget(BoxProxy.re.sceneBoxOpen(uid, rate, sceneId));
    this.destroy();
  }
}
