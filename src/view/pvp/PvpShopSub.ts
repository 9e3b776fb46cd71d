import { EFnId } from '#frame/enums/EFnId';
import { ItemFactory } from '#items/item/ItemFactory';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { VarazizazuRefMgr } from '#pvp/varazizazu/VarazizazuRefMgr';
import { ShopRefMgr } from '#shop/shop/ShopRefMgr';
import { ArenaShopSub } from '../arena/ArenaShopSub';

/** The arena's shop once more: here lies what one buys with the honour of the camps' battles. */
export class PvpShopSub extends ArenaShopSub {
  static override readonly NAME = 'PvpShopSub';

  private get honour(): number {
    return ItemFactory.it.key2Items(VarazizazuRefMgr.it.subRef.winReward)[0]?.refId ?? 0;
  }

  override onInitUI() {
    super.onInitUI();
    this.view.uiCurShopItem.setData(this.honour);
  }

  override showData() {
    super.showData();
    const { list } = this.view;
    const priceOf = (refId: number) => ItemFactory.it.key2Items(ShopRefMgr.it.getItemRef(refId)?.price)[0]?.refId;
    if (!list.destroyed) list.array = list.array.filter(({ refId }) => priceOf(refId) === this.honour);
  }

  override updateTitle() {
    this.view.lbTitle.text = FnRefMgr.it.getFn(EFnId.PvpShop)?.getName() ?? '';
  }
}
