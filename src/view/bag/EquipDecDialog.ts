import { EquipAttrColor, QualityColor } from '#frame/settings/colors';
import { EquipGeneralType } from '#frame/texts/captions';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { EquipProxy } from '#hero/equip/EquipProxy';
import { EquipRefMgr } from '#hero/equip/EquipRefMgr';
import type { EquipVO } from '#hero/equip/EquipVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { attributeIcon } from '../common/showAttributes';
import { askForEquipRoom } from './askForEquipRoom';
import { goodsOfPiece } from './equipGoods';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EquipDecDialog: EquipVO;
  }
}

const describe = (attrs: string) => AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(attrs));

/** What a piece has by luck. */
class EquipAtrItem extends mui.ui.bag.EquipAtrItemUI {
  setData(attrId: number) {
    const ref = EquipRefMgr.it.getRandomAttrRef(attrId);
    if (!ref) return;
    this.imgBg.skin = `ui/jgg/jgg_14_0${ref.quality}.png`;
    this.lblAttr.text = describe(ref.attrs)
      .map(([name, value]) => name + value)
      .join('、');
    this.lblAttr.color = EquipAttrColor[ref.quality];
  }
}

/** A piece in the bag: it can be locked or taken apart. */
export class EquipDecDialog extends BaseMediator<mui.ui.bag.EquipDecDialogUI, EquipVO> {
  static readonly NAME = 'EquipDecDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.bag.EquipDecDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.EquipLock]: () => this.showLock() };
  }

  onInitUI() {
    const { view, _args: piece } = this;
    const ref = piece.getRef();
    if (!ref) return;
    GoodsUtils.regVOCtrlScript(view.uiItem, goodsOfPiece(piece));
    Object.assign(view.lbName, { text: ref.name, color: QualityColor[ref.order] });
    view.lblType.text = EquipGeneralType[ref.generalType - 1];
    view.lbLevel.text = StrUtil.format(Lang.w127, ref.needLevel);
    view.lbPf.text = StrUtil.format('评分 {0}', StrUtil.brief(piece.getScore()));
    this.showAttributes(ref.attrs);
    view.listAtk.itemRender = EquipAtrItem;
    view.listAtk.renderHandler = (cell: EquipAtrItem, index: number) => cell.setData(piece.randomAttrRefIds[index]);
    view.listAtk.array = [...piece.randomAttrRefIds];
    view.lbPd.visible = piece.generalId > 0;
    view.btnDecompose.visible = !view.lbPd.visible;
    this.showLock();
    const { equipId } = piece;
    view.imgLock.on('click', () => void spend(view.imgLock, () => EquipProxy.re.sendEquipLock(equipId)));
    view.btnDecompose.on('click', () => this.decompose());
  }

  private showAttributes(attrs: string) {
    const { imgAttr1, imgAttr2, lblName1, lblName2, lbAttack, lbLife } = this.view;
    const lines = [[imgAttr1, lblName1, lbAttack] as const, [imgAttr2, lblName2, lbLife] as const];
    const rows = describe(attrs);
    for (const [index, [icon, name, value]] of lines.entries()) {
      const row = rows[index];
      icon.visible = !!row;
      if (row) icon.skin = attributeIcon(row[2]);
      name.text = row ? `${row[0]}:` : '';
      value.text = row ? String(row[1]) : '';
    }
  }

  private showLock() {
    this.view.imgLock.skin = this._args.lock ? 'ui/gg/lock.png' : 'ui/gg/unlocked.png';
  }

  private decompose() {
    const { lock, equipId } = this._args;
    if (lock) return UIUtil.showTips(Lang.w204);
    void spend(this.view.btnDecompose, async () => {
      await EquipProxy.re.sendEquipSplit([equipId]);
      this.destroy();
      await askForEquipRoom();
    });
  }
}
