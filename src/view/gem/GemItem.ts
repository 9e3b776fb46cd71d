import { QualityColor } from '#frame/settings/colors';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { GemProxy } from '#hero/gem/GemProxy';
import { GemRefMgr, type GemSlotRef, typesOf } from '#hero/gem/GemRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';

const [ink, locked] = ['#94663a', '#d3271b'];

/** A hero's slot: the gem in it, what could be there, or the star that opens it. */
export class GemItem extends mui.ui.general.gem.item.GemItemUI {
  private slot: GemSlotRef | null = null;
  private generalId = 0;

  constructor() {
    super();
    this.uiItem.mouseEnabled = false;
    this.on('click', () => this.onTap());
  }

  private get isOpen(): boolean {
    return !!this.slot && this.slot.star <= (GeneralProxy.re.getGeneral(this.generalId)?.star ?? 0);
  }

  update(slot: GemSlotRef, generalId: number) {
    this.slot = slot;
    this.generalId = generalId;
    const filled = GemProxy.re.getAreaGemSlotInfoVO(slot.refId, generalId);
    this.uiItem.visible = !!filled;
    this.imgUnlock.visible = !filled && !this.isOpen;
    this.imgXq.visible = !filled && this.isOpen;
    this.lbTh.visible = !!filled && GemProxy.re.isMaxGem(typesOf(slot), filled.getGemRef()?.score ?? 0);
    if (filled) {
      const gem = ItemFactory.it.refId2Item(filled.itemId);
      GoodsUtils.regVOCtrlScript(this.uiItem, gem);
      this.say(gem.getName(), QualityColor[gem.getQuality()]);
    } else if (this.isOpen) {
      this.say(StrUtil.format('可镶嵌{0}', GemRefMgr.it.getGemTypeRef(typesOf(slot)[0])?.name ?? ''), ink);
    } else this.say(StrUtil.format('船员{0}星解锁', slot.star), locked);
  }

  private say(text: string, color: string) {
    Object.assign(this.lbName, { text, color });
  }

  private onTap() {
    const { slot, generalId } = this;
    if (!slot) return;
    if (!GeneralProxy.re.isHave(generalId)) return UIUtil.showTips('尚未获取该船员');
    const filled = GemProxy.re.getAreaGemSlotInfoVO(slot.refId, generalId);
    if (filled) openWindow('GemDetailsDialog', filled);
    else if (this.isOpen) openWindow('GemReplaceDialog', [generalId, slot.refId]);
  }
}
