import { clock } from '#engine/clock';
import type { Image } from '#engine/controls/Image';
import type { PointerEvent } from '#engine/Pointer';
import type { Label } from '#engine/text/Label';
import { NotifyName } from '#frame/names/NotifyName';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { showGoodsTip } from '#items/item/goodsTips';
import type { ItemVO } from '#items/item/ItemVO';
import type { Reactions } from '#mvc/Reactions';

/** What something costs: held and needed amount, red while it cannot be paid. The node's data is the cost. */
export class GoodsCostScript extends SMediator {
  static override NAME = '#GoodsCostScript';
  /** A tap on the picture tells about the goods. */
  isClickEvent = true;
  /** With the frame of its quality. */
  isQuality = false;
  /** The scene's own, for what can be paid. */
  private color = '';

  get cost(): ItemVO | null {
    return (this.node.dataSource as ItemVO | undefined) ?? null;
  }

  protected override reactions(): Reactions {
    return {
      // A twin of the cost pays as well.
      [NotifyName.ItemRefresh]: ({ refId }) => {
        if (refId === this.cost?.refId || refId === this.cost?.ref?.bindItem) this.flush();
      },
    };
  }

  override onRegister() {
    this.node.findNode('costbox')?.on('click', this.onClick, this);
    this.flush();
  }

  private onClick(event: PointerEvent) {
    if (!this.isClickEvent) return;
    event.stopPropagation();
    showGoodsTip(this.cost);
  }

  flush() {
    const { cost } = this;
    if (!cost) return;
    const part = <T>(name: string) => this.node.findNode(name) as T;
    const [icon, frame] = [part<Image>('imgCost'), part<Image>('imgCostBg')];
    const [held, needed] = [part<Label>('lblLeft'), part<Label>('lblRight')];
    icon.skin = cost.getIcon();
    icon.scale.set(this.isQuality ? 1 : 1.5);
    frame.skin = AssetsRefMgr.it.getGoodsQuality(cost.getQuality());
    frame.visible = this.isQuality;
    held.text = cost.getBriefBagCount();
    needed.text = `/${StrUtil.brief(cost.count)}`;
    this.color ||= needed.color;
    held.color = needed.color = cost.isEnough() ? this.color : '#d62121';
    clock.frameOnce(1, this, this.fit);
  }

  /** When the texts have found their places. */
  private fit() {
    this.node.width = this.node.findNode('hbox')!.width;
  }
}
