import {
  alongTop,
  atTop,
  backButton,
  barText,
  box,
  button,
  chooseCount,
  colour,
  html,
  image,
  innerWidth,
  itemTop,
  label,
  Piece,
  page,
  panel,
  planks,
  progress,
  row,
  text,
} from '../../kit';
import buttonItem from './EquipWorkshopButtonItem';
import proItem from './EquipWorkshopProItem';

/** Where ores lie round the anvil. */
const ores = [
  [387, 263],
  [511, 239],
  [442, 360],
];

/** The smithy: what goes in, what may come out, and the anvil between them. */
export default () => {
  const forge = box(720, 460, { mouseThrough: true }).put(image('ui/effect/glow.png', 460), { left: 130, top: 60 });
  forge.add(box(0, 0, { x: 460, y: 330 }).as('boxForge'));
  ores.forEach(([x, y], index) => {
    forge.add(
      image('', 64)
        .as(`imgOre${index + 1}`)
        .set({ x, y, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }),
    );
  });
  const luck = panel('card', 680, 104)
    .put(html('', text.body, 620, { size: 24 }).as('htmlLuck'), { left: 28, top: 16 })
    .put(progress(624, 'gold').as('progLuck').put(barText('0/100').as('lblLuck'), { top: 4 }), { top: 56 });
  const level = row(
    [
      button('降低等级', { size: 'small', colour: 'blue', width: 150 }).as('btnDown'),
      label('锻造等级:100', text.onWood, { size: 28 }).as('lblLevel'),
      button('提升等级', { size: 'small', colour: 'blue', width: 150 }).as('btnUp'),
    ],
    30,
  );
  const cost = (icon: string, count: string, x: number) => [
    image('', 44).as(icon).set({ x, y: -4 }),
    label('x10', text.heading)
      .as(count)
      .set({ x: x + 50, y: 2 }),
  ];
  const pay = box(innerWidth(), 44).add(
    label('每次消耗:', text.body, { size: 23 }).set({ x: 40, y: 4 }),
    ...cost('imgCost', 'lblCost', 160),
    label('共:', text.body, { size: 23 }).set({ x: 390, y: 4 }),
    ...cost('imgTotal', 'lblTotal', 436),
  );
  const chances = new Piece('List', 6 * 112, 44, { repeatX: 6 }).add(proItem()).as('listPro');
  const bench = box(720, 640)
    .put(level, { top: 20 })
    .put(panel('smoke', 692, 60), { top: 86 })
    .put(chances, { left: 32, top: 94 })
    .put(panel('parchment', 700, 474), { top: 158 })
    .put(new Piece('List', 3 * 200 + 2 * 16, 160, { repeatX: 3, spaceX: 16 }).add(buttonItem()).as('listItem'), {
      top: 180,
    })
    .put(pay, { top: 362 })
    .put(chooseCount(150), { top: 420 })
    .put(button('锻造', { size: 'large', width: 320 }).as('btnForge'), { top: 504 });
  return page()
    .add(planks().set({ ...alongTop, bottom: 0 }))
    .add(image('single/equip/smithy.jpg', 720, 1340).set({ centerX: 0, centerY: -226 }))
    .add(panel('header', 720, 92).set(alongTop))
    .put(atTop(label('铁匠铺', text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 })
    .put(atTop(backButton()), { left: 12, top: 5 })
    .put(atTop(itemTop()), { right: 14, top: 22 })
    .put(luck, { top: 106 })
    .add(forge.set({ centerX: 0, centerY: -224 }), bench.set({ centerX: 0, bottom: 0 }));
};
