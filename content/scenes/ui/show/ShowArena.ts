import {
  barText,
  box,
  button,
  colour,
  figure,
  fullScreen,
  iconButton,
  image,
  itemIcon,
  label,
  type Piece,
  panel,
  picture,
  powerPill,
  progress,
  purse,
  row,
  sign,
  text,
} from '../../kit';

/** Who fights, on the sand; the strongest stands in front. */
function lineUp(): Piece {
  const whole = box(720, 300);
  const stand = (name: string, middle: number, foot: number, scale: number) => {
    whole.put(image('ui/effect/shadow.png', 120 * scale, 40 * scale), {
      left: middle - 60 * scale,
      top: foot - 22 * scale,
    });
    whole.put(figure(`spine/hero/${name}.sk`, 200, 240, scale), { left: middle - 100, top: foot - 240 });
  };
  stand('xiaojin', 108, 250, 1.05);
  stand('tiemao', 612, 250, 1.05);
  stand('luosha', 232, 272, 1.12);
  stand('xingzhi', 490, 272, 1.12);
  stand('beilu', 360, 292, 1.3);
  return whole;
}

const fact = (name: string, value: string) =>
  picture('pill', 250, 46)
    .put(label(name, text.onWood, { size: 21, fill: colour.sand }), { left: 22, top: 9 })
    .put(label(value, text.count, { size: 24 }), { right: 24, top: 8 });

/** The days before the finals: where the player stands, with whom he fights, and the way to an opponent. */
export default () => {
  const whole = fullScreen({
    title: '竞技场',
    ground: image('single/bg/arena.jpg', 720, 1280),
    purses: [purse('gold', '36.4万')],
    tabs: [
      { icon: 'Arena1', name: '预赛', calls: true },
      { icon: 'Arena2', name: '决赛' },
      { icon: 'ArenaShop', name: '竞技商城' },
    ],
  });
  whole.put(iconButton('ui/gg/help.png', 48).as('imgTips'), { left: 220, top: 16 });

  const season = panel('toast', 700, 48);
  season.put(label('赛季时间: 12月20日 10点 - 12月26日 22点', text.onWood, { size: 21, strokeWidth: 4 }), { top: 10 });
  whole.put(season, { top: 102 });

  const light = box(560, 500, { clips: true }).put(image('ui/effect/rays.png', 560), { left: 0, top: -72 });
  whole.put(light, { top: 92 });
  whole.put(image('ui/arena/crest-gold.png', 322, 260), { top: 158 });
  const league = picture('band', 320, 60).put(
    label('黄金舵手', text.title, { size: 32, stroke: '#5c0a10', strokeWidth: 6 }),
    { top: 7 },
  );
  whole.put(league, { top: 402 });
  whole.put(progress(300, 'gold', 0.8, barText('1240/1500')), { top: 470 });
  whole.put(sign('Gift', '进度奖励', { calls: true, size: 92 }), { left: 36, top: 236 });
  whole.put(sign('Rank', '排行榜', { size: 92 }), { right: 36, top: 236 });

  whole.put(row([fact('当前排名', '第128名'), fact('赛季胜场:', '26场')], 20), { top: 524 });

  whole.put(lineUp(), { left: 0, top: 602 });
  whole.put(powerPill('12.8万', 210), { left: 160, top: 916 });
  whole.put(button('调整阵容', { size: 'small', colour: 'blue', width: 172 }), { left: 398, top: 920 });

  const tries = picture('pill', 300, 46);
  tries.put(itemIcon('ticket-red', 42), { left: 14, top: 2 });
  tries.put(label('挑战次数:', text.onWood, { size: 21 }), { left: 62, top: 9 });
  tries.put(label('5/1', text.count, { size: 24, fill: colour.goodOnDark }), { left: 164, top: 8 });
  tries.put(picture('plus-green', 38), { right: 3, top: 3 });
  whole.put(tries, { top: 994 });
  return whole.put(button('匹配对手', { size: 'large', width: 340, calls: true }), { top: 1054 });
};
