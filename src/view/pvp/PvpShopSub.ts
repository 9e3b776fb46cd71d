import { EFnId } from '#frame/enums/EFnId';
import { ItemFactory } from '#items/item/ItemFactory';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { VarazizazuRefMgr } from '#pvp/varazizazu/VarazizazuRefMgr';
import { ArenaShopSub } from '../arena/ArenaShopSub';
import { priceOf } from '../shop/ShowBaseSub';

/** The arena's shop once more: here lies what one buys with the honour of the camps' battles. */
export class PvpShopSub extends ArenaShopSub {
  static override readonly NAME = 'PvpShopSub';

  /** The honour of the camps. */
  protected override get currency(): number {
    return ItemFactory.it.key2Items(VarazizazuRefMgr.it.subRef.winReward)[0]?.refId ?? 0;
  }

  override showData() {
    super.showData();
    const { list } = this.view;
    if (list.destroyed) return;
    list.array = list.array.filter(({ refId }) => priceOf(refId) === this.currency);
    this.showPurse();
  }

  override updateTitle() {
    this.view.lbTitle.text = FnRefMgr.it.getFn(EFnId.PvpShop)?.getName() ?? '';
  }
}
