import {
  attributes,
  barText,
  box,
  button,
  colour,
  goodsSize,
  image,
  label,
  Piece,
  panel,
  picture,
  podium,
  powerRow,
  progress,
  row,
  rowWidth,
  screen,
  space,
  spread,
  starRow,
  text,
  trackPage,
} from '../../kit';

/** How high the wood below the stage reaches. */
const wood = 558;

/** The reins that all mounts share, and what they grow by. */
export default () => {
  const stage = box(screen.width, 600)
    .put(
      row(
        [
          label('草编缰绳', text.title, { stroke: colour.outline }).as('lblName'),
          label('1阶', text.title, { stroke: colour.outline, fill: colour.gold, size: 32 }).as('lblStage'),
        ],
        space.medium,
      ),
      { top: 108 },
    )
    .put(starRow('uiStar', 34), { top: 168 })
    .put(image('ui/effect/glow.png', 460).set({ alpha: 0.5, blendMode: 'add' }), { top: 130 })
    .put(podium(), { top: 446 })
    .put(image('', 290).as('imgSK'), { top: 214 });
  const bar = progress(rowWidth, 'green', 0.4, barText('0/200').as('lblProg')).as('prog');
  const scale = 0.96;
  const costs = new Piece('List', 3 * goodsSize.width * scale + 40, Math.round(goodsSize.height * scale), {
    repeatX: 3,
    spaceX: 20 - goodsSize.width * (1 - scale),
  })
    .of('view/common/SelectList')
    .as('listCost')
    .add(
      new Piece('View', goodsSize.width * scale, goodsSize.height * scale, {
        ...goodsSize,
        scaleX: scale,
        scaleY: scale,
      }).of('view/goods/GoodsGrid'),
    );
  const buttons = [
    button('喂一个', { size: 'large', colour: 'blue', width: 300 }).as('btnUp'),
    button('全部用上', { size: 'large', width: 300 }).as('btnAuto'),
  ];
  const growth = box(696, 518)
    .put(panel('parchment', 696, 518), { left: 0, top: 0 })
    .put(bar, { top: 54 })
    .put(attributes(rowWidth, 1).as('listCur'), { top: 112 })
    .put(costs, { top: 212 })
    .put(spread(buttons, rowWidth), { bottom: 34 });
  const power = new Piece('View', 240, 56).put(picture('pill', 240, 56)).put(powerRow('lbFight'));
  return trackPage(stage, wood)
    .put(growth, { bottom: 12 })
    .put(power.as('uiPower'), { bottom: wood - 28 });
};
