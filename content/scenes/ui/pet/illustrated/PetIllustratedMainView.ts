import {
  attributeRows,
  box,
  button,
  colour,
  image,
  itemIcon,
  label,
  page,
  panel,
  picture,
  planks,
  row,
  rowWidth,
  screen,
  space,
  spread,
  tall,
  tallEdge,
  tallGround,
  tallGroup,
  text,
} from '../../../kit';

/** Where the picture ends and the parchment begins. */
const edge = 618;

/** The handbook lies open on the meadow; below is what it brings. */
export default () => {
  const book = tallGroup(edge)
    .put(image('ui/effect/glow.png', 520).set({ alpha: 0.5, blendMode: 'add' }), { top: 110 })
    .put(image('ui/function/PetIllustrated.png', 300), { top: 190 })
    .put(button('翻开图鉴', { colour: 'blue', width: 200 }).as('btnIllustrated'), { top: 506 });
  const stage = box(screen.width, edge).add(tallGround('single/bg/meadow.jpg', 700), book);
  const title = row(
    [
      label('图鉴', text.onWood, { size: 30 }),
      label('0', text.count, { size: 34, fill: colour.gold }).as('lbStage'),
      label('阶', text.onWood, { size: 30 }),
    ],
    space.small,
  );
  const cost = panel('well', 300, 84).put(
    row([itemIcon('sweet', 60).as('imgLevel'), label('0/0', text.heading, { size: 30 }).as('lbLevel')]),
  );
  const hint = (words: string) => label(words, text.body, { fill: colour.inkSoft, size: 24 });
  const parchment = panel('parchment', 696, 512);
  parchment.exact = false; // on tall screens it is longer
  parchment
    .put(hint('图鉴升阶，全体船员都会变强'), { top: 62 })
    .put(attributeRows(2).as('listAtr'), { top: 122 })
    .put(hint('每升几阶，多一个宠物技能孔位'), { top: 270 })
    .put(spread([cost, button('升阶', { size: 'large', width: 300 }).as('btnLevel')], rowWidth), { bottom: 34 });
  return page()
    .add(planks().set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(stage, { top: 0 })
    .add(
      ...tallEdge(edge),
      tall(parchment.set({ centerX: 0, top: edge + 16, bottom: 12 })),
      tall(
        picture('pill', 240, 56)
          .put(title)
          .set({ centerX: 0, top: edge - 28 }),
      ),
    );
};
