import {
  attributeRows,
  box,
  button,
  colour,
  goodsCell,
  goodsSize,
  image,
  label,
  Piece,
  page,
  panel,
  picture,
  planks,
  podium,
  powerRow,
  type Quality,
  quality,
  rowWidth,
  screen,
  sideArrow,
  spread,
  tall,
  tallEdge,
  tallGround,
  tallGroup,
  text,
} from '../../../kit';

/** Where the picture ends and the parchment begins. */
const edge = 618;

const filter = (words: string, kind?: Quality) =>
  new Piece('Button', 96, 50, {
    skin: 'ui/jgg/card.png',
    label: words,
    labelSize: 23,
    labelColors: kind ? quality[kind].ink : text.name.fill,
  });

/** All, then by quality, the best first. */
function filters(): Piece {
  const names: [string, Quality?][] = [
    ['全部'],
    ['神话', 'red'],
    ['传说', 'orange'],
    ['史诗', 'purple'],
    ['精良', 'blue'],
  ];
  const gap = (rowWidth - names.length * 96) / (names.length - 1);
  const bar = new Piece('Tab', rowWidth, 50, { space: gap }).as('tab1');
  names.forEach(([words, kind], index) => {
    bar.put(filter(words, kind).named(`item${index}`), { left: index * (96 + gap), top: 0 });
  });
  return bar;
}

/** The chosen pet on a meadow, with what it can do. */
function stage(): Piece {
  const { title, onWood } = text;
  const pet = tallGroup(edge)
    .put(image('ui/effect/glow.png', 480).set({ alpha: 0.38, blendMode: 'add' }), { top: 170 })
    .put(podium(), { top: 486 })
    .put(box(300, 300).as('boxPlayer'), { top: 250 });
  const around = tallGroup(edge, 0)
    .put(new Piece('View', 104, 104).of('view/pet/PetSkillIconItem').as('uiSkill'), { left: 32, top: 440 })
    .put(label('技能', onWood, { size: 24 }), { left: 60, top: 546 })
    .put(button('跟随', { colour: 'blue', width: 130 }).as('btnXd'), { right: 28, top: 504 })
    .put(button('休息', { colour: 'blue', width: 130 }).as('btnQx'), { right: 28, top: 504 });
  return box(screen.width, edge)
    .add(tallGround('single/bg/meadow.jpg', 700), pet)
    .put(label('瞌睡咕咕', title, { stroke: colour.outline, size: 42 }).as('lbName'), { top: 100 })
    .add(around);
}

const scale = 0.9;

/** The pets; the chosen one stands above, its growth below. */
export default () => {
  const pets = new Piece('List', rowWidth, goodsSize.height * scale, {
    repeatY: 1,
    spaceX: Math.round((rowWidth - 5 * goodsSize.width) / 4 + (goodsSize.width * (1 - scale)) / 4),
  });
  const cost = box(goodsSize.width * scale, 108).put(goodsCell(scale).as('uiCurPet'), { left: -9, top: -5 });
  const act = (words: string) => button(words, { size: 'large', width: 300 });
  const acts = box(300, 84).put(act('激活').as('btnAct')).put(act('升阶').as('btnStage'));
  const parchment = panel('parchment', 696, 512);
  parchment.exact = false; // on tall screens it is longer
  parchment
    .put(filters(), { top: 26 })
    .put(pets.of('view/common/ArrowList').as('listPet').add(goodsCell(scale)), { top: 92 })
    .put(sideArrow('left').set({ width: 26, height: 36 }).as('btnLeft'), { left: 2, top: 132 })
    .put(sideArrow('right').set({ width: 26, height: 36 }).as('btnRight'), { right: 2, top: 132 })
    .put(attributeRows(1).as('listAtr'), { top: 252 })
    .put(spread([cost, acts], rowWidth), { bottom: 30 });
  return page()
    .add(planks().set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(stage(), { top: 0 })
    .add(...tallEdge(edge), tall(parchment.set({ centerX: 0, top: edge + 16, bottom: 12 })))
    .add(
      tall(
        new Piece('View', 240, 56)
          .put(picture('pill', 240, 56))
          .put(powerRow('lbFight'))
          .as('uiPower')
          .set({ centerX: 0, top: edge - 28 }),
      ),
    );
};
