import { wheelSize } from '../../../eventPlaces';
import {
  box,
  button,
  checkLine,
  closeButton,
  colour,
  goodsCell,
  goodsFrame,
  image,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  progress,
  row,
  sign,
  text,
  timePill,
} from '../../kit';

const { width, height, x, y, slots, reach } = wheelSize;
const size = 480;
const scale = 0.6;

/** The fields' goods, clockwise from the top. */
function goods(): Piece {
  const whole = box(size, size, { anchorX: 0.5, anchorY: 0.5 });
  const [left, top] = [goodsFrame.left, goodsFrame.top].map(edge => (edge + goodsFrame.size / 2) * scale);
  for (let slot = 0; slot < slots; slot++) {
    const angle = (slot * 2 * Math.PI) / slots;
    const middle = { x: size / 2 + reach * Math.sin(angle), y: size / 2 - reach * Math.cos(angle) };
    whole.put(goodsCell(scale), { left: middle.x - left, top: middle.y - top });
  }
  return whole.set({ x, y });
}

const price = (icon: string, count: string) =>
  row([itemIcon('diamond', 38).as(icon), label('100', text.count, { size: 26 }).as(count)], 4);

/** The wheel of fortune. Its hand turns, the goods stay where they are. */
export default () => {
  const whole = new Piece('View', width, height);
  whole.put(image('single/activity/xyzp_01.png', width, height), { left: 0, top: 0 });
  whole.put(panel('gold-line', width, 12), { top: 0 });
  whole.add(goods().as('box'));
  whole.add(box(size, size, { mouseEnabled: false, x: x - size / 2, y: y - size / 2 }).as('img'));
  const hand = image('ui/luckyTurn/hand.png', 150, 300).set({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  whole.add(hand.set({ x, y }).as('imgHand'));
  whole.put(closeButton(), { right: 12, top: 20 });
  whole.put(sign('Rank', '排行榜').as('btnRank'), { left: 16, top: 118 });
  whole.put(sign('BusterRank', '排行奖励').as('btnRankReward'), { right: 16, top: 118 });
  whole.put(sign('Gift', '礼包').set({ visible: false }).as('btnGift'), { right: 16, top: 640 });

  const promise = row([
    label('再抽38次必得', text.count, { size: 26 }).as('lblDesc'),
    image('ui/luckyTurn/great.png', 64, 44),
  ]);
  whole.put(picture('pill', 330, 56).put(promise), { top: 786 });
  const count = picture('badge', 76, 56).put(label('0', text.count, { size: 27 }).as('lblProg'), { top: 10 });
  whole.put(progress(540, 'gold').as('prog'), { left: 126, top: 884 }).put(count, { left: 30, top: 872 });

  const free = label('今日免费', text.count, { size: 26, fill: colour.goodOnDark }).as('lblFree');
  const wait = label('00:00:00', text.onWood, { size: 20, strokeWidth: 4, fill: colour.sand }).as('lblFreeTime');
  const dock = panel('dock', width, 224)
    .put(checkLine('跳过动画').set({ labelColors: colour.cream }).as('check'), { left: 46, top: 18 })
    .put(timePill('lblTime', 230), { right: 40, top: 20 })
    .put(box(300, 40).put(price('imgOne', 'lblOne')).put(free), { left: 36, top: 68 })
    .put(box(320, 40).put(price('imgTen', 'lblTen')), { left: 364, top: 68 })
    .put(button('转一次', { size: 'large', colour: 'blue', width: 300 }).as('btnOne'), { left: 36, top: 110 })
    .put(button('转十次', { size: 'large', width: 320 }).as('btnTen'), { left: 364, top: 110 })
    .put(box(300, 26).put(wait), { left: 36, top: 194 });
  return whole.put(dock, { bottom: 0 });
};
