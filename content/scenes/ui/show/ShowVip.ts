import {
  barText,
  box,
  button,
  cell,
  colour,
  fullScreen,
  image,
  label,
  type Piece,
  panel,
  picture,
  price,
  progress,
  ribbon,
  row,
  sideArrow,
  text,
} from '../../kit';
import { shopTabs } from './ShowShop';

/** What the guest of honour has; a star for what only he has, an arrow for what has grown with this level. */
const rights: [words: string, own: boolean, grown: boolean][] = [
  ['海怪讨伐可选2倍奖励', true, false],
  ['副本可以一键扫荡', true, false],
  ['每日多开5个岛上宝箱', false, true],
  ['每日可多买2次竞技挑战', false, true],
  ['每日可多买2次高塔挑战', false, true],
  ['每日可多买1次副本', false, false],
];

function right([words, own, grown]: (typeof rights)[number], index: number): Piece {
  const whole = panel(index % 2 ? 'row-dark' : 'row-light', 612, 60);
  whole.put(picture(own ? 'star' : 'tick', 36), { left: 18, top: 11 });
  whole.put(label(words, text.body, { size: 25, fill: '#692301' }), { left: 70, top: 16 });
  return grown ? whole.put(picture('up', 26, 30), { right: 24, top: 15 }) : whole;
}

function level(): Piece {
  const whole = panel('plate', 696, 168);
  const light = box(214, 160, { clips: true }).put(image('ui/effect/rays.png', 240), { left: -30, top: -40 });
  whole.put(light.set({ alpha: 0.8 }), { left: 4, top: 4 });
  whole.put(image('ui/function/Vip.png', 132), { left: 24, top: 14 });
  whole.put(label('VIP3', text.big, { size: 50 }), { left: 186, top: 16 });
  whole.put(progress(462, 'gold', 0.64, barText('320/500')), {
    left: 186,
    top: 84,
  });
  return whole.put(label('再得180点VIP经验升到VIP4', text.onWood, { size: 21, fill: colour.sand, strokeWidth: 4 }), {
    left: 190,
    top: 122,
  });
}

function gift(): Piece {
  const whole = panel('card-on', 696, 222);
  whole.put(label('VIP3专属礼包', text.heading, { fill: '#b35407' }), { left: 28, top: 20 });
  const goods = [
    cell({ item: 'recruit-order', quality: 'orange', count: '10', size: 100 }),
    cell({ item: 'book-purple', quality: 'purple', count: '30', size: 100 }),
    cell({ item: 'star-stone', quality: 'orange', count: '5', size: 100 }),
    cell({ item: 'gold', quality: 'blue', count: '20万', size: 100 }),
  ];
  whole.put(row(goods, 10), { left: 24, top: 86 });
  whole.put(price('diamond', '680'), { left: 540, top: 62 });
  return whole.put(button('购买', { size: 'large', width: 200, calls: true }), { right: 24, top: 104 });
}

/** One level at a time; arrows lead to the others. */
export default () => {
  const whole = fullScreen({
    title: 'VIP',
    tabs: shopTabs,
    chosen: 4,
  });
  whole.put(level(), { left: 12, top: 106 });
  whole.put(panel('parchment', 696, 524), { left: 12, top: 336 });
  rights.forEach((each, index) => {
    whole.put(right(each, index), { left: 54, top: 430 + index * 68 });
  });
  whole.put(ribbon('VIP3专属特权', 500), { top: 296 });
  whole.put(sideArrow('left'), { left: 24, top: 322 });
  whole.put(sideArrow('right'), { right: 24, top: 322 });
  return whole.put(gift(), { left: 12, top: 892 });
};
