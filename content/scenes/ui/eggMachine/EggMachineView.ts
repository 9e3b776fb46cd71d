import { machineSize } from '../../../eventPlaces';
import {
  box,
  closeButton,
  colour,
  iconButton,
  image,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  row,
  sign,
  text,
} from '../../kit';
import capsule from './EggRewardItem';

const { width, height, x, y, radius } = machineSize;
const light = { size: 21, strokeWidth: 4 };

/** The capsules lie in a heap: their middles from the helmet's. */
const heap = [
  [-92, 124],
  [0, 136],
  [92, 124],
  [-140, 46],
  [-47, 54],
  [47, 54],
  [140, 46],
  [-94, -32],
  [0, -26],
  [94, -32],
  [-48, -108],
  [48, -108],
];

const price = (caption: string, icon: string, count: string) =>
  picture('pill', 224, 48).put(
    row([
      label(caption, text.onWood, { size: 24 }),
      itemIcon('diamond', 34).as(icon),
      label('100', text.count, { size: 25, fill: colour.gold }).as(count),
    ]),
  );

/** How many capsules are left: a tube that empties. */
const stock = () =>
  box(40, 320)
    .put(panel('jgg_01', 40, 320), { left: 0, top: 0 })
    .put(
      new Piece('Panel', 28, 308, { vScrollBarSkin: '' })
        .as('panelProg')
        .add(panel('jgg_01_01', 28, 308).as('imgProg').set({ x: 0, y: 0 })),
      { left: 6, bottom: 6 },
    );

/** A diver's helmet full of prizes: one crank turns once, the other ten times. */
export default () => {
  const whole = new Piece('View', width, height);
  whole.put(image('single/activity/xyndj_01.png', width, height), { left: 0, top: 0 });
  whole.put(panel('gold-line', width, 12), { top: 0 });
  heap.forEach(([aside, down], index) => {
    whole.put(capsule().as(`egg${index}`), { left: x + aside - 44, top: y + down - 44 });
  });
  const glass = image('single/activity/xyndj_02.png', 2 * radius, 2 * radius).set({ mouseEnabled: false });
  whole.put(glass, { left: x - radius, top: y - radius });
  whole.put(image('ui/eggMachine/title.png', 342, 94), { left: x - 171, top: 18 });
  whole.put(closeButton(), { right: 12, top: 20 });
  whole.put(sign('Search', '奖励概率').as('btnReward'), { left: 14, top: 30 });

  const pool = row([
    label('当前奖池', text.onWood, light),
    itemIcon('diamond', 36).as('imgJackpot1'),
    label('0', text.count, { size: 29, fill: colour.gold }).as('lblAccAmount'),
  ]);
  whole.put(picture('pill', 330, 54).put(pool), { left: x - 165, top: 612 });
  whole.put(image('ui/effect/glow.png', 180).set({ alpha: 0, mouseEnabled: false }).as('imgShadow'), {
    left: x - 90,
    top: 696,
  });
  whole.put(capsule().set({ visible: false }).as('uiEgg'), { left: x - 44, top: 752 });
  const crank = (name: string, look: string) =>
    iconButton(`ui/eggMachine/crank-${look}.png`, 132).set({ anchorX: 0.5, anchorY: 0.5 }).as(name);
  whole.add(crank('btnLeft', 'one').set({ x: x - 184, y: 762 }), crank('btnRight', 'ten').set({ x: x + 184, y: 762 }));
  whole.put(price('抽一次', 'imgConsume1', 'lblConsume1'), { left: x - 296, top: 896 });
  whole.put(price('抽十次', 'imgConsume2', 'lblConsume2'), { left: x + 72, top: 896 });

  whole.put(stock(), { right: 22, top: 256 });
  const left = [label('剩余彩蛋', text.onWood, light), label('0/0', text.count, { size: 22 }).as('lblSurplus')];
  left.forEach((line, index) => void whole.put(box(120, 28).put(line), { right: 0, top: 586 + index * 28 }));

  const grows = row([
    label('每次扭蛋增加', text.onWood, { ...light, fill: colour.sand }),
    itemIcon('diamond', 28).as('imgJackpot2'),
    label('0', text.count, { size: 22 }).as('lblAddAmount'),
  ]);
  const dock = panel('dock', width, 226)
    .put(box(330, 34).put(grows), { left: 20, top: 16 })
    .put(box(350, 34).put(label('活动剩余时间:', text.onWood, { ...light, fill: colour.sand }).as('lblActTime')), {
      right: 10,
      top: 16,
    })
    .put(panel('smoke', 680, 158), { top: 56 })
    .put(label('全服大奖记录', text.onWood, { size: 22, fill: colour.gold, strokeWidth: 4 }), { top: 62 });
  const record = new Piece('HtmlText', 534, 30, { font: text.body.font, fontSize: 22, leading: 6, color: '#f2f2f2' });
  dock.put(
    new Piece('Panel', 640, 112, { vScrollBarSkin: '' }).as('panelRecords').add(
      box(640, 112)
        .as('boxRecords')
        .add(record.loose().set({ width: 620, x: 10, y: 0 }).as('htmlRecord')),
    ),
    { top: 96 },
  );
  const first = label('还没人中大奖，第一个会是你吗', text.onWood, light).set({ visible: false }).as('lblNone');
  return whole.put(dock.put(first, { top: 130 }), { bottom: 0 });
};
