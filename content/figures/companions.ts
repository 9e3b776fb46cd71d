// Pets and mounts.
import type { Creature } from './creature/creature';
import type { Mount } from './creature/mount';
import { clay, disc, line, shape } from './figure/clay';
import { colours } from './figure/colours';
import { emojiShape } from './figure/Part';
import { beasts, tusk } from './monsters';

const legs = (places: [x: number, width: number][], top: number): Creature['limbs'] =>
  Object.fromEntries(
    places.map(([x, width], index) => [
      `leg${index + 1}`,
      { cut: `M${x - width / 2} ${top}h${width}V250h${-width}Z`, joint: [x, top - 4], overlap: width / 2, role: 'leg' },
    ]),
  );

/** `spine/pet/<name>.sk` */
export const pets = {
  // 彩羽鹦鹉
  yingwu: {
    emoji: '🦜',
    size: 74,
    gait: 'fly',
    behind: '<ellipse cx="118" cy="138" rx="34" ry="62" fill="#e0246f" transform="rotate(-12 118 138)"/>',
    limbs: {
      wing: {
        cut: 'M82 112L98 78L122 70L150 100L166 202L158 208L112 186L88 150Z',
        joint: [112, 92],
        overlap: 10,
        role: 'wing',
        front: true,
      },
      tail: { cut: 'M164 150H230V206H164Z', joint: [160, 182], overlap: 20, role: 'tail' },
    },
  },
  // 小企鹅
  qie: {
    emoji: '🐧',
    size: 76,
    gait: 'walk',
    limbs: {
      wing: { cut: 'M24 110L66 104L64 150L60 196H24Z', joint: [68, 118], overlap: 13, role: 'wing', twin: true },
    },
    wears: clay(
      4,
      shape('M70 104Q128 132 186 104L188 122Q128 152 68 122Z', colours.red) +
        shape('M78 126L96 134L90 176L70 170Z', colours.red),
    ),
  },
  // 橘子猫
  mao: {
    emoji: '🐈',
    size: 80,
    gait: 'walk',
    limbs: {
      ...legs(
        [
          [91, 24],
          [121, 36],
          [161, 32],
          [200, 46],
        ],
        194,
      ),
      tail: { cut: 'M158 16H248V118H210L200 92L158 60Z', joint: [218, 114], overlap: 16, role: 'tail' },
    },
  },
  // 瞌睡咕咕
  maotouying: {
    emoji: '🦉',
    size: 72,
    gait: 'hop',
    limbs: {},
    wears: emojiShape('🎩', 96, 128, -14, -6),
  },
  // 鼓鼓河豚
  hetun: {
    emoji: '🐡',
    size: 76,
    gait: 'float',
    limbs: { tail: { cut: 'M200 90H252V180H200Z', joint: [202, 134], overlap: 14, role: 'tail' } },
  },
  // 小水獭
  shuita: { emoji: '🦦', size: 78, gait: 'slide', limbs: {} },
  // 海豚宝宝
  haitun: {
    emoji: '🐬',
    size: 80,
    gait: 'float',
    limbs: { tail: { cut: 'M60 116H100L112 150L118 182L112 250H60Z', joint: [118, 192], overlap: 20, role: 'tail' } },
  },
  // 小幽灵
  xiaoling: { ...beasts.youling, size: 66, hue: 0, wears: emojiShape('🎀', 78, 178, 30, 18) },
} satisfies Record<string, Creature>;

/** `spine/mount/<name>.sk` */
export const mounts = {
  // 驮岛龟
  daogui: {
    ...beasts.gui,
    size: 210,
    gait: 'heavy',
    seat: [134, 118],
    cloth: 'orange',
    wears: emojiShape('🌴', 56, 196, 104, 14),
  },
  // 烈焰虎
  liehu: {
    emoji: '🐅',
    size: 214,
    gait: 'walk',
    seat: [146, 130],
    cloth: 'blue',
    limbs: {
      ...legs(
        [
          [72, 34],
          [106, 34],
          [143, 36],
          [183, 44],
        ],
        196,
      ),
      tail: { cut: 'M207 118H228V188H246V222H204V132Z', joint: [210, 128], overlap: 13, role: 'tail' },
    },
  },
  // 铁蹄野猪
  tiezhu: { ...beasts.yezhu, size: 196, seat: [136, 104], cloth: 'crimson', tint: '#7d6a78', wears: tusk },
  // 渡渡鸟
  dudu: {
    emoji: '🦤',
    size: 210,
    gait: 'walk',
    seat: [146, 120],
    cloth: 'teal',
    limbs: {
      ...legs(
        [
          [114, 42],
          [159, 52],
        ],
        206,
      ),
      tail: { cut: 'M190 84H250V170H214L212 130L190 112Z', joint: [206, 124], overlap: 14, role: 'tail' },
    },
  },
  // 冰原海豹
  haibao: {
    emoji: '🦭',
    size: 206,
    gait: 'slide',
    seat: [168, 168],
    cloth: 'sky',
    limbs: { tail: { cut: 'M172 76H252V128H172Z', joint: [214, 134], overlap: 22, role: 'tail' } },
  },
  // 小霸龙
  balong: {
    emoji: '🦖',
    size: 232,
    gait: 'heavy',
    seat: [142, 120],
    cloth: 'purple',
    limbs: {
      ...legs(
        [
          [100, 44],
          [150, 44],
        ],
        196,
      ),
      tail: { cut: 'M176 60H250V196H176Z', joint: [176, 160], overlap: 24, role: 'tail' },
    },
  },
  // 犀角将军
  xijiao: {
    emoji: '🦏',
    size: 216,
    gait: 'heavy',
    seat: [150, 104],
    cloth: 'gold',
    hue: 0,
    tint: '#8fa2c8',
    light: 1.3,
    limbs: legs(
      [
        [119, 34],
        [177, 36],
        [223, 36],
      ],
      200,
    ),
    wears: line('M52 100Q70 116 66 150', colours.gold, 5) + clay(2, disc(67, 152, 7, colours.gold)),
  },
} satisfies Record<string, Mount>;
