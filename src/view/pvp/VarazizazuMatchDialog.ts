import { clock } from '#engine/clock';
import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { net } from '#protocol';
import { MatchProxy } from '#pvp/camps/MatchProxy';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    VarazizazuMatchDialog: undefined;
  }
}

const { VARAZIZAZU, VUZOZOZUZ } = net.CmdMatchType;
const interval = 400;
const accepted = '已确认';

/** Enough captains have been found: does he come? Whoever says nothing comes. */
export class VarazizazuMatchDialog extends BaseMediator<mui.ui.pvp.VarazizazuMatchDialogUI> {
  static readonly NAME = 'VarazizazuMatchDialog';
  private hasAccepted = false;
  private caption = '';

  init() {
    this.toDialog(true, false);
    this.maskAlpha = 0.82;
    this.viewComponent = new mui.ui.pvp.VarazizazuMatchDialogUI();
  }

  protected override reactions(): Reactions {
    const fail = () => {
      UIUtil.showTips('匹配失败');
      this.destroy();
    };
    return {
      [NotifyName.MapInsOpen]: () => this.destroy(),
      [NotifyName.PvpMatchCancel]: fail,
      [CmdCode.MatchBc]: fail,
    };
  }

  onInitUI() {
    const { lblTips, btnConfirm, btnCancel } = this.view;
    const fnId = this.call?.type === VARAZIZAZU ? EFnId.Varazizazu : EFnId.VuzOzozuz;
    lblTips.text = StrUtil.format(String(lblTips.text), FnRefMgr.it.getFn(fnId)?.getName() ?? '');
    this.caption = String(btnConfirm.label);
    btnConfirm.on('click', () => this.answer(true));
    btnCancel.on('click', () => this.answer(false));
    this.clash();
    clock.loop(interval, this, this.tick);
    this.tick();
  }

  /** Both ships run in from their sides, then the sign lands between them. */
  private clash() {
    const { own, other, versus } = this.view;
    Object.assign(own, { x: -own.width });
    Object.assign(other, { x: other.width });
    for (const side of [own, other]) tween(side, { x: 0 }, 300, { ease: strongOut });
    const { x, y, width, height } = versus;
    Object.assign(versus, { alpha: 0, x: x - width * 0.3, y: y - height * 0.3, scaleX: 1.6, scaleY: 1.6 });
    tween(versus, { alpha: 1, x, y, scaleX: 1, scaleY: 1 }, 180, { delay: 300 });
  }

  /** None, when it is for something else. */
  private get call() {
    const { confirm } = MatchProxy.re;
    return confirm?.type === VARAZIZAZU || confirm?.type === VUZOZOZUZ ? confirm : null;
  }

  private tick() {
    const { call, caption } = this;
    const { btnConfirm } = this.view;
    if (!call) return this.destroy();
    const left = call.startTime + call.confirmTimeout - TimeUtil.serverTime;
    if (left > 0) {
      btnConfirm.label = `${tran(caption)}(${TimeUtil.leftTime1(left, 'ss')})`;
      return;
    }
    btnConfirm.label = caption;
    clock.clear(this, this.tick);
    if (!this.hasAccepted) this.answer(true);
    clock.frameOnce(1, this, this.destroy);
  }

  private answer(comes: boolean) {
    if (!this.call) return this.destroy();
    if (this.hasAccepted) return UIUtil.showTips(accepted);
    const word = MatchProxy.re.sendMatchConfirm(comes);
    if (!comes) return this.destroy();
    this.hasAccepted = true;
    word
      .then(() => {
        if (this.view.destroyed) return;
        this.caption = accepted;
        this.view.btnConfirm.gray = this.view.btnCancel.gray = true;
      })
      .catch(() => {
        this.hasAccepted = false;
      });
  }
}
