import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import type { AnyNotification } from '#mvc/Notification';
import { C_Player } from '#player/player/PlayerVO';
import { VoyageProxy } from '../../activity/voyage/VoyageProxy';
import { VoyageRefMgr } from '../../activity/voyage/VoyageRefMgr';

/** Tells that the level has reached what the voyage title allows, until the player has looked at his title. */
export class VoyageFnCellScript extends SMediator {
  static override readonly NAME = 'VoyageFnCellScript';

  flush() {
    const title = VoyageRefMgr.it.getTitleRef(VoyageProxy.re.getTitle());
    this.view.visible = !!title?.next && C_Player.level === title.maxLevel && !VoyageProxy.re.isTips;
  }

  override listNotificationInterests() {
    return [NotifyName.PlayerUpLevel, NotifyName.OpenVoyage];
  }

  override handleNotification({ name }: AnyNotification) {
    if (name === NotifyName.PlayerUpLevel) this.flush();
    else if (this.view.visible) {
      VoyageProxy.re.isTips = true;
      this.view.visible = false;
    }
  }
}
