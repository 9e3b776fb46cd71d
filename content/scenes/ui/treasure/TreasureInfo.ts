import {
  atTop,
  backButton,
  box,
  colour,
  image,
  label,
  page,
  panel,
  picture,
  planks,
  powerRow,
  rarity,
  row,
  screen,
  sideArrow,
  space,
  tabBar,
  tall,
  tallEdge,
  tallGround,
  tallGroup,
  text,
} from '../../kit';

/** Where the picture ends. */
const edge = 618;
const sheet = edge + 110;

/** One treasure on its cushion; its pages lie on the parchment. */
export default () => {
  const name = row(
    [label('星辰罗盘', text.title, { stroke: colour.outline, size: 42 }).as('lblName'), rarity('red').as('imgRank')],
    space.medium,
  );
  const treasure = tallGroup(edge)
    .put(image('single/treasure/bw_02.png', 460).set({ blendMode: 'add', alpha: 0.7 }), { top: 118 })
    .put(image('single/treasure/bw_01.png', 340, 120), { top: 460 })
    .put(image('', 340).as('imgIcon'), { top: 164 });
  const arrows = tallGroup(edge, 0)
    .put(sideArrow('left').as('imgLeft'), { left: 24, top: 330 })
    .put(sideArrow('right').as('imgRight'), { right: 24, top: 330 });
  const stage = box(screen.width, edge)
    .add(tallGround('single/treasure/bw_bg_02.jpg', 760), treasure)
    .put(name, { top: 92 })
    .add(arrows);
  const below = { centerX: 0, top: sheet, bottom: space.large };
  return page()
    .add(planks().set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(stage, { top: 0 })
    .add(
      ...tallEdge(edge),
      tall(tabBar(['升星', '关联船员', '养护'], 620).set({ centerX: 0, top: sheet - 68 })),
      tall(panel('parchment', 696, 532).set(below)),
      tall(box(696, 532).as('boxView').set(below)),
      tall(
        picture('pill', 240, 56)
          .put(powerRow('lblPower'))
          .set({ centerX: 0, top: edge - 28 }),
      ),
    )
    .put(atTop(backButton()), { left: 12, top: 5 });
};
