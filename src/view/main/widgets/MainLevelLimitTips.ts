import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { VoyageRefMgr } from '#activity/voyage/VoyageRefMgr';
import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';

/** After a tap it leaves the player in peace for so long. */
const peace = 15 * 60 * Second;

/** Tells that only another title lets the captain rise further. */
export class MainLevelLimitTips extends SMediator {
  static override readonly NAME = 'MainLevelLimitTips';

  override onRegister() {
    this.view.on('click', () => {
      this.view.visible = false;
      clock.once(peace, this, this.flush);
    });
  }

  flush() {
    const title = VoyageRefMgr.it.getTitleRef(VoyageProxy.re.getTitle());
    this.view.visible = !!title?.next && C_Player.level === title.maxLevel;
  }

  protected override reactions(): Reactions {
    return { [NotifyName.PlayerUpLevel]: () => this.flush(), [CmdCode.VoyageLevelUp]: () => this.flush() };
  }
}
