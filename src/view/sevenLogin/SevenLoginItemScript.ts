import { SevenLoginProxy } from '#activity/sevenLogin/SevenLoginProxy';
import type { SevenLoginRef } from '#activity/sevenLogin/SevenLoginRefMgr';
import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { SMediator } from '#frame/window/SMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { GoodsGrid } from '../goods/GoodsGrid';

/** The last day has a card of its own. */
const lastDay = 7;

/** One of the seven days: taken, to be taken, or still to come. */
export class SevenLoginItemScript extends SMediator {
  static override readonly NAME = '#SevenLoginItemScript';

  protected override reactions(): Reactions {
    return { [CmdCode.SevenLoginInfo]: () => this.flush(), [CmdCode.SevenLoginReward]: () => this.flush() };
  }

  override onRegister() {
    this.owner.on('click', this.onClick, this);
  }

  private get ref(): SevenLoginRef {
    return this.owner.dataSource as SevenLoginRef;
  }

  private part<N extends Node>(name: string): N {
    return this.owner.getNodeByName(name) as N;
  }

  flush() {
    const { loginDay, reward } = this.ref;
    const proxy = SevenLoginProxy.re;
    this.part<Label>('lblDay').text = `0${loginDay}`;
    const goods = this.part<GoodsGrid>('uiItem');
    GoodsUtils.regVOCtrlScript(goods, ItemFactory.it.key2Items(reward)[0] ?? null, false, false);
    goods.mouseEnabled = false;
    this.part('imgMask').visible = proxy.getReceive(loginDay);
    if (loginDay !== lastDay)
      this.part<Image>('img').skin = `ui/sevenLogin/dlhl_0${loginDay === proxy.curDay ? 6 : 4}.png`;
    const isReady = proxy.getCanReceive(loginDay);
    goods.setSKReward(isReady);
    RPMgr.setIcon(isReady, this.owner);
  }

  private onClick() {
    const { refId, loginDay, reward } = this.ref;
    const [item] = ItemFactory.it.key2Items(reward);
    if (SevenLoginProxy.re.getCanReceive(loginDay))
      void spend(this.owner, () => SevenLoginProxy.re.sendSevenLoginReward(refId));
    else if (item) showGoodsTip(item);
  }
}
