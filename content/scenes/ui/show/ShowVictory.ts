import {
  board,
  button,
  cell,
  column,
  figure,
  gap,
  grid,
  heroHead,
  label,
  page,
  panel,
  picture,
  progress,
  ribbon,
  row,
  screen,
  space,
  spread,
  text,
} from '../../kit';
import { goods } from './ShowBag';

const crew = [
  { name: 'captain', quality: 'orange', level: 36 },
  { name: 'rosa', quality: 'purple', level: 34 },
  { name: 'boatswain', quality: 'purple', level: 33 },
  { name: 'goldie', quality: 'blue', level: 30 },
] as const;

/** Rewards that burst in one after another, and what the crew has learnt. */
export default () => {
  const whole = page();
  whole.put(figure('spine/scene/rays.sk', screen.width, 330).as('rays'), { top: 0 });
  whole.put(figure('spine/scene/confetti.sk', screen.width, 0), { top: 0 });

  const rewards = grid(
    goods.slice(0, 8).map((each, index) => cell({ ...each, size: 120 }).as(`reward${index}`)),
    4,
    18,
  );
  const team = crew.map(({ name, ...look }) =>
    column([heroHead(name, { ...look, size: 100 }), progress(124, 'blue', look.level / 50)], space.small),
  );
  const content = column([
    label('战利品', text.heading),
    rewards,
    gap(1, 6),
    panel('line', 560, 4),
    label('伙伴经验', text.heading),
    spread(team, rewards.width),
  ]);
  const window = board(680, content.height + 170);
  window.put(panel('parchment', 622, window.height - 60)).put(content, { bottom: 52 });
  whole.put(window, { top: 372 });
  whole.put(ribbon('大获全胜', 710), { top: 290 });
  whole.put(row([star(130, -14), star(180, 0), star(130, 14)], 4), { top: 116 });
  const buttons = [
    button('再战一次', { colour: 'blue', size: 'large', width: 280 }),
    button('确定', { size: 'large', width: 280 }),
  ];
  return whole.put(row(buttons, space.huge), { bottom: 70 });
};

const star = (size: number, angle: number) => picture('star', size).set({ angle });
