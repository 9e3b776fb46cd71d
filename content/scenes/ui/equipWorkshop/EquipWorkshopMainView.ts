import {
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

const everywhere = { left: 0, right: 0, top: 0 };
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
  const luck = box(680, 84)
    .put(panel('card', 400, 44), { left: 12, top: -9 })
    .put(html('', text.body, 380, { size: 22 }).as('htmlLuck'), { left: 28, top: 0 })
    .put(progress(640, 'gold').as('progLuck').put(barText('0/100').as('lblLuck'), { top: 4 }), { top: 42 });
  const level = row(
    [
      button('降低等级', { size: 'small', colour: 'blue', width: 150 }).as('btnDown'),
      label('锻造等级:100', text.onWood, { size: 26 }).as('lblLevel'),
      button('提升等级', { size: 'small', colour: 'blue', width: 150 }).as('btnUp'),
    ],
    30,
  );
  const cost = (icon: string, count: string, x: number) => [
    image('', 36).as(icon).set({ x, y: 0 }),
    label('x10', text.name)
      .as(count)
      .set({ x: x + 42, y: 4 }),
  ];
  const pay = box(innerWidth(), 44).add(
    label('每次消耗:', text.body).set({ x: 20, y: 6 }),
    ...cost('imgCost', 'lblCost', 140),
    label('共:', text.body).set({ x: 400, y: 6 }),
    ...cost('imgTotal', 'lblTotal', 450),
  );
  const bench = box(720, 640)
    .put(level, { top: 0 })
    .put(new Piece('List', 660, 96, { repeatX: 5, spaceX: 4, spaceY: 4 }).add(proItem()).as('listPro'), { top: 72 })
    .put(panel('parchment', 700, 420), { top: 184 })
    .put(new Piece('List', 490, 132, { repeatX: 3, spaceX: 20 }).add(buttonItem()).as('listItem'), { top: 210 })
    .put(pay, { top: 364 })
    .put(chooseCount(), { top: 424 })
    .put(button('锻造', { size: 'large', width: 260 }).as('btnForge'), { top: 502 });
  return page()
    .add(planks().set({ ...everywhere, bottom: 0 }))
    .add(panel('header', 720, 92).set(everywhere))
    .put(atTop(label('铁匠铺', text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 })
    .put(atTop(backButton()), { left: 12, top: 5 })
    .put(atTop(itemTop()), { right: 14, top: 22 })
    .put(luck, { top: 110 })
    .add(forge.set({ centerX: 0, centerY: -240 }), bench.set({ centerX: 0, bottom: 0 }));
};
