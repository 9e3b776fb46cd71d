import {
  backButton,
  barText,
  box,
  button,
  checkLine,
  colour,
  holding,
  iconButton,
  image,
  itemIcon,
  label,
  Piece,
  page,
  panel,
  picture,
  progress,
  recruitPiece,
  row,
  screen,
  space,
  text,
  theatre,
} from '../../kit';

const light = { fill: colour.cream, stroke: colour.outline, strokeWidth: 4 };
const cards = { left: 9, top: 470, apart: 240 };

/** What grows from its middle. */
const centred = (piece: Piece, middle: number) => piece.set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, y: middle });

/** The tavern's stage: three heroes, a lamp that chooses, and a curtain for the next three. */
export default () => {
  const whole = page();
  // Below the stage sit those who watch: they are seen when the panels have left.
  whole.add(
    box(screen.width, 300, { left: 0, right: 0, bottom: 0, bgColor: '#1a0b26' }),
    theatre().set({ left: 0, right: 0, y: 0 }),
    recruitPiece('crowd', screen.width, 250).set({ left: 0, right: 0, y: screen.height - 250, mouseEnabled: false }),
    // On tall screens a second row sits nearer, and looks the other way round.
    recruitPiece('crowd', screen.width, 250).set({
      ...{ anchorX: 0.5, x: screen.width / 2, y: screen.height - 110 },
      ...{ scaleX: -1.2, scaleY: 1.2, mouseEnabled: false },
    }),
  );
  const drapes = box(screen.width, 1000, { mouseEnabled: false, clips: true })
    .put(recruitPiece('drape', 150, 940), { left: -50, top: 60 })
    .put(recruitPiece('drape', 150, 940).set({ scaleX: -1, anchorX: 1 }), { left: 620, top: 60 });
  whole.put(drapes, { top: 0 });

  const card = new Piece('View', 222, 404).of('view/lottery/item/LotteryPlayerItem');
  const list = new Piece('List', 702, 404, { repeatX: 3, spaceX: cards.apart - 222 }).as('listCard').add(card);
  const shade = box(702, 404, { visible: false, mouseEnabled: false }).as('imgLampMask');
  [0, 1, 2].forEach(index => {
    const piece = recruitPiece('shade', 222, 404).as(`imgLampMaskBg${index + 1}`);
    shade.put(piece, { left: cards.apart * index, top: 0 });
  });
  const stage = box(screen.width, 1000, { mouseThrough: true })
    .put(list, { left: cards.left, top: cards.top })
    .put(shade, { left: cards.left, top: cards.top })
    .put(recruitPiece('lamp', 318, 760).set({ visible: false, mouseEnabled: false }).as('imgLamp'), {
      left: -35,
      top: 112,
    })
    .put(recruitPiece('curtain', 720, 1023).as('imgCurtain'), { left: 0, top: 0 })
    .put(recruitPiece('cord', 44, 186).set({ mouseEnabled: false, visible: false }).as('imgCord'), {
      left: 640,
      top: -133,
    });
  whole.put(stage, { top: 0 });

  // What luck has in store, and when the next three come for nothing.
  const lucky = panel('plate', 560, 92)
    .put(label('幸运值', text.body, { ...light, size: 21 }), { left: 28, top: 10 })
    .put(progress(410, 'red', 0.7, barText('7/10').as('lbGood')).as('proGood'), { left: 28, top: 46 })
    .put(image('ui/lottery/shard-red.png', 88, 108).as('imgCardGood'), { left: 454, top: -4 });
  whole.add(centred(lucky, 236).as('boxTop'));
  const time = row([itemIcon('hourglass', 30), label('10分00秒', text.count, { size: 24 }).as('lbTime')], space.hair);
  const refresh = box(420, 60).put(
    row([time, button('刷新', { size: 'small', colour: 'blue' }).as('btnRefresh')], space.medium),
  );
  whole.add(centred(refresh, 374).as('boxUBottom'));
  const promise = panel('smoke', 300, 92).put(
    label('', text.body, { ...light, width: 280, align: 'center' }).as('lbTalentTips'),
  );
  whole.put(promise.set({ visible: false, mouseEnabled: false }).as('imgTalentTips'), { left: 390, top: 296 });

  const purses = row([holding('E102', 'recruit-coin'), holding('Diamond', 'diamond')], 24);
  const head = box(screen.width, 92, { mouseThrough: true })
    .put(backButton(), { left: 12, top: 5 })
    .put(label('招募', text.title, { stroke: colour.outline }).as('lblTitle'), { left: 98, top: 18 })
    .put(purses, { left: 352, top: 22 });
  whole.put(head.as('uiTop'), { top: 0 });

  const times = row(
    [
      iconButton('ui/gg/minus.png', 54).as('btnMinus'),
      picture('pill', 190, 52).put(label('1倍奖励', text.count, { size: 26, fill: colour.gold }).as('lbReward')),
      iconButton('ui/gg/plus.png', 54).as('btnAdd'),
      button('最大', { size: 'small', colour: 'blue' }).as('btnMax'),
    ],
    space.medium,
  );
  const outlined = { labelColors: light.fill, labelStroke: light.strokeWidth, labelStrokeColor: light.stroke };
  const skip = box(170, 44).put(checkLine('跳过动画').set(outlined).as('btnSkip'), { left: 0 }).as('boxSkip');
  const cost = row(
    [itemIcon('recruit-coin', 48).as('imgItem'), label('100', text.count, { size: 30 }).as('lbCount')],
    4,
  );
  const dock = panel('dock', screen.width, 284)
    .put(box(600, 60).put(times).as('boxMultiple'), { top: 16 })
    .put(skip, { left: 84, top: 92 })
    .put(cost, { left: 470, top: 90 })
    .put(button('招募', { size: 'large', width: 320 }).as('btnGO'), { left: 356, top: 150 })
    .put(button('自动招募', { size: 'large', colour: 'blue', width: 280 }).as('btnAuto'), { left: 44, top: 150 })
    .put(button('换一批', { size: 'large', colour: 'blue', width: 280 }).as('btnGiveUp'), { left: 44, top: 150 });
  whole.add(dock.set({ left: 0, right: 0, bottom: 0 }).as('boxBottom'));

  // What has just been won, over everything.
  const gain = box(420, 420, { visible: false, mouseEnabled: false })
    .put(image('ui/effect/rays.png', 420), { left: 0, top: 0 })
    .put(image('ui/effect/glow.png', 360), { left: 30, top: 30 })
    .put(image('ui/lottery/shard-purple.png', 150, 186).as('imgDebrisIcon'), { top: 90 })
    .put(label('', text.count, { size: 40 }).as('lblDebris'), { top: 286 });
  return whole.add(centred(gain, 640).as('imgDebris'));
};
