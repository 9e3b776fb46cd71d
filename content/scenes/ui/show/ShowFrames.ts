import { face, grid, lookCard, looksWidth, looksWindow, type Quality } from '../../kit';

const gap = Math.floor((looksWidth - 4 * 139) / 3);

/** A frame round his own face. */
const frame = (look: string, name: string, quality: Quality, more: Parameters<typeof lookCard>[3] = {}) =>
  lookCard(face('captain', look, 116, more.owned === false ? 'gray' : ''), name, quality, more);

/** Frames for his face: what he can open comes first, then what he has, then the rest. */
export default () =>
  looksWindow({
    preview: face('captain', 'frame-crown', 216).as('uiHead'),
    name: '王冠框',
    quality: 'red',
    time: '30天',
    gives: [
      ['attack', '攻击', '+300'],
      ['hp', '生命', '+3000'],
    ],
    list: grid(
      [
        frame('frame-crown', '王冠框', 'red', { chosen: true, calls: true }),
        frame('frame-wood', '船木框', 'green'),
        frame('frame-gold', '黄金框', 'blue', { worn: true }),
        frame('frame-shell', '海贝框', 'blue'),
        frame('frame-flower', '花岛框', 'purple', { owned: false }),
        frame('frame-anchor', '铁锚框', 'purple', { owned: false }),
        frame('frame-fire', '烈焰框', 'orange', { owned: false }),
        frame('frame-rainbow', '彩虹框', 'red', { owned: false }),
      ],
      4,
      gap,
    ),
    act: '激活',
    calls: true,
  });
