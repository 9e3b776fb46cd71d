import { AppFacade } from '#frame/AppFacade';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { EquipProxy } from '#hero/equip/EquipProxy';
import { usableThings } from '#items/bag/RPItemCtrl';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemProxy } from '#items/item/ItemProxy';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { GoodsGrid } from '../goods/GoodsGrid';
import { equipmentInBag } from './equipGoods';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    BagMainView: number[] | undefined;
  }
}

const { CmdItemType: Kind, CmdBagType: Bag } = net;

/** What each tab shows, and the bag whose room it tells. */
const tabs = [
  { kinds: [Kind.item, Kind.safetyGift], bag: Bag.BagItem },
  { kinds: [Kind.equip], bag: Bag.BagEquip },
  { kinds: [Kind.general_debris], bag: Bag.BagGeneral },
  { kinds: [Kind.gem], bag: Bag.BagGem },
];

/** All that the player holds, by kind. Free room shows as empty cells. */
export class BagMainView extends BaseMediator<mui.ui.bag.BagMainViewUI, number[] | undefined> {
  static readonly NAME = 'BagMainView';
  /** The next goods that are shown are those of another tab. */
  private isNew = true;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.bag.BagMainViewUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.BagCapacity]: () => this.fill(),
      [CmdCode.EquipSplit]: () => this.fill(),
      [CmdCode.EquipLock]: () => this.fill(),
      [NotifyName.ItemsUpdate]: () => this.askForRoom(),
    };
  }

  /** The reply fills the list. */
  private askForRoom(): Promise<void> {
    return ItemProxy.re.sendBagCapacity([Bag.BagAttr, ...tabs.map(({ bag }) => bag)]);
  }

  onInitUI() {
    const { tab, list, btnEquipDec } = this.view;
    list.itemRender = GoodsGrid;
    list.renderHandler = (cell: GoodsGrid) => this.renderCell(cell);
    tab.selectedIndex = this._args?.[0] ?? 0;
    tab.selectHandler = () => {
      list.scrollTo(0);
      this.isNew = true;
      this.fill();
    };
    btnEquipDec.on('click', () => openWindow('EquipOkeDecDialog'));
    this.view.btnGemDec.on('click', () => openWindow('GemOkeDecDialog'));
    RPMgr.setNode(tab.items[0], usableThings());
    this.fill();
    void this.askForRoom();
  }

  private fill() {
    const { tab, list, lblCount, btnEquipDec, btnGemDec } = this.view;
    const { kinds, bag } = tabs[tab.selectedIndex];
    const room = ItemProxy.re.getBagCapa(bag);
    const isGear = bag === Bag.BagEquip;
    const items = isGear ? equipmentInBag() : kinds.flatMap(kind => ItemProxy.re.getBagItems(kind));
    btnEquipDec.visible = isGear;
    btnGemDec.visible = bag === Bag.BagGem;
    const free = Math.max(0, (room?.max ?? 0) - items.length);
    list.array = room ? [...items, ...Array(free).fill(null)] : [];
    lblCount.text = room ? `${room.cur}/${room.max}` : '';
    if (room && this.isNew) TweenUtil.listFadeIn(this, list);
    this.isNew &&= !room;
  }

  private renderCell(cell: GoodsGrid) {
    const item = cell.dataSource;
    cell.offAll('click');
    cell.setEmpty(); // not all of it: it may still be sliding in
    const script = GoodsUtils.regCtrlScript(cell);
    if (!item) cell.setQualitySkin('ui/itemBox/djk_zhanwei.png'); // the script has just let the last item's frame go
    RPMgr.setIcon(!!item?.useRp() && !ItemProxy.re.openBagMain, cell);
    if (!item) return;
    script?.setEvent(this, () => this.onItem(item));
    const piece = item.id ? EquipProxy.re.getEquipVO(item.id) : null;
    cell.showWear(!!piece?.generalId);
    cell.showLock(!!piece?.lock);
  }

  private onItem(item: ItemVO) {
    this.sendNotification(NotifyName.BagItemClickEvent, item);
  }

  override onClose() {
    RPMgr.removeNode(usableThings());
    ItemProxy.re.openBagMain = true;
    AppFacade.it.sendNotification(NotifyName.BagMainClose);
  }
}
