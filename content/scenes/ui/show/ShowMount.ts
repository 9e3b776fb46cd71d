import {
  backdrop,
  button,
  colour,
  column,
  figure,
  growthPage,
  heroHead,
  image,
  itemIcon,
  label,
  type Piece,
  panel,
  picture,
  row,
  rowWidth,
  sideArrow,
  spread,
  stars,
  tabBar,
  text,
  values,
} from '../../kit';

const skill = (icon: string, locked = false): Piece => {
  const whole = image('ui/main/medal.png', 92).put(itemIcon(icon, 54).set(locked ? { look: 'gray' } : {}));
  return locked ? whole.put(picture('lock', 30, 35), { right: 2, bottom: 4 }) : whole;
};

/** One mount with its rider, and how it grows. */
export default () => {
  // The rider sits between two layers of his mount.
  const [left, top, size] = [210, 386, 2];
  const layer = (file: string, x = 0, y = 0): [Piece, { left: number; top: number }] => [
    figure(`spine/${file}.sk`, 300, 300, size),
    { left: left + x * size, top: top + y * size },
  ];
  const [back, place] = layer('mount/balong');
  const [rider, saddle] = layer('hero/xiaodouzi', 13, -77);
  const [front] = layer('mount/balong');
  const stage = backdrop({ ground: 'track', height: 780, name: '小霸龙', rank: 'red' })
    .put(image('ui/effect/shadow.png', 480, 96).set({ alpha: 0.75 }), { top: 636 })
    .put(back.as('back'), place)
    .put(rider.as('rider'), saddle)
    .put(front.as('front'), place)
    .put(sideArrow('left').as('imgLeft'), { left: 24, top: 306 })
    .put(sideArrow('right').as('imgRight'), { right: 24, top: 306 })
    .put(heroHead('xiaodouzi', 'blue').as('uiGeneral'), { left: 24, top: 500 })
    .put(button('卸下', { size: 'small', colour: 'blue', width: 116 }).as('btnRide'), { left: 20, top: 618 })
    .put(column([skill('flame'), skill('whirlwind'), skill('comet', true)], 6), { right: 20, top: 400 });
  const price = panel('well', 300, 84).put(
    row([itemIcon('saddle', 54), label('1250', text.heading, { fill: colour.good }), label('/800', text.heading)], 6),
  );
  return growthPage({
    stage,
    edge: 750,
    power: '1.26万',
    bar: tabBar(['等级', '星级'], 620).set({ selectedIndex: 0 }),
    gap: 26,
    rows: [
      spread([label('18级', text.heading, { size: 32 }).as('lblLevel'), stars(4, 38)], rowWidth),
      values([
        ['attack', '攻击', '820', '46'],
        ['hp', '生命', '5600', '310'],
        ['crit', '暴击', '240', '12'],
        ['dodge', '闪避', '180', '9'],
      ]),
      spread([price, button('升级', { size: 'large', width: 300, calls: true }).as('btnLevel')], rowWidth),
    ],
  });
};
