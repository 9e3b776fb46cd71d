import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { openWindow } from '#frame/window/openWindow';
import { openGoodsTip } from './goodsTips';
import { ItemCmd } from './ItemCmd';
import { ItemFactory } from './ItemFactory';
import { ItemProxy } from './ItemProxy';

export const itemFeature: Feature = {
  proxies: [ItemProxy],
  commands: [ItemCmd],
  views: async () => (await import('#view/goods/views')).default,
  install() {
    provide('items', {
      nameOf: refId => ItemFactory.it.refId2Item(refId).getName(),
      countOf: refId => ItemProxy.re?.getCount(refId) ?? 0,
      openGoodsTip,
      openCompound(tip) {
        if (ItemRefMgr.it.getItemCompoundRef(tip.goods.getEffectNum())) openWindow('GoodsCompoundTipMediator', tip);
      },
    });
  },
};
