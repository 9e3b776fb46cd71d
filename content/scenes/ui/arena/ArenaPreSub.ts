import {
  barText,
  box,
  button,
  colour,
  iconButton,
  image,
  itemIcon,
  label,
  type Piece,
  page,
  picture,
  progress,
  text,
} from '../../kit';

export const fact = (name: string, value: Piece) =>
  picture('pill', 250, 46)
    .put(label(name, text.onWood, { size: 21, fill: colour.sand }), { left: 22, top: 9 })
    .put(value, { right: 24, top: 8 });

export const arenaSign = (icon: string, name: string, field: string): Piece => {
  const whole = iconButton('ui/main/sign.png', 92)
    .put(image(`ui/function/${icon}.png`, 62).set({ mouseEnabled: false }))
    .as(field);
  // The name takes taps as well.
  return whole.put(box(92, 30), { bottom: -28 }).put(label(name, text.onWood, { size: 21 }), { bottom: -26 });
};

/** The days before the finals: where the player stands, and the way to an opponent. */
export default () => {
  const whole = page({ mouseThrough: true });
  const light = box(560, 440, { clips: true, mouseEnabled: false }).add(
    image('ui/effect/rays.png', 560).set({ x: 0, y: -130 }),
  );
  whole.add(light.set({ centerX: 0, top: 152 }));
  whole.add(image('ui/arena/crest-gold.png', 292, 236).as('imgIcon').set({ centerX: 0, top: 158 }));
  const league = picture('band', 320, 60);
  league.exact = false;
  league.put(image('ui/arena/name-gold.png', 141, 42).as('imgName'), { top: 6 });
  whole.add(league.set({ centerX: 0, top: 378 }));
  const bar = progress(300, 'gold', 0.8, barText('1240/1500').as('lblPrg')).as('prg');
  whole.add(bar.set({ centerX: 0, top: 446 }));
  whole.add(arenaSign('Gift', '进度奖励', 'btnReward').set({ left: 36, top: 226 }));
  whole.add(arenaSign('Rank', '排行榜', 'btnRank').set({ right: 36, top: 226 }));
  const facts = box(520, 46)
    .put(fact('当前排名', label('第128名', text.count, { size: 24 }).as('lblRank')), { left: 0, top: 0 })
    .put(fact('赛季胜场:', label('26场', text.count, { size: 24 }).as('lblWin')), { right: 0, top: 0 });
  whole.add(facts.set({ centerX: 0, top: 490 }));

  const tries = picture('field', 300, 48)
    .put(itemIcon('token-arena', 42), { left: 14, top: 3 })
    .put(label('挑战次数:', text.name, { size: 21 }), { left: 62, top: 10 })
    .put(label('5/1', text.name, { size: 24 }).as('lblCount'), { left: 164, top: 8 })
    .put(iconButton('ui/gg/plus-green.png', 38).as('imgAdd'), { right: 3, top: 3 });
  whole.add(tries.set({ centerX: 0, bottom: 118 }));
  return whole.add(button('匹配对手', { size: 'large', width: 340 }).as('btnMatch').set({ centerX: 0, bottom: 22 }));
};
