import {
  atTop,
  backButton,
  box,
  button,
  colour,
  heroTypeIcon,
  image,
  label,
  Piece,
  page,
  panel,
  picture,
  planks,
  podium,
  powerRow,
  rarity,
  row,
  screen,
  sideArrow,
  space,
  tall,
  tallEdge,
  tallGround,
  tallGroup,
  text,
} from '../../kit';

/** Where the picture ends and the parchment begins. */
const edge = 618;

const act = (words: string) => button(words, { size: 'small', colour: 'blue', width: 116 });

/** Who he is: the figure before the harbour, and what can be done with him as a whole. */
function stage(): Piece {
  const words = [
    heroTypeIcon(1, 44).as('imgType'),
    label('贝鲁船长', text.title, { stroke: colour.outline, size: 36 }).as('lblName'),
    rarity('red').as('imgRank'),
  ];
  const figure = tallGroup(edge)
    .put(image('ui/effect/glow.png', 480).set({ alpha: 0.38, blendMode: 'add' }), { top: 170 })
    .put(podium(), { top: 486 })
    .put(
      box(400, 440)
        .as('boxFigure')
        .put(image('', 400, 440).as('imgFigure')),
      { top: 134 },
    );
  const around = tallGroup(edge, 0)
    .put(sideArrow('left').as('imgLeft'), { left: 24, top: 344 })
    .put(sideArrow('right').as('imgRight'), { right: 24, top: 344 })
    .put(picture('tag-new', 104, 38).as('imgFight').put(label('已上阵', text.count), { left: 14, top: 4 }), {
      left: 0,
      top: 214,
    })
    .put(act('属性').as('btnProp'), { left: 24, top: 548 })
    .put(act('更换').as('btnReplace'), { right: 24, top: 486 })
    .put(act('下阵').as('btnDown'), { right: 24, top: 548 })
    .put(act('上阵').as('btnUp'), { right: 24, top: 548 });
  return box(screen.width, edge)
    .add(tallGround('single/bg/harbour.jpg', 700))
    .add(figure)
    .put(row(words, space.medium), { top: 92 })
    .put(box(screen.width, 80).as('boxSpeciality'), { top: 150 })
    .add(around);
}

/** One hero: he stands above, his growth lies on the parchment. */
export default () => {
  const bar = new Piece('Panel', 620, 104, { hScrollBarSkin: '' }).add(
    new Piece('Tab', 620, 104, { space: 8 }).as('tab'),
  );
  return page()
    .add(planks().set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(stage(), { top: 0 })
    .add(...tallEdge(edge), tall(panel('parchment', 696, 512).set({ centerX: 0, top: edge + 16, bottom: 134 })))
    .add(
      tall(
        box(696, 512)
          .as('boxView')
          .set({ centerX: 0, top: edge + 16, bottom: 134 }),
      ),
    )
    .add(
      tall(
        picture('pill', 240, 56)
          .put(powerRow('lblPower'))
          .set({ centerX: 0, top: edge - 28 }),
      ),
    )
    .put(atTop(backButton()), { left: 12, top: 5 })
    .add(panel('dock', screen.width, 122).set({ left: 0, right: 0, bottom: 0 }))
    .add(bar.as('panel').set({ centerX: 0, bottom: 4 }));
};
