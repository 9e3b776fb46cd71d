import type { Feature } from '#frame/Feature';
import { openWindow } from '#frame/window/openWindow';
import { type GoodsTip, tellGoodsBy } from '#items/item/goodsTips';
import { net } from '#protocol';
import { GemProxy } from './GemProxy';

export const gemFeature: Feature = {
  proxies: [GemProxy],
  views: async () => (await import('#view/gem/views')).default,
  install: () => tellGoodsBy(openGem),
};

/** One in the bag can be taken apart. */
function openGem(tip: GoodsTip): boolean {
  const isOwn = tip.goods.isBag && tip.goods.isType(net.CmdItemType.gem);
  if (isOwn) openWindow('GoodsGemTip', tip);
  return isOwn;
}
