import { TweenUtil } from '#frame/animation/TweenUtil';
import { QualityColor } from '#frame/settings/colors';
import { type GeneralDevilFruitRef, GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { BtnText } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { isHeld } from '#items/item/isHeld';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { pay } from '../common/pay';
import { showCost } from '../common/showCost';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The hero's id. */
    DevilFruit: number;
  }
}

const nameOf = (hero: GeneralVO) => hero.getRef()?.generalName ?? '';
const canPay = ({ cost }: GeneralDevilFruitRef) => isHeld(cost);

/** A fruit among the others: locked, worn by this hero, or by another whose face it shows. */
class DevilFruitItem extends mui.ui.general.DevilFruitItemUI {
  update(fruit: GeneralDevilFruitRef, generalId: number) {
    const isOpen = GeneralProxy.re.isDevilFruit(fruit.refId);
    const wearer = GeneralProxy.re.getGeneralByDevilFruit(fruit.refId);
    GoodsUtils.regVOCtrlScript(this.uiItem, ItemFactory.it.refId2Item(fruit.refId));
    this.uiItem.mouseEnabled = false;
    this.uiItem.setIconGray(!isOpen);
    this.imgLock.visible = !isOpen;
    this.lblUse.visible = wearer?.generalId === generalId;
    this.imgHeadBg.visible = !!wearer && !this.lblUse.visible;
    if (wearer) {
      this.imgHead.skin = wearer.getItemVO().getIcon();
      this.imgHeadBg.skin = `ui/itemBox/djk_0${(wearer.getRef()?.color ?? 0) + 1}.png`;
    }
    RPMgr.setIcon(!isOpen && canPay(fruit), this);
  }
}

/** Opens fruits for the whole crew, and gives one of them to a hero. */
export class DevilFruit extends BaseMediator<mui.ui.general.DevilFruitUI, number> {
  static readonly NAME = 'DevilFruit';
  private act: (() => void) | null = null;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.general.DevilFruitUI();
  }

  protected override reactions(): Reactions {
    const refresh = () => {
      this.view.list.refresh();
      this.showChosen();
    };
    return {
      [CmdCode.GeneralDevilFruitDress]: refresh,
      [CmdCode.GeneralDevilFruitUndress]: refresh,
      [CmdCode.GeneralDevilFruitUnlock]: () => this.sort(this.chosen?.refId),
    };
  }

  private get chosen(): GeneralDevilFruitRef | null {
    const { list } = this.view;
    return list.getItem(list.selectedIndex);
  }

  onInitUI() {
    const { list, btn } = this.view;
    list.itemRender = DevilFruitItem;
    list.renderHandler = (item: DevilFruitItem, index) => item.update(list.getItem(index), this._args);
    list.singleSelectEnable = true;
    list.selectHandler = () => this.showChosen();
    btn.on('click', () => this.act?.());
    this.sort(GeneralProxy.re.getGeneral(this._args)?.devilFruit);
    TweenUtil.listFadeIn(this, list);
  }

  /** Open ones first. The same fruit stays chosen, wherever it comes to lie. */
  private sort(chosen = 0) {
    const { list } = this.view;
    const isOpen = ({ refId }: GeneralDevilFruitRef) => Number(GeneralProxy.re.isDevilFruit(refId));
    const fruits = GeneralRefMgr.it.getGeneralDevilFruitRefs();
    list.array = [...fruits].sort((one, other) => isOpen(other) - isOpen(one) || one.refId - other.refId);
    list.selectedIndex = Math.max(
      0,
      list.array.findIndex(({ refId }) => refId === chosen),
    );
    this.showChosen();
  }

  private showChosen() {
    const { view, chosen } = this;
    if (!chosen) return;
    const item = ItemFactory.it.refId2Item(chosen.refId);
    GoodsUtils.regVOCtrlScript(view.uiItem, item, true);
    view.lblName.text = chosen.name;
    view.lblName.color = QualityColor[item.getQuality()];
    view.lblDesc.text = chosen.desc;
    const isOpen = GeneralProxy.re.isDevilFruit(chosen.refId);
    const wearer = GeneralProxy.re.getGeneralByDevilFruit(chosen.refId);
    const isMine = wearer?.generalId === this._args;
    view.lblTips.text = isOpen && wearer ? StrUtil.format('{0}使用中', nameOf(wearer)) : '';
    view.btn.label = !isOpen ? '解锁' : isMine ? BtnText.Dis : '镶嵌';
    showCost(view.uiCost, isOpen ? null : chosen.cost, view.btn);
    this.act = isOpen ? () => this.wear(chosen.refId, isMine) : () => this.unlock(chosen);
  }

  private unlock({ refId, cost }: GeneralDevilFruitRef) {
    void pay(this.view.btn, cost, () => GeneralProxy.re.sendGeneralDevilFruitUnlock(refId));
  }

  private wear(fruit: number, isMine: boolean) {
    const proxy = GeneralProxy.re;
    void spend(this.view.btn, () =>
      isMine ? proxy.sendGeneralDevilFruitUndress(this._args) : proxy.sendGeneralDevilFruitDress(this._args, fruit),
    );
  }
}
