import {
  colour,
  freePlace,
  fullScreen,
  grid,
  heroCard,
  image,
  label,
  lockedPlace,
  panel,
  picture,
  planks,
  row,
  screen,
  space,
  text,
} from '../../kit';

const heading = (words: string, count?: string) =>
  picture(count ? 'band' : 'band-blue', 300, 52).put(
    row([label(words, text.onWood), ...(count ? [label(count, text.onWood, { fill: colour.gold })] : [])], space.small),
    { top: 4 },
  );

/** The line-up first, on open water; then everybody else. */
export default () => {
  const lineUp = [
    heroCard('beilu', { quality: 'red', type: 1, level: 36, stars: 5, power: '3.68万', mark: 'dot' }),
    heroCard('luosha', { quality: 'orange', type: 2, level: 34, stars: 4, power: '2.95万' }),
    heroCard('langhua', { quality: 'orange', type: 3, level: 33, stars: 4, power: '2.71万' }),
    heroCard('tiemao', { quality: 'purple', type: 1, level: 33, stars: 4, power: '1.98万', mark: 'dot' }),
    heroCard('xueli', { quality: 'purple', type: 2, level: 30, stars: 3, power: '1.54万' }),
    freePlace(),
    lockedPlace('achieve-active', '600', '前往解锁'),
    lockedPlace('achieve-active', '1500'),
  ];
  const others = [
    heroCard('xingzhi', { quality: 'orange', type: 3, level: 28, stars: 3, power: '1.32万', mark: 'up' }),
    heroCard('honglong', { quality: 'purple', type: 1, level: 24, stars: 3, power: '9860' }),
    heroCard('amu', { quality: 'blue', type: 1, level: 22, stars: 3, power: '7420', mark: 'up' }),
    heroCard('xiaodouzi', { quality: 'blue', type: 2, level: 15, stars: 2, power: '4150' }),
    heroCard('yeya', { quality: 'red', type: 2, won: '竞技场赛季' }),
    heroCard('yindun', { quality: 'red', type: 1, won: '船团试炼' }),
    heroCard('pangda', { quality: 'orange', type: 1, won: '七日登录' }),
    heroCard('xiaojin', { quality: 'orange', type: 2, won: '酒馆招募' }),
  ];
  const ground = planks()
    .put(image('ui/jgg/sea-row.png', screen.width, 524).set({ tiled: true }), { top: 90 })
    .put(panel('gold-line', screen.width, 12), { top: 612 });
  return fullScreen({
    title: '船员',
    ground,
    tabs: [
      { icon: 'General', name: '船员' },
      { icon: 'Treasure', name: '珍宝', calls: true },
      { icon: 'GemBookStage', name: '宝石图鉴' },
      { icon: 'PirateReport', name: '悬赏令' },
    ],
  })
    .put(heading('上阵船员', '(5/6)'), { top: 100 })
    .put(grid(lineUp, 4), { top: 158 })
    .put(heading('未上阵船员'), { top: 632 })
    .put(grid(others, 4), { top: 690 });
};
