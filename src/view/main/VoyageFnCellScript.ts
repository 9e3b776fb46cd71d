import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { VoyageRefMgr } from '#activity/voyage/VoyageRefMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { C_Player } from '#player/player/PlayerVO';

/** Tells that the level has reached what the voyage title allows, until the player has looked at his title. */
export class VoyageFnCellScript extends SMediator {
  static override readonly NAME = 'VoyageFnCellScript';

  flush() {
    const title = VoyageRefMgr.it.getTitleRef(VoyageProxy.re.getTitle());
    this.view.visible = !!title?.next && C_Player.level === title.maxLevel && !VoyageProxy.re.isTips;
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.PlayerUpLevel]: () => this.flush(),
      [NotifyName.OpenVoyage]: () => {
        if (!this.view.visible) return;
        VoyageProxy.re.isTips = true;
        this.view.visible = false;
      },
    };
  }
}
