import {
  atTop,
  backButton,
  box,
  button,
  colour,
  goodsCell,
  goodsCost,
  image,
  label,
  Piece,
  panel,
  picture,
  powerRow,
  rarity,
  row,
  rowWidth,
  screen,
  sideArrow,
  space,
  starRow,
  tabBar,
  text,
  trackPage,
} from '../../kit';

const stageHeight = 700;
/** How high the wood below the stage reaches. */
const wood = 580;
const half = (rowWidth - 44) / 2;

/** Attributes below each other, each in one line. */
function attributes(name: string, fill: string): Piece {
  const cell = new Piece('View', half, 52)
    .put(panel('well', half, 52))
    .put(image('ui/gg/attribute-attack.png', 38).as('imgIcon'), { left: 12, top: 7 })
    .put(label('攻击+820', text.name, { fill, size: 26 }).as('lblName'), { left: 62, top: 10 });
  return new Piece('List', half, 4 * 56, { repeatX: 1, spaceX: 12, spaceY: 4 }).add(cell).as(name);
}

/** The mount with its rider, on the track. */
function stage(): Piece {
  const title = label('小霸龙', text.title, { stroke: colour.outline, size: 42 }).as('lblName');
  const act = { size: 'small', width: 116 } as const;
  return box(screen.width, stageHeight)
    .put(row([title, rarity('red').as('imgQuality')], space.medium), { top: 24 })
    .put(image('ui/effect/glow.png', 480).set({ alpha: 0.38, blendMode: 'add' }), { top: 150 })
    .put(image('ui/effect/shadow.png', 460, 92).set({ alpha: 0.75 }), { top: 592 })
    .put(image('', 0, 0).as('imgSK').set({ scaleX: 2, scaleY: 2 }), { left: 360, top: 640 })
    .put(sideArrow('left').as('imgLeft'), { left: 24, top: 306 })
    .put(sideArrow('right').as('imgRight'), { right: 24, top: 306 })
    .put(goodsCell(0.92).as('uiGeneral'), { left: 16, top: 456 })
    .put(button('卸下', { ...act, colour: 'blue' }).as('btnRide'), { left: 22, top: 586 })
    .add(new Piece('List', 92, 290, { repeatX: 1, spaceY: 6 }).as('listSkill').set({ x: 608, y: 376 }));
}

/** A mount: who rides it, what it can do, and how it grows. */
export default () => {
  const step = (part: string, caption: string, cost: Piece) =>
    box(rowWidth, 88)
      .as(`box${part}`)
      .put(cost, { left: 8 })
      .put(button(caption, { size: 'large', width: 300 }).as(`btn${part}`), { right: 0 });
  const price = box(300, 84)
    .put(panel('well', 300, 84))
    .put(goodsCost().as('levelCost'), { left: 70 });
  const growth = box(696, 444)
    .put(panel('parchment', 696, 444), { left: 0, top: 0 })
    .put(label('1级', text.heading, { size: 30 }).as('lblLevel'), { left: 32, top: 22 })
    .put(starRow('uiStar', 36), { right: 32, top: 22 })
    .put(label('练满后的样子', text.name, { fill: colour.inkSoft }).as('lblPreview').set({ visible: false }), {
      top: 28,
    })
    .put(attributes('listCur', colour.ink), { left: 26, top: 80 })
    .put(picture('arrow-right', 26, 36).as('imgArrow'), { top: 152 })
    .put(attributes('listNext', colour.good), { right: 26, top: 80 })
    .put(step('Level', '升级', price), { bottom: 46 })
    .put(step('Star', '升星', goodsCell(0.78).as('starCost')), { bottom: 46 });
  const wake = box(rowWidth, 88)
    .as('boxAction')
    .put(button('唤醒', { size: 'large', width: 300 }).as('btnAction'));
  const seek = box(rowWidth, 88)
    .as('boxSeek')
    .put(goodsCell(0.78).as('wakeCost'), { left: 104 })
    .put(label('还没有它？点图标看看哪里能得到', text.body, { fill: colour.inkSoft }), { left: 218 });
  const power = new Piece('View', 240, 56).put(picture('pill', 240, 56)).put(powerRow('lbFight'));
  return trackPage(stage(), wood)
    .put(tabBar(['等级', '星级'], 620).as('tab1'), { bottom: 468 })
    .put(growth.put(wake, { bottom: 46 }).put(seek, { bottom: 46 }), { bottom: 27 })
    .put(power.as('uiPower'), { bottom: wood - 28 })
    .put(atTop(backButton()), { left: 12, top: 5 });
};
