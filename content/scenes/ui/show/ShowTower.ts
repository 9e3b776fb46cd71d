import {
  box,
  button,
  cell,
  colour,
  figure,
  fullScreen,
  image,
  itemIcon,
  label,
  type Piece,
  panel,
  picture,
  plaque,
  progress,
  purse,
  redDot,
  row,
  sign,
  text,
} from '../../kit';

const piece = (name: string, width: number, height: number) => image(`ui/tower/${name}.png`, width, height);

/** A storey with its sail down. */
const closed = (height: number) => piece('wall', 600, height).put(piece('sail', 560, 150), { top: 22 });

/** The storey to fight on: who waits there, what he guards, and the way in. */
function open(): Piece {
  const whole = piece('wall', 600, 424);
  const room = piece('room', 560, 196);
  room.put(figure('spine/monster/xie.sk', 130, 120, 1.2), { left: 62, top: 62 });
  room.put(figure('spine/monster/kulou.sk', 140, 160, 0.88), { left: 210, top: 28 });
  room.put(figure('spine/monster/zhangyu.sk', 130, 120, 1.1), { left: 368, top: 62 });
  whole.put(room, { top: 36 });
  whole.put(label('通关奖励', text.name, { size: 22 }), { left: 34, top: 248 });
  const rewards = [
    cell({ item: 'book-purple', quality: 'purple', count: '5', size: 84 }),
    cell({ item: 'gold', quality: 'blue', count: '1.2万', size: 84 }),
    cell({ item: 'star-stone', quality: 'orange', count: '2', size: 84 }),
  ];
  whole.put(row(rewards, 8), { left: 30, top: 280 });
  const power = [picture('attribute-power', 26), label('推荐战力:11.6万', text.name, { size: 22 })];
  whole.put(row(power, 2), { left: 346, top: 248 });
  whole.put(button('挑战', { size: 'large', width: 246, calls: true }), { right: 28, top: 280 });
  const ticket = [itemIcon('token-tower', 32), label('5/1', text.name, { size: 23, fill: colour.good })];
  return whole.put(row(ticket, 4), { left: 416, top: 368 });
}

/** Ten floors, then a chest: it lies grey until it can be opened. */
function chest(): Piece {
  const whole = panel('parchment', 470, 152);
  whole.put(image('ui/effect/rays.png', 148), { left: -2, top: 0 });
  whole.put(itemIcon('chest-gold', 112), { left: 14, top: 16 });
  whole.put(redDot(), { left: 108, top: 14 });
  whole.put(label('宝箱可领取', text.name, { fill: '#b35407' }), { left: 146, top: 24 });
  whole.put(label('20/20', text.name), { right: 24, top: 24 });
  whole.put(progress(304, 'gold', 1), { left: 142, top: 64 });
  for (let mark = 1; mark <= 10; mark++) {
    const number = label(String(mark), text.count, { size: 18, strokeWidth: 0, fill: colour.inkSoft });
    whole.put(number.set({ width: 30, align: 'center' }), { left: Math.round(128 + mark * 30), top: 102 });
  }
  return whole;
}

/** The player climbs from floor to floor; the one to fight on is always in the middle. */
export default () => {
  const whole = fullScreen({
    title: '云霄塔',
    ground: image('single/bg/tower.jpg', 720, 1280),
    purses: [purse('token-tower', '5')],
  });
  const [left, middle] = [84, 384];
  for (const top of [92, 332, 572, 812, 1052]) whole.put(piece('ladder', 64, 240), { left: 8, top });
  whole.put(closed(206), { left, top: 134 });
  whole.put(open(), { left, top: 360 });
  whole.put(closed(206), { left, top: 822 });
  whole.put(piece('wall', 600, 60), { left, top: 1040 });
  for (const top of [322, 770, 1012]) whole.put(piece('deck', 652, 60), { left: middle - 326, top });
  const floor = plaque('第21层');
  whole.put(floor, { left: middle - floor.width / 2, top: 312 });

  const pin = piece('pin', 92, 84).put(image('icon/head/captain.png', 70), { left: 7, top: 6 });
  whole.put(pin, { left: 0, top: 470 });

  const facts = box(720, 46).put(box(720, 46, { bgColor: '#12233a', alpha: 0.72 }), { left: 0, top: 0 });
  facts.put(label('已通过 20 层', text.onWood, { size: 23 }), { left: 24, top: 8 });
  facts.put(label('我的战力:12.8万', text.onWood, { size: 23, fill: colour.gold }), { right: 24, top: 8 });
  whole.put(facts, { left: 0, top: 92 });

  whole.put(panel('dock', 720, 200), { left: 0, bottom: 0 });
  whole.put(chest(), { left: 14, bottom: 20 });
  whole.put(sign('Rank', '第12名', { size: 88 }), { left: 500, bottom: 66 });
  return whole.put(sign('Privilege', '特权', { size: 88 }), { left: 610, bottom: 66 });
};
