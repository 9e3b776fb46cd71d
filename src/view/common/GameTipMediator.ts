import type { Button } from '#engine/controls/Button';
import type { CheckBox } from '#engine/controls/CheckBox';
import type { ELayerType } from '#frame/enums/client';
import { services } from '#frame/services';
import type { GameTipArgs } from '#frame/ui/GameTipArgs';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator, type WindowView } from '#frame/window/BaseMediator';

/** Parts that the scenes of common dialogs may have, all by the same names. */
export interface GameTipView extends WindowView {
  btnCancel?: Button;
  btnConfirm?: Button;
  /** Offers not to ask again. */
  cbTips?: CheckBox;
}

/** How far the two buttons stand from the dialog's edges. */
const buttonEdge = 93;

/** The base of the common dialogs: a title, a text, up to two buttons, as a `GameTipArgs` tells. */
export abstract class GameTipMediator<V extends GameTipView = GameTipView> extends BaseMediator<V, GameTipArgs> {
  private shown: GameTipArgs | null = null;

  protected get tip(): GameTipArgs {
    return this._args;
  }

  override getLayerType(): ELayerType {
    return this.tip.layer;
  }

  /** Shows the text, and gives it its place. */
  protected abstract setContent(content: string): void;

  onInitUI() {
    const { btnCancel, btnConfirm, cbTips } = this.view;
    btnCancel?.on('click', this.onClickCancel, this);
    btnConfirm?.on('click', this.onClickConfirm, this);
    cbTips?.on('change', this.onChangeCheck, this);
    this.onUpdateUI();
  }

  /** The answer to one question may ask the next: the first one has come to its end then. */
  override onReopen() {
    if (this.shown !== this.tip) this.shown?.closeCb();
    this.onUpdateUI();
  }

  protected onUpdateUI() {
    const { title, content, updateCb } = this.tip;
    this.shown = this.tip;
    if (title) this.setTitle(title);
    this.setContent(content);
    this.onUpdateBtn();
    updateCb();
  }

  protected onUpdateBtn() {
    const { btnCancel, btnConfirm, btnClose, cbTips } = this.view;
    const { isSingleBtn, btnConfirmText, btnCancelText, hideCloseBtn, closeOnSide, thisLoginTipType } = this.tip;
    if (btnClose) btnClose.visible = !hideCloseBtn;
    if (!btnConfirm) return;
    btnConfirm.label = btnConfirmText;
    btnConfirm.right = isSingleBtn ? Number.NaN : buttonEdge;
    btnConfirm.centerX = isSingleBtn ? 0 : Number.NaN;
    if (btnCancel) Object.assign(btnCancel, { visible: !isSingleBtn, label: btnCancelText, left: buttonEdge });
    if (cbTips) Object.assign(cbTips, { visible: !!thisLoginTipType, selected: false });
    this._isCloseOnSide = !isSingleBtn && closeOnSide;
  }

  protected onClickCancel() {
    this.answer(this.tip.cancelCb);
  }

  protected onClickConfirm() {
    this.answer(this.tip.confirmCb);
  }

  /** `closeCb` follows when the dialog has gone. */
  private answer(run: () => void) {
    this.destroy();
    run();
  }

  protected onChangeCheck() {
    const key = this.tip.thisLoginTipType;
    // Who plays for the first time has never left yet.
    const thisLogin = () => services.player.lastOfflineTime() || TimeUtil.serverTime;
    const value = this.view.cbTips?.selected ? thisLogin() : 0;
    if (key) void CommonProxy.re.sendPlayerAppendInfoSave(key, String(value));
  }

  override onClose() {
    this.tip.closeCb();
  }
}
