import { EquipAttrColor } from '#frame/settings/colors';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { GemProxy } from '#hero/gem/GemProxy';
import { type GemRef, GemRefMgr, typesOf } from '#hero/gem/GemRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { net } from '#protocol';
import { fitList } from '../common/fitWindow';

const roomForWords = 320;

type Place = [generalId: number, slotRefId: number];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GemReplaceDialog: Place;
  }
}

/** A gem that fits, or the one that is in the slot now. */
class GemReplaceItem extends mui.ui.general.gem.item.GemReplaceItemUI {
  private gem: GemRef | null = null;
  private target: Place = [0, 0];

  constructor() {
    super();
    this.btnWear.on('click', () => this.act('宝石镶嵌成功', slots => GemProxy.re.sendGemDress(slots)));
    this.btnRemove.on('click', () => this.act('宝石卸载成功', slots => GemProxy.re.sendGemUndress(slots)));
  }

  update(gem: GemRef, place: Place, isCurrent: boolean) {
    this.gem = gem;
    this.target = place;
    GoodsUtils.regVOCtrlScript(this.uiItem, ItemFactory.it.refId2Item(gem.refId));
    Object.assign(this.lblName, { text: gem.name, color: EquipAttrColor[gem.quality] });
    this.lblScore.text = StrUtil.format('评分 {0}', gem.score);
    const attributes = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(gem.attrs));
    this.lblAttr.text = attributes.map(([name, value]) => `${name} ${value}`).join('  ');
    this.btnRemove.visible = isCurrent;
    this.btnWear.visible = !isCurrent;
    const [generalId, slotRefId] = place;
    const set = GemProxy.re.getAreaGemSlotInfoVO(slotRefId, generalId);
    RPMgr.setIcon(!isCurrent && gem.score > (set?.getGemRef()?.score ?? -1), this.btnWear);
  }

  /** Once for all rows: they stand for one slot. */
  private act(done: string, request: (slots: net.CmdGemSlotInfo[]) => Promise<void>) {
    const [generalId, slotRefId] = this.target;
    const { gem } = this;
    if (!gem) return;
    void spend('gem slot', async () => {
      await request([{ generalId, slotRefId, itemId: gem.refId }]);
      UIUtil.showTips(done);
      for (const name of ['GemReplaceDialog', 'GemDetailsDialog']) ViewMgr.it.popByName(name);
    });
  }
}

/** What fits into a hero's slot, the best first; above all what is there now. */
export class GemReplaceDialog extends BaseMediator<mui.ui.general.gem.GemReplaceDialogUI, Place> {
  static readonly NAME = 'GemReplaceDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.general.gem.GemReplaceDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GemDress]: () => this.show(), [CmdCode.GemUndress]: () => this.show() };
  }

  onInitUI() {
    this.view.list.itemRender = GemReplaceItem;
    this.show();
  }

  private show() {
    const { list, lblNone } = this.view;
    const [generalId, slotRefId] = this._args;
    const set = GemProxy.re.getAreaGemSlotInfoVO(slotRefId, generalId)?.getGemRef();
    const fitting = GemRefMgr.it
      .getGemTypeRefs(typesOf(GemRefMgr.it.getGemSlotRef(slotRefId)))
      .filter(({ refId }) => ItemProxy.re.getCount(refId) > 0)
      .sort((one, other) => other.score - one.score);
    list.renderHandler = (row: GemReplaceItem, index) =>
      row.update(list.getItem(index), this._args, !!set && index === 0);
    list.array = set ? [set, ...fitting] : fitting;
    lblNone.visible = !list.array.length;
    fitList(this.view, list, roomForWords);
  }
}
