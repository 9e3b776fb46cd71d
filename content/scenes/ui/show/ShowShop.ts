import {
  button,
  cell,
  colour,
  type DockTab,
  fullScreen,
  image,
  label,
  type Piece,
  panel,
  picture,
  plaque,
  type Quality,
  quality,
  stamp,
  tag,
  text,
} from '../../kit';

interface Offer {
  item: string;
  quality: Quality;
  name: string;
  count?: string;
  price: string;
  limit: string;
  off?: string;
  spent?: boolean;
  locked?: string;
}

const offers: Offer[] = [
  { item: 'chest-wood', quality: 'green', name: '补给木箱', price: '免费', limit: '今日 1/1', off: '免费' },
  {
    item: 'book-purple',
    quality: 'purple',
    name: '航海手册',
    count: '20',
    price: '120',
    limit: '今日 3/5',
    off: '8折',
  },
  { item: 'recruit-order', quality: 'orange', name: '招募令', count: '5', price: '450', limit: '今日 2/2', off: '9折' },
  { item: 'trident', quality: 'red', name: '潮汐三叉戟', price: '4800', limit: '本周 1/1', off: '5折' },
  { item: 'potion-blue', quality: 'blue', name: '经验药水', count: '10', price: '60', limit: '今日 4/10' },
  { item: 'key', quality: 'blue', name: '船舱钥匙', count: '3', price: '90', limit: '今日 5/5' },
  { item: 'star-stone', quality: 'orange', name: '升星石', count: '2', price: '320', limit: '本周 3/3' },
  { item: 'coconut', quality: 'green', name: '椰子', count: '10', price: '30', limit: '今日 0/3', spent: true },
  { item: 'crown', quality: 'red', name: '深海王冠', price: '9800', limit: '', locked: 'VIP5 解锁' },
];

/** Diamonds that the player has: what costs more is grey, with its price in red. */
const owned = 3280;

/** Goods on their card: what, how many, how often, how much. */
function offer({ item, quality: kind, name, count, price, limit, off, spent, locked }: Offer): Piece {
  const rests = spent || locked;
  const whole = panel(rests ? 'card-disabled' : 'card', 216, 264);
  whole.put(label(name, text.name, { fill: rests ? colour.inkSoft : quality[kind].ink }), { top: 16 });
  const goods = cell({ item, quality: kind, count, size: 112 });
  if (!rests) whole.put(image('ui/effect/glow.png', 170).set({ alpha: 0.5 }), { top: 22 });
  whole.put(goods.set(rests ? { alpha: 0.75 } : {}), { top: 52 });
  whole.put(label(limit, text.caption, { size: 20, fill: spent ? colour.bad : colour.good }), { top: 168 });
  if (off) whole.put(tag(off, price === '免费' ? 'tag-new' : 'tag').set({ width: 74 }), { left: -4, top: 46 });
  if (spent) return whole.put(stamp('已售罄'), { left: 38, top: 200 });
  if (locked) {
    whole.put(picture('lock', 48, 56), { top: 82 });
    return whole.put(label(locked, text.name, { size: 23, fill: colour.inkSoft }), { top: 208 });
  }
  const free = price === '免费';
  const dear = Number(price) > owned;
  const pay = button(price, {
    size: 'small',
    width: 168,
    colour: dear ? 'grey' : 'gold',
    calls: free,
    ...(!free && { icon: 'icon/item/diamond.png' }),
  });
  if (dear) pay.set({ labelColors: colour.bad, labelStrokeColor: '#ffffff' });
  return whole.put(pay, { left: 24, top: 198 });
}

const shopTabs: DockTab[] = [
  { icon: 'DailyShop', name: '每日特惠', calls: true },
  { icon: 'Gift', name: '限购礼包' },
  { icon: 'DiamondShop', name: '钻石商城' },
  { icon: 'BindingDiamondShop', name: '绑钻商城' },
  { icon: 'Vip', name: 'VIP', calls: true },
  { icon: 'Pay', name: '钻石充值' },
];

/** Three boards of a market stall. */
export default () => {
  const whole = fullScreen({
    title: '商城',
    tabs: shopTabs,
    chosen: 2,
  });
  offers.forEach((each, index) => {
    const [column, line] = [index % 3, Math.floor(index / 3)];
    const top = 214 + line * 306;
    if (!column) whole.put(image('ui/stall/shelf.png', 704, 34), { left: 8, top: top + 258 });
    whole.put(offer(each), { left: 24 + column * 228, top });
  });
  whole.put(image('ui/stall/awning.png', 744, 96), { left: -12, top: 90 });
  return whole.put(plaque('钻石商城'), { top: 104 });
};
