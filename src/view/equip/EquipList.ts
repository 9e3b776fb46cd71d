import { TweenUtil } from '#frame/animation/TweenUtil';
import { EquipAttrColor, QualityColor } from '#frame/settings/colors';
import { EquipGeneralType } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { EquipProxy } from '#hero/equip/EquipProxy';
import type { EquipVO } from '#hero/equip/EquipVO';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { fitList } from '../common/fitWindow';
import { luckText } from './luckText';

type Place = [area: number, generalId: number];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EquipList: Place;
  }
}

const roomForWords = 320;

/** Each attribute that it has by luck takes a line. */
const heightOf = ({ randomAttrRefIds }: EquipVO): number => Math.max(136, 124 + 28 * randomAttrRefIds.length);

/** A piece with all that it gives, and who wears it now. */
class EquipListItem extends mui.ui.equip.EquipListItemUI {
  private piece: EquipVO | null = null;
  private generalId = 0;

  constructor() {
    super();
    this.btn.on('click', () => this.wear());
  }

  update(piece: EquipVO, generalId: number) {
    const ref = piece.getRef()!;
    this.piece = piece;
    this.generalId = generalId;
    this.imgBg.height = heightOf(piece);
    GoodsUtils.regVOCtrlScript(this.uiItem, ItemFactory.it.refId2Item(ref.refId));
    this.uiItem.mouseEnabled = false;
    this.lblName.text = ref.name;
    this.lblName.color = EquipAttrColor[ref.order];
    this.lblType.text = EquipGeneralType[ref.generalType - 1];
    this.lblLevel.text = StrUtil.format('{0}级', ref.needLevel);
    this.lblScore.text = StrUtil.format('评分{0}', StrUtil.brief(piece.getScore()));
    const attributes = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(ref.attrs));
    this.lblAttr.text = attributes.map(([name, value]) => `${name} ${value}`).join('  ');
    this.htmlLuck.innerHTML = luckText(piece.randomAttrRefIds);
    const wearer = piece.generalId ? GeneralProxy.re.getGeneral(piece.generalId)?.getRef() : null;
    this.lblWearer.text = wearer?.generalName ?? '';
    this.lblWearer.color = QualityColor[wearer?.color ?? 0];
  }

  private wear() {
    const { piece, generalId } = this;
    if (!piece) return;
    if (piece.isCanWear(generalId))
      void spend('equipment', () => EquipProxy.re.sendEquipDress(generalId, piece.equipId));
    else UIUtil.showTips(StrUtil.format('船员{0}级可穿戴该装备', piece.getRef()!.needLevel));
  }
}

/** The pieces for one place of a hero, the best first. */
export class EquipList extends BaseMediator<mui.ui.equip.EquipListUI, Place> {
  static readonly NAME = 'EquipList';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.equip.EquipListUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.EquipDress]: () => {
        ViewMgr.it.popByName('EquipInfo');
        this.destroy();
      },
    };
  }

  onInitUI() {
    const { list, lblNone } = this.view;
    const [area, generalId] = this._args;
    list.itemRender = EquipListItem;
    list.itemSize = heightOf;
    list.renderHandler = (item: EquipListItem, index) => item.update(list.getItem(index), generalId);
    const pieces = EquipProxy.re.getAreaEquips(area, generalId).map(piece => ({ piece, ref: piece.getRef()! }));
    pieces.sort((one, other) => other.ref.order - one.ref.order || one.ref.refId - other.ref.refId);
    list.array = pieces.map(({ piece }) => piece);
    lblNone.visible = !pieces.length;
    fitList(this.view, list, roomForWords);
    TweenUtil.listFadeIn(this, list);
  }
}
