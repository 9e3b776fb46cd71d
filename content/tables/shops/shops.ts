// What the shops sell for diamonds and other things that the player holds.
import { EFnId } from '#frame/enums/EFnId';
import { EAuthority, EBuyType, EShopId } from '#shop/shop/EShop';
import { honourShop } from '../../balance/sharedBosses';
import { type ItemName, item } from '../ids';
import { isLater } from '../player/functions';
import { table } from '../table';
import { reward } from '../values';

type Piece = readonly [thing: ItemName, count: number];

export interface Offer {
  name: string;
  quality: number;
  gives: readonly Piece[];
  /** In the shop's currency, if no other is named; nothing is free. */
  price?: number;
  currency?: ItemName;
  /** So many tenths of the price that it had before. */
  off?: number;
  /** How often, and in what time. */
  limit?: readonly [count: number, period: keyof typeof EBuyType];
  needs?: readonly [what: keyof typeof EAuthority, number: number];
  productId?: number;
}

const Shops: Partial<Record<EShopId, { title: string; currency: ItemName }>> = {
  [EShopId.Diamond]: { title: '钻石商城', currency: 'diamond' },
  [EShopId.BindingDiamond]: { title: '绑钻商城', currency: 'bound-diamond' },
  [EShopId.Area]: { title: '竞技商城', currency: 'arena-score' },
  [EShopId.Week]: { title: '每周礼包', currency: 'diamond' },
  [EShopId.Monthly]: { title: '每月礼包', currency: 'diamond' },
  [EShopId.Lifetime]: { title: '终身礼包', currency: 'diamond' },
  [EShopId.Team]: { title: '战队商城', currency: 'team-contribution' },
};

table(
  'ShopRef',
  Object.entries(Shops).map(([id, { title, currency }]) => ({
    id: Number(id),
    parentId: 0,
    consumeResources: item(currency),
    desc: title,
  })),
  { key: ['id'], names: { consumeResources: 'ItemRef' } },
);

/** No shop changes its goods so far. */
table('ShopRefreshRef', [
  { refId: 1, shopRefId: EShopId.Diamond, vipRefId: 0, freeRefreshCount: 0, itemRefreshCount: 0 },
]);

/** Puts goods on a shop's shelves, in this order. */
export function sells(shopId: EShopId, offers: readonly Offer[]) {
  const { currency } = Shops[shopId]!;
  table(
    'ShopItemRef',
    offers.map(({ limit = [0, 'Unlimited'], needs, ...each }, index) => ({
      id: shopId * 1000 + index + 1,
      shopId,
      sort: index + 1,
      name: each.name,
      quality: each.quality,
      item: reward(...each.gives),
      price: each.price ? reward([each.currency ?? currency, each.price]) : '',
      discount2Weight: each.off ?? 0,
      showPrice: 0,
      amount: limit[0],
      buyType: EBuyType[limit[1]],
      purchaseAuthority: needs ? EAuthority[needs[0]] : 0,
      parameter: needs?.[1] ?? 0,
      productId: each.productId ?? 0,
    })),
    { key: ['id'] },
  );
}

sells(EShopId.Diamond, [
  { name: '漂流木箱', quality: 1, gives: [['chest-wood', 1]], limit: [1, 'Day'] },
  { name: '招募令', quality: 3, gives: [['recruit-order', 5]], price: 450, off: 9, limit: [2, 'Day'] },
  { name: '星辰石', quality: 3, gives: [['star-stone', 10]], price: 240, off: 8, limit: [5, 'Day'] },
  { name: '航海日志', quality: 2, gives: [['logbook', 1]], price: 40, limit: [5, 'Day'], needs: ['Level', 20] },
  { name: '船队分红', quality: 2, gives: [['share', 1]], price: 40, limit: [5, 'Day'], needs: ['Level', 20] },
  { name: '旧船舱钥匙', quality: 2, gives: [['key', 3]], price: 90, limit: [5, 'Day'] },
  { name: '云霄塔令牌', quality: 3, gives: [['tower-token', 1]], price: 50, limit: [3, 'Day'] },
  { name: '宠物蛋', quality: 3, gives: [['egg', 1]], price: 120, off: 8, limit: [5, 'Day'], needs: ['Level', 40] },
  { name: '香脆萝卜', quality: 3, gives: [['carrot', 1]], price: 160, off: 8, limit: [5, 'Day'], needs: ['Level', 50] },
  { name: '竞技令牌', quality: 3, gives: [['arena-token', 1]], price: 50, limit: [3, 'Day'] },
  { name: '黄金宝箱', quality: 4, gives: [['chest-gold', 1]], price: 300, off: 5, limit: [1, 'Week'] },
  { name: '集合号角', quality: 2, gives: [['megaphone', 1]], price: 20 },
  { name: '改名卡', quality: 3, gives: [['label', 1]], price: 100 },
  {
    name: '深渊宝箱',
    quality: 5,
    gives: [['chest-purple', 1]],
    price: 980,
    limit: [1, 'Week'],
    needs: ['VipLevel', 5],
  },
  { name: '时光贝', quality: 3, gives: [['time-shell', 1]], price: 30, limit: [5, 'Day'], needs: ['Level', 50] },
]);

