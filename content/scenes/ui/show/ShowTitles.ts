import { box, face, grid, lookCard, looksWidth, looksWindow, type Quality, titlePlate } from '../../kit';

const gap = 12;
const width = Math.floor((looksWidth - gap) / 2);

const title = (look: string, quality: Quality, more: Parameters<typeof lookCard>[3] = {}) =>
  lookCard(titlePlate(look, 58), '', quality, { width, height: 92, ...more });

/** Titles, as they stand beside his name. */
export default () => {
  const preview = box(226, 250)
    .put(face('captain', 'frame-gold', 168), { top: 6 })
    .put(titlePlate('captain', 57), { top: 184 });
  return looksWindow({
    preview,
    name: '传奇船长',
    quality: 'orange',
    time: '6天 23:10:05',
    gives: [
      ['attack', '攻击', '+200'],
      ['hp', '生命', '+2000'],
    ],
    list: grid(
      [
        title('captain', 'orange', { chosen: true }),
        title('helmsman', 'blue', { worn: true }),
        title('sailor', 'green'),
        title('fisher', 'green'),
        title('hunter', 'blue'),
        title('monster', 'purple', { owned: false }),
        title('climber', 'purple', { owned: false }),
        title('king', 'red', { owned: false }),
      ],
      2,
      gap,
    ),
    act: '穿戴',
  });
};
