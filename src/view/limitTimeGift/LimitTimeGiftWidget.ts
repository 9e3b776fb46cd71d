import { clock } from '#engine/clock';
import type { Label } from '#engine/text/Label';
import { GameSetting } from '#frame/settings/GameSetting';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { LimitTimeGiftProxy } from '#shop/limitTimeGift/LimitTimeGiftProxy';
import { countDown } from '../common/countDown';

/** On the main screen: how long the gift that ends first still waits. Without one it is not there. */
export class LimitTimeGiftWidget extends SMediator {
  static override readonly NAME: string = 'LimitTimeGiftWidget';

  protected override reactions(): Reactions {
    const update = () => this.updateUI();
    return {
      [CmdCode.LimitTimeGiftInfo]: update,
      [CmdCode.LimitTimeGiftBuy]: update,
      [CmdCode.LimitTimeGiftUpdateBc]: update,
      [CmdCode.LimitTimeGiftRechargeBc]: update,
    };
  }

  flush() {
    this.owner.visible = false;
    clock.frameOnce(3, this, () => {
      this.owner.on('click', () => openWindow('LimitTimeGiftDialog'));
      this.updateUI();
    });
  }

  private updateUI() {
    const [gift] = LimitTimeGiftProxy.re.getLimitTimeGifts().sort((one, other) => one.endTime - other.endTime);
    this.owner.visible = !!gift && !GameSetting.hideRecharge;
    if (this.owner.visible)
      countDown(this.owner.findNode('lblTime') as Label, gift.endTime, { onEnd: () => this.updateUI() });
  }
}
