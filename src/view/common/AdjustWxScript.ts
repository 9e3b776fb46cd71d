import { host } from '#engine/host';
import { Script } from '#engine/Script';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { isMiniGame, isNative } from '#frame/settings/ClientConst';
import { toBoolean } from '#frame/settings/toBoolean';
import { LoginProxy } from '#login/account/LoginProxy';
import { UrlConfig } from '#login/account/UrlConfig';

/** `left` and `right` stay as they are. */
const unchanged = 9999;

/** Keeps a node clear of a phone's cut-outs and of a mini-game host's buttons. */
export class AdjustWxScript extends Script {
  /** Moves down by the host's own button; otherwise by `topPlus`. */
  auto = true;
  topPlus = 0;
  left = unchanged;
  right = unchanged;
  fixBottom = false;
  fixNativeTop = false;
  active?: boolean;
  private moved = false;

  protected override onEnable() {
    const config = LoginProxy.re?.gameConfig;
    if (!config || this.moved) return; // a node that is shown again is in its place already
    this.active ??= toBoolean(config.screenAdaptation) || toBoolean(config.channelJsonConfigs?.screenAdaptation);
    if (!this.active) return;
    this.moved = true;
    const { node } = this;
    if (this.fixBottom) node.bottom += DeviceMgr.bottomHeight;
    else if (this.fixNativeTop && isNative && DeviceMgr.totalTopHeight) this.moveDown(DeviceMgr.totalTopHeight);
    else if ((isMiniGame && !host.pc) || UrlConfig.url.wxGame) {
      this.moveDown(this.auto ? DeviceMgr.ctrlBtnHeight : this.topPlus);
      if (this.left !== unchanged) node.left = this.left;
      if (this.right !== unchanged) node.right = this.right;
    }
  }

  private moveDown(distance: number) {
    const { node } = this;
    if (Number.isNaN(node.top)) node.y += distance;
    else node.top += distance;
  }
}
