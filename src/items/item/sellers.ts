import type { EFnId } from '#frame/enums/EFnId';
import type { GoodsOffer } from './goodsTips';

type Seller = (offer: GoodsOffer, count: number) => Promise<unknown>;

const sellers = new Map<number, Seller>();

/**
 * Says who takes what the buying dialog orders for a function. What no function sells is bought at the item's own price.
 *
 *     sellBy(({ ext, itemId }, count) => ShopProxy.re.requestShopPurchaseItem(ext as number, itemId!, count), EFnId.Shop);
 */
export function sellBy(seller: Seller, ...fnIds: EFnId[]) {
  for (const fnId of fnIds) sellers.set(fnId, seller);
}

export const sellerOf = ({ fnId = 0 }: GoodsOffer): Seller | undefined => sellers.get(fnId);
