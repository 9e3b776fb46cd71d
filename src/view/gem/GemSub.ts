import type { Node } from '#engine/Node';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { EquipRefMgr } from '#hero/equip/EquipRefMgr';
import { bestGems } from '#hero/gem/bestGems';
import { GemProxy } from '#hero/gem/GemProxy';
import { GemRefMgr, type GemSlotRef } from '#hero/gem/GemRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { GemItem } from './GemItem';
import { GemPartItem } from './GemPartItem';

/** The gems that a hero carries, by the places of his equipment; one tap sets the best of the bag. */
export class GemSub extends SubMediator<mui.ui.general.gem.GemSubUI> {
  static readonly NAME = 'GemSub';
  private generalId = 0;
  /** The chosen place of equipment, by its index. */
  private chosen = 0;

  init() {
    this.viewComponent = new mui.ui.general.gem.GemSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.GemDress]: show,
      [CmdCode.GemUndress]: show,
      [CmdCode.GeneralStar]: show,
      [NotifyName.GeneralSwitch]: () => {
        this.generalId = GeneralProxy.re.curSelect ?? 0;
        this.show();
      },
    };
  }

  onInitUI() {
    const { listEquipPart, listGem, btnDress, btnUndress } = this.view;
    this.generalId = GeneralProxy.re.curSelect ?? 0;
    listEquipPart.itemRender = GemPartItem;
    listEquipPart.renderHandler = (cell: GemPartItem, index) => {
      const area = this.areas[index];
      cell.update(area, index === this.chosen);
      mark(cell, this.pathOf(area));
    };
    listEquipPart.mouseHandler = (event, index) => {
      if (event.type === 'click' && index !== this.chosen) this.choose(index);
    };
    listGem.itemRender = GemItem;
    listGem.renderHandler = (cell: GemItem, index) => {
      const slot = this.slots[index];
      cell.update(slot, this.generalId);
      mark(cell, RPPathMgr.p2(this.pathOf(slot.equipPart), slot.index));
    };
    const controls = [btnDress, btnUndress];
    btnDress.on('click', () => void spend(controls, () => this.dress()));
    btnUndress.on('click', () => void spend(controls, () => this.undress()));
    this.show();
  }

  private get areas(): number[] {
    return EquipRefMgr.it.getAllArea();
  }

  private get slots(): readonly GemSlotRef[] {
    return GemRefMgr.it.getGemSlotRefs(this.areas[this.chosen]) ?? [];
  }

  private pathOf(area: number): string {
    return RPPathMgr.p4(RPPathMgr.prePath(EFnId.General), this.generalId, RPPathMgr.fnId(EFnId.Gem), area);
  }

  private choose(index: number) {
    this.chosen = index;
    this.show();
  }

  private show() {
    this.view.listEquipPart.array = this.areas;
    this.view.listGem.array = [...this.slots];
  }

  // ---- one tap for all slots of the place

  private get filled() {
    return this.slots.flatMap(({ refId }) => GemProxy.re.getAreaGemSlotInfoVO(refId, this.generalId) ?? []);
  }

  private async dress() {
    const { generalId, slots, filled } = this;
    if (!GeneralProxy.re.isHave(generalId)) return UIUtil.showTips('尚未获取该船员');
    if (filled.length) await GemProxy.re.sendGemUndress(filled);
    const best = bestGems(generalId, slots);
    if (!best.length) return UIUtil.showTips('没有宝石可以操作');
    await GemProxy.re.sendGemDress(best);
    UIUtil.showTips('镶嵌成功');
  }

  private async undress() {
    const { filled } = this;
    if (!GeneralProxy.re.isHave(this.generalId)) return UIUtil.showTips('尚未获取该船员');
    if (!filled.length) return UIUtil.showTips('没有宝石可以操作');
    await GemProxy.re.sendGemUndress(filled);
    UIUtil.showTips('卸载成功');
  }

  override onClose() {
    const { listEquipPart, listGem } = this.view;
    for (const cell of [...listEquipPart.cells, ...listGem.cells]) RPMgr.removeLastRP(cell, false);
  }
}

/** Cells change their places and heroes. */
function mark(cell: Node, path: string) {
  RPMgr.removeLastRP(cell, false);
  RPMgr.setNode(cell, path);
}
