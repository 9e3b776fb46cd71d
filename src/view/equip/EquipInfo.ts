import { EquipAttrColor } from '#frame/settings/colors';
import { EquipGeneralType } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { EquipProxy } from '#hero/equip/EquipProxy';
import type { EquipVO } from '#hero/equip/EquipVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { attributeIcon } from '../common/showAttributes';
import { luckText } from './luckText';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EquipInfo: EquipVO;
  }
}

/** A piece that somebody wears: it can be locked, taken off or exchanged. */
export class EquipInfo extends BaseMediator<mui.ui.equip.EquipInfoUI, EquipVO> {
  static readonly NAME = 'EquipInfo';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.equip.EquipInfoUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.EquipLock]: () => this.showLock() };
  }

  onInitUI() {
    const { view } = this;
    const piece = this._args;
    const ref = piece.getRef()!;
    GoodsUtils.regVOCtrlScript(view.uiItem, ItemFactory.it.refId2Item(ref.refId));
    view.lblName.text = ref.name;
    view.lblName.color = EquipAttrColor[ref.order];
    view.lblType.text = EquipGeneralType[ref.generalType - 1];
    view.lblLevel.text = StrUtil.format('{0}级', ref.needLevel);
    view.lblScore.text = StrUtil.format('评分{0}', StrUtil.brief(piece.getScore()));
    this.showAttributes(ref.attrs);
    view.htmlLuck.innerHTML = luckText(piece.randomAttrRefIds);
    this.showLock();
    const { equipId } = piece;
    view.btnLock.on('click', () => void spend(view.btnLock, () => EquipProxy.re.sendEquipLock(equipId)));
    view.btnReplace.on('click', () => openWindow('EquipList', [ref.part, piece.generalId]));
    view.btnOff.on('click', () => void spend(view.btnOff, () => this.takeOff(equipId)));
  }

  private async takeOff(equipId: string) {
    await EquipProxy.re.sendEquipUndress(equipId);
    this.destroy();
  }

  private showAttributes(attrs: string) {
    const { imgAttr1, lblAttr1, imgAttr2, lblAttr2 } = this.view;
    const rows = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(attrs));
    for (const [index, [icon, label]] of [[imgAttr1, lblAttr1] as const, [imgAttr2, lblAttr2] as const].entries()) {
      const row = rows[index];
      icon.visible = !!row;
      if (row) icon.skin = attributeIcon(row[2]);
      label.text = row ? `${row[0]}：${row[1]}` : '';
    }
  }

  private showLock() {
    this.view.btnLock.skin = this._args.lock ? 'ui/gg/lock.png' : 'ui/gg/unlocked.png';
  }
}
