import type { Feature } from '#frame/Feature';
import { services } from '#frame/services';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { openWindow } from '#frame/window/openWindow';
import type { GoodsTip } from './goodsTips';
import { ItemCmd } from './ItemCmd';
import { ItemFactory } from './ItemFactory';
import { ItemProxy } from './ItemProxy';

export const itemFeature: Feature = {
  proxies: [ItemProxy],
  commands: [ItemCmd],
  views: async () => (await import('#view/goods/views')).default,
  install: () =>
    void Object.assign(services.items, {
      nameOf: (refId: number) => ItemFactory.it.refId2Item(refId).getName(),
      countOf: (refId: number) => ItemProxy.re?.getCount(refId) ?? 0,
      openGoodsTip: (tip: GoodsTip) => openWindow('GoodsTipMediator', tip),
      openCompound(tip: GoodsTip) {
        if (ItemRefMgr.it.getItemCompoundRef(tip.goods.getEffectNum())) openWindow('GoodsCompoundTipMediator', tip);
      },
    }),
};
