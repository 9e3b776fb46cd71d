import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { Script } from '#engine/Script';
import { sineInOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { showGoodsTip } from '#items/item/goodsTips';
import type { ItemVO } from '#items/item/ItemVO';
import type { mui } from '#mui';

type Lantern = Node & Pick<mui.ui.fireworks.FireworksViewUI['goods0'], 'imgIcon' | 'lblItem'>;

const reach = 8;
const time = 900;

/** A lantern with a prize, which rises and sinks. A tap tells about the prize. */
export class FireworksItemScript extends Script {
  private get lantern(): Lantern {
    return this.node as Lantern;
  }

  protected override onJoin() {
    this.node.on('click', this.onTap, this);
  }

  /** Each floats in its own time. */
  float(delay: number) {
    const { node } = this;
    const top = node.y - reach;
    const bottom = node.y + reach / 2;
    const rise = () => tween(node, { y: top }, time, { ease: sineInOut, done: sink });
    const sink = () => tween(node, { y: bottom }, time, { ease: sineInOut, done: rise });
    clock.once(delay + 1, this, rise);
  }

  flush() {
    const item = this.node.dataSource as ItemVO | null;
    const { imgIcon, lblItem } = this.lantern;
    imgIcon.skin = item?.getIcon() ?? '';
    lblItem.text = item?.getName() ?? '';
  }

  private onTap() {
    showGoodsTip(this.node.dataSource as ItemVO | null);
  }

  protected override onDestroy() {
    clock.clearAll(this);
    stopTweens(this.node);
  }
}