sells(EShopId.BindingDiamond, [
  { name: '招募令', quality: 3, gives: [['recruit-order', 1]], price: 100, limit: [5, 'Day'] },
  { name: '星辰石', quality: 3, gives: [['star-stone', 1]], price: 30, limit: [10, 'Day'] },
  { name: '坐骑口粮', quality: 2, gives: [['mount-feed', 5]], price: 30, limit: [5, 'Day'] },
  { name: '宠物点心', quality: 2, gives: [['pet-feed', 5]], price: 30, limit: [5, 'Day'] },
  { name: '银扣缰绳', quality: 2, gives: [['feed-middle', 1]], price: 40, limit: [3, 'Day'], needs: ['Level', 20] },
  { name: '中瓶经验药水', quality: 2, gives: [['potion-blue', 2]], price: 30, limit: [10, 'Day'] },
  { name: '小钱袋', quality: 2, gives: [['pouch-gold', 5]], price: 25, limit: [10, 'Day'] },
  { name: '白银宝箱', quality: 2, gives: [['chest-silver', 1]], price: 60, limit: [3, 'Day'] },
  { name: '自选令牌', quality: 3, gives: [['pass-violet', 1]], price: 50, limit: [2, 'Day'] },
  { name: '悬赏残页', quality: 3, gives: [['bounty-scrap', 20]], price: 40, limit: [5, 'Day'], needs: ['Level', 65] },
  {
    name: '自选船员碎片',
    quality: 3,
    gives: [['hero-choice', 5]],
    price: 200,
    limit: [2, 'Week'],
    needs: ['Level', 30],
  },
  { name: '时光贝', quality: 3, gives: [['time-shell', 1]], price: 20, limit: [3, 'Day'], needs: ['Level', 50] },
  { name: '老蜂蜡', quality: 1, gives: [['treasure-wax', 5]], price: 10, limit: [3, 'Day'], needs: ['Level', 50] },
  { name: '软绒布', quality: 1, gives: [['treasure-wool', 5]], price: 10, limit: [3, 'Day'], needs: ['Level', 50] },
  { name: '陈年茶', quality: 2, gives: [['treasure-tea', 5]], price: 15, limit: [3, 'Day'], needs: ['Level', 50] },
  { name: '金丝线', quality: 3, gives: [['gold-thread', 5]], price: 20, limit: [5, 'Day'], needs: ['Level', 45] },
  { name: '彩羽鹦鹉', quality: 2, gives: [['pet/yingwu', 1]], price: 150, limit: [2, 'Week'], needs: ['Level', 17] },
  { name: '小企鹅', quality: 2, gives: [['pet/qie', 1]], price: 150, limit: [2, 'Week'], needs: ['Level', 17] },
]);

/** The camps' shop is the arena's. Nobody sees a price in honour before he can win any. */
const forHonour: readonly Offer[] = isLater({ refId: EFnId.PvpMain })
  ? []
  : honourShop.map(offer => ({ ...offer, currency: 'honour' }));

sells(EShopId.Area, [
  { name: '星辰石', quality: 3, gives: [['star-stone', 5]], price: 100, limit: [5, 'Day'] },
  { name: '招募令', quality: 3, gives: [['recruit-order', 1]], price: 80, limit: [3, 'Day'] },
  { name: '天赋之叶', quality: 2, gives: [['talent-leaf', 10]], price: 60, limit: [5, 'Day'] },
  { name: '悬赏残页', quality: 3, gives: [['bounty-scrap', 20]], price: 80, limit: [5, 'Day'], needs: ['Level', 65] },
  { name: '自选船员碎片', quality: 3, gives: [['hero-choice', 5]], price: 300, limit: [2, 'Week'] },
  {
    name: '秘传卷轴',
    quality: 3,
    gives: [['scroll-purple', 1]],
    price: 200,
    limit: [2, 'Week'],
    needs: ['ArenaRank', 500],
  },
  {
    name: '灯塔卷轴',
    quality: 5,
    gives: [['scroll-red', 1]],
    price: 600,
    limit: [1, 'Week'],
    needs: ['ArenaRank', 100],
  },
  { name: '时光贝', quality: 3, gives: [['time-shell', 1]], price: 40, limit: [5, 'Day'], needs: ['Level', 50] },
  ...forHonour,
]);

sells(EShopId.Team, [
  { name: '星辰石', quality: 3, gives: [['star-stone', 5]], price: 100, limit: [5, 'Day'] },
  { name: '坐骑口粮', quality: 2, gives: [['mount-feed', 10]], price: 40, limit: [5, 'Day'] },
  { name: '宠物点心', quality: 2, gives: [['pet-feed', 10]], price: 40, limit: [5, 'Day'] },
  { name: '天赋之花', quality: 3, gives: [['talent-blossom', 2]], price: 150, limit: [3, 'Week'] },
  { name: '七海礼包', quality: 5, gives: [['gift-orange', 1]], price: 1200, limit: [1, 'Month'] },
  { name: '金丝线', quality: 3, gives: [['gold-thread', 5]], price: 60, limit: [5, 'Day'] },
]);
