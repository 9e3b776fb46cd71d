import { EquipAttrColor } from '#frame/settings/colors';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { GemProxy } from '#hero/gem/GemProxy';
import type { GemSlotInfoVO } from '#hero/gem/GemSlotInfoVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { listGemAttributes } from './aboutGem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GemDetailsDialog: GemSlotInfoVO;
  }
}

/** The gem in a hero's slot: it can be taken out or exchanged. */
export class GemDetailsDialog extends BaseMediator<mui.ui.general.gem.GemDetailsDialogUI, GemSlotInfoVO> {
  static readonly NAME = 'GemDetailsDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.general.gem.GemDetailsDialogUI();
  }

  onInitUI() {
    const { view, _args: slot } = this;
    const gem = slot.getGemRef();
    if (!gem) return;
    GoodsUtils.regVOCtrlScript(view.uiItem, ItemFactory.it.refId2Item(gem.refId));
    Object.assign(view.lblName, { text: gem.name, color: EquipAttrColor[gem.quality] });
    view.lblScore.text = String(gem.score);
    listGemAttributes(view.listBaseAttr, gem.attrs);
    RPMgr.setIcon(slot.isReplaceRed(), view.btnReplace);
    view.btnRemove.on('click', () => void spend(view.btnRemove, () => this.remove()));
    view.btnReplace.on('click', () => openWindow('GemReplaceDialog', [slot.generalId, slot.slotRefId]));
  }

  private async remove() {
    await GemProxy.re.sendGemUndress([this._args]);
    UIUtil.showTips('宝石卸载成功');
    this.destroy();
  }
}
