import {
  attributes,
  button,
  colour,
  image,
  label,
  page,
  panel,
  picture,
  row,
  rowWidth,
  space,
  spread,
  tall,
  tallEdge,
  tallGround,
  text,
} from '../../kit';

/** Where the cave ends and the parchment begins. */
const edge = 640;

/** The collection of gems: its stage, what that gives to every hero, and the way up. */
export default () => {
  const stage = row(
    [label('当前阶数:', text.onWood), label('  0', text.onWood, { fill: colour.gold }).as('lbStage')],
    0,
  );
  const cost = row([image('', 46).as('imgLevel'), label('0/0', text.name).as('lbLevel')]);
  const upgrade = spread(
    [panel('well', 300, 72).put(cost), button('升级', { size: 'large', width: 300 }).as('btnLevel')],
    rowWidth,
  );
  const sheet = panel('parchment', 696, 474)
    .put(label('当前效果:', text.heading, { fill: colour.inkSoft }), { left: 30, top: 34 })
    .put(button('宝石背包', { colour: 'blue', size: 'small', width: 160 }).as('btnIllustrated'), { right: 26, top: 22 })
    .put(attributes(rowWidth, 4, 1).as('listAtr'), { top: 90 })
    .add(upgrade.as('boxUpLevel').set({ centerX: 0, bottom: 26 }));
  return page().add(
    tallGround('single/bg/cave.jpg', 760),
    ...tallEdge(edge),
    tall(sheet.set({ centerX: 0, top: edge + 16, bottom: space.medium, height: undefined })),
    tall(
      picture('pill', 300, 56)
        .put(stage)
        .set({ centerX: 0, top: edge - 28 }),
    ),
  );
};
