import { host } from '#engine/host';
import { Script } from '#engine/Script';
import { isNative } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';

/** Hides what leads to payment where nothing may be sold. */
export class HideRechargeScript extends Script {
  /** Shown all the same in the iOS app, while it is examined. */
  iosAuditShow = false;

  protected override onEnable() {
    if (GameSetting.hideRecharge) this.node.visible = this.iosAuditShow && isNative && host.ios;
  }
}
