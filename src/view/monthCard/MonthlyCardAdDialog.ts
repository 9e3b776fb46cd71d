import { AppFacade } from '#frame/AppFacade';
import { EMonthlyCardEffect } from '#frame/enums/client';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';

/** Starts the ad. */
type Watch = () => void;

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MonthlyCardAdDialog: Watch;
  }
}

/** Before an ad: a card would spare the player all of them. */
export class MonthlyCardAdDialog extends BaseMediator<mui.ui.activity.monthlyCard.MonthlyCardAdDialogUI, Watch | null> {
  static readonly NAME = 'MonthlyCardAdDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.activity.monthlyCard.MonthlyCardAdDialogUI();
  }

  onInitUI() {
    const { btnAd, btnBuy } = this.view;
    btnAd.on('click', this.watch, this);
    btnBuy.on('click', () => AppFacade.it.sendJumpByFnId(EFnId.MonthCard));
  }

  protected override reactions(): Reactions {
    return { [NotifyName.MonthCardUpdate]: () => this.onBought() };
  }

  private onBought() {
    if (MonthCardProxy.re.isEffectActive(EMonthlyCardEffect.Effect1)) this.destroy();
  }

  private watch() {
    const watch = this._args;
    this._args = null;
    watch?.();
    this.destroy();
  }

  override onClose() {
    MonthCardProxy.re.showBuyDialog = !this.view.check.selected;
  }
}
