import {
  box,
  button,
  closeButton,
  colour,
  fairBoard,
  holding,
  iconButton,
  image,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  progress,
  row,
  screen,
  sign,
  text,
  timePill,
} from '../../kit';

const height = 1180;

/** Where goods float around the wonder: from its middle to both sides, and down. */
const ring = [
  [112, -292],
  [224, -206],
  [284, -96],
  [284, 20],
  [224, 130],
];

/** One of the goods that can be won; the great ones shine. */
const prize = () =>
  box(104, 104)
    .put(image('ui/effect/rays.png', 168).named('imgBig').set({ mouseEnabled: false }))
    .put(image('ui/itemBox/cell-orange.png', 100).named('img'))
    .put(itemIcon('shell', 70).named('imgIcon').set({ mouseEnabled: false }), { top: 14 });

const cost = (icon: string, count: string) =>
  row([itemIcon('shell', 38).as(icon), label('1', text.count, { size: 26 }).as(count)], 4);

/** A wish for one of the goods that float around the festival's wonder. */
export default () => {
  const whole = new Piece('View', screen.width, height);
  whole.put(image('single/moduleActivity/beach-wish.jpg', screen.width, height).as('imgBg'), { left: 0, top: 0 });
  whole.put(panel('gold-line', screen.width, 12), { top: 0 });
  whole.put(image('ui/moduleActivity/beach-wish-title.png', 320, 108).as('imgTitle'), { top: 16 });
  whole.put(timePill('lblTime', 216), { top: 654 });
  whole.put(iconButton('ui/gg/help.png', 48).as('imgTips'), { left: 18, top: 28 });
  whole.put(closeButton(), { right: 12, top: 20 });
  whole.put(holding('Diamond', 'shell').as('costItem'), { right: 14, top: 92 });

  const prizes = box(screen.width, 560, { mouseThrough: true });
  for (const [aside, down] of ring)
    for (const side of [-1, 1]) prizes.put(prize(), { left: 308 + side * aside, top: 250 + down + 48 });
  whole.put(prizes.as('box'), { left: 0, top: 126 });

  const wishes = fairBoard(116, 64)
    .put(label('已许愿', text.onWood, { size: 20, fill: colour.sand, strokeWidth: 4 }), { top: 4 })
    .put(label('0', text.count, { size: 27, fill: colour.gold }).as('lblNum'), { top: 25 });
  whole.put(wishes, { left: 16, top: 732 }).put(progress(520, 'gold').as('prog'), { left: 152, top: 752 });

  const signs: [name: string, icon: string, caption: string][] = [
    ['btnActivity', 'Gift', '礼包'],
    ['btnShop', 'Shop', '积分商店'],
    ['btnPreview', 'Search', '奖励概率'],
    ['btnRecord', 'Daily', '许愿记录'],
    ['btnRank', 'Rank', '排行榜'],
    ['btnRankReward', 'BusterRank', '排行奖励'],
  ];
  const dock = panel('dock', screen.width, 338);
  signs.forEach(([name, icon, caption], index) => {
    dock.put(sign(icon, caption, { size: 76 }).as(name), { left: 24 + index * 119, top: 26 });
  });
  const place = row([
    label('我的排名', text.onWood, { size: 21, fill: colour.sand, strokeWidth: 4 }),
    label('未上榜', text.count, { size: 23, fill: colour.gold }).as('lblRank'),
  ]);
  const free = label('今日免费', text.count, { size: 25, fill: colour.goodOnDark }).as('lblFree');
  const wait = label('00:00:00', text.onWood, { size: 20, strokeWidth: 4, fill: colour.sand }).as('lblFreeTime');
  dock
    .put(picture('pill', 250, 40).put(place), { top: 140 })
    .put(box(300, 42).put(cost('imgCost1', 'lblCost1')).put(free), { left: 36, top: 188 })
    .put(box(320, 42).put(cost('imgCost10', 'lblCost10')), { left: 364, top: 188 })
    .put(button('许愿一次', { size: 'large', colour: 'blue', width: 300 }).as('btnOne'), { left: 36, top: 230 })
    .put(button('许愿十次', { size: 'large', width: 320 }).as('btnTen'), { left: 364, top: 230 })
    .put(box(300, 24).put(wait), { left: 36, top: 313 });
  return whole.put(dock, { bottom: 0 });
};
