import type { Creature } from './creature/creature';
import { clay, disc, line, shape } from './figure/clay';
import { colours } from './figure/colours';
import { emojiShape } from './figure/Part';
import type { Look } from './person/person';

/** Monsters in clothes: `spine/monster/<name>.sk`. */
export const raiders = {
  // 骷髅水手
  kulou: {
    head: 'skull',
    hat: 'bandana red',
    coat: 'ribs red',
    sleeves: 'bones',
    legs: 'bones bone',
    weapon: 'cutlass grey',
    gait: 'swagger',
  },
  // 骷髅炮手
  kuloupao: {
    head: 'skull',
    hat: 'headband navy',
    coat: 'ribs navy',
    sleeves: 'bones',
    legs: 'bones bone',
    weapon: 'cannon red',
    gait: 'stomp',
  },
  // 黑帆水兵
  shuibing: {
    head: 'black-short',
    hat: 'peaked crimson',
    coat: 'sailor crimson',
    sleeves: 'short white',
    legs: 'shoes black',
    weapon: 'musket crimson',
    gait: 'march',
  },
  // 偷果猴
  houzi: {
    head: 'monkey',
    hat: 'headband yellow',
    coat: 'vest yellow',
    sleeves: 'bare yellow',
    legs: 'sandals brown',
    weapon: 'boomerang orange',
    build: 'small',
    gait: 'skip',
  },
  // 狼牙匪
  langfei: {
    head: 'wolf',
    coat: 'jacket brown',
    legs: 'boots black',
    weapon: 'axe red',
    build: 'broad',
    gait: 'stomp',
  },
  // 蛙矛手
  wamao: {
    head: 'frog',
    hat: 'straw green',
    coat: 'wrap olive',
    sleeves: 'bare olive',
    legs: 'sandals olive',
    weapon: 'harpoon green',
    build: 'small',
    gait: 'skip',
  },
  // 南瓜稻草人
  nangua: {
    head: 'pumpkin',
    hat: 'wizard black',
    coat: 'plain olive',
    sleeves: 'wide olive',
    legs: 'peg brown',
    weapon: 'staff orange',
    gait: 'limp',
  },
} satisfies Record<string, Look>;

/** Of a boar, drawn on the pig. */
export const tusk = clay(4, shape('M34 158Q14 150 20 116Q30 136 52 140Q50 154 34 158Z', colours.white));

/** Animals: `spine/monster/<name>.sk`. */
export const beasts = {
  // 红钳蟹
  xie: {
    emoji: '🦀',
    size: 112,
    gait: 'scuttle',
    limbs: {
      claw: { cut: 'M36 24H124V90H100L74 96L68 126H44L40 92Z', joint: [61, 124], overlap: 9, role: 'claw', twin: true },
      legs: { cut: 'M10 105H42L59 136L60 186L10 190Z', joint: [62, 158], overlap: 8, role: 'foot', twin: true },
      toes: { cut: 'M36 190L70 184L104 212V244H36Z', joint: [86, 204], overlap: 8, role: 'foot', twin: true },
    },
  },
  // 章鱼怪
  zhangyu: {
    emoji: '🐙',
    size: 112,
    gait: 'slide',
    strikes: 'magic',
    limbs: {
      side: {
        cut: 'M8 140H66L84 168L82 186L44 204L36 214H8Z',
        joint: [80, 178],
        overlap: 14,
        role: 'tentacle',
        twin: true,
      },
      front: {
        cut: 'M36 250V214L44 204L96 186L128 208V250Z',
        joint: [104, 200],
        overlap: 18,
        role: 'tentacle',
        twin: true,
        front: true,
      },
    },
  },
  // 灰鳍鲨
  sha: {
    emoji: '🦈',
    size: 136,
    gait: 'float',
    limbs: { tail: { cut: 'M60 140H112L140 172L178 180V250H60Z', joint: [178, 206], overlap: 24, role: 'tail' } },
  },
  // 毒尾蝎
  xiezi: {
    emoji: '🦂',
    size: 116,
    gait: 'scuttle',
    limbs: {
      claw: { cut: 'M12 157H84V180L106 196V246H12Z', joint: [84, 166], overlap: 11, role: 'claw', twin: true },
      sting: { cut: 'M50 8H170V44H112L104 52L96 74H50Z', joint: [128, 42], overlap: 12, role: 'sting' },
      legs: { cut: 'M34 70H88V156H34Z', joint: [90, 112], overlap: 8, role: 'foot', twin: true },
    },
  },
  // 石甲龟
  gui: {
    emoji: '🐢',
    size: 112,
    gait: 'walk',
    behind: shape('M56 196H206V216Q131 221 56 216Z', '#3f8f93'),
    limbs: {
      head: { cut: 'M8 150H46L44 216H8Z', joint: [46, 188], overlap: 12, role: 'head' },
      legFront: { cut: 'M34 216H108V246H34Z', joint: [72, 208], overlap: 10, role: 'leg' },
      legBack: { cut: 'M154 216H228V246H154Z', joint: [190, 208], overlap: 10, role: 'leg' },
      tail: { cut: 'M222 186H250V222H222Z', joint: [224, 208], overlap: 8, role: 'tail' },
    },
  },
  // 獠牙猪
  yezhu: {
    emoji: '🐖',
    size: 124,
    gait: 'walk',
    tint: '#9a5a3c',
    limbs: {
      leg1: { cut: 'M84 212H108V246H84Z', joint: [96, 208], overlap: 13, role: 'leg' },
      leg2: { cut: 'M116 200H146V246H116Z', joint: [128, 197], overlap: 12, role: 'leg' },
      leg3: { cut: 'M156 200H186V246H156Z', joint: [170, 197], overlap: 12, role: 'leg' },
      leg4: { cut: 'M200 212H228V246H200Z', joint: [213, 208], overlap: 13, role: 'leg' },
      tail: { cut: 'M226 70H250V118H226Z', joint: [230, 114], overlap: 8, role: 'tail' },
    },
    wears:
      tusk + clay(2, shape('M66 88L78 64L92 84L108 60L122 82L140 60L154 82L172 64L186 88Q124 98 66 88Z', '#4a2a24')),
  },
  // 火纹蛇
  she: {
    emoji: '🐍',
    size: 112,
    gait: 'slide',
    tint: '#ff8a3a', // a green one would be lost in the grass
    limbs: {
      head: { cut: 'M96 4H192V66H170L120 62L96 66Z', joint: [198, 42], overlap: 24, role: 'head', front: true },
      tail: { cut: 'M136 192H250V250H136Z', joint: [136, 218], overlap: 22, role: 'tail' },
    },
  },
  // 嘻嘻幽灵
  youling: {
    emoji: '👻',
    size: 112,
    gait: 'float',
    strikes: 'magic',
    limbs: { arm: { cut: 'M10 86H38V138H10Z', joint: [40, 112], overlap: 12, role: 'arm', twin: true } },
  },
  // 岩洞蝠
  fu: {
    emoji: '🦇',
    size: 112,
    gait: 'fly',
    feet: [140, 230],
    limbs: {
      wing: { cut: 'M134 8H252V172L192 190L168 128L138 112Z', joint: [168, 138], overlap: 16, role: 'wing' },
      wing2: { cut: 'M8 146L66 146L116 178L126 200L164 214L150 248H8Z', joint: [128, 186], overlap: 16, role: 'wing' },
    },
  },
  // 蓝伞水母
  shuimu: {
    emoji: '🪼',
    size: 108,
    gait: 'float',
    strikes: 'magic',
    limbs: {
      inner: { cut: 'M98 128H126V246H38V204H94L98 180Z', joint: [112, 136], overlap: 10, role: 'tentacle', twin: true },
      outer: {
        cut: 'M12 116H42L60 122L97 128V178L93 196H12Z',
        joint: [84, 134],
        overlap: 10,
        role: 'tentacle',
        twin: true,
      },
    },
  },
  // 铁壳龙虾
  longxia: {
    emoji: '🦞',
    size: 120,
    gait: 'scuttle',
    limbs: {
      claw: {
        cut: 'M12 8H76V104L92 112V140L74 140L44 106H12Z',
        joint: [88, 126],
        overlap: 10,
        role: 'claw',
        twin: true,
      },
      legs: { cut: 'M44 142H86L92 214H44Z', joint: [92, 172], overlap: 8, role: 'foot', twin: true },
    },
  },
  // 帽子蛛
  zhizhu: {
    emoji: '🕷️',
    size: 112,
    gait: 'scuttle',
    hue: 30,
    limbs: {
      upper: {
        cut: 'M10 10H92L102 60L104 104L84 124L10 134Z',
        joint: [98, 108],
        overlap: 12,
        role: 'foot',
        twin: true,
      },
      lower: {
        cut: 'M10 136L84 126L88 156L108 182L96 250H10Z',
        joint: [90, 148],
        overlap: 12,
        role: 'foot',
        twin: true,
      },
    },
  },
} satisfies Record<string, Creature>;

const crown = (size: number, x: number, y: number, angle = 0) => emojiShape('👑', size, x, y, angle);

/** Eyes, brows and teeth for whoever has no face to fear, seen from between the eyes. */
const anger = (x: number, y: number, scale = 1) => {
  const half =
    clay(2, disc(25, 0, 17, '#ffffff')) +
    disc(20, 4, 9, '#ffb92e') +
    disc(19, 4, 5, '#1d0c24') +
    line('M4 -8L44 -27', '#3d0d4f', 11);
  const teeth = '<path d="M-34 36L-25 50L-16 33L-7 48L0 32L7 48L16 33L25 50L34 36Z" fill="#fff"/>';
  return `<g transform="translate(${x} ${y}) scale(${scale})">${half}<g transform="scale(-1 1)">${half}</g>${shape('M-40 38Q0 22 40 38Q36 68 0 68Q-36 68 -40 38Z', '#3d0d2f')}${teeth}</g>`;
};

/** Bosses: `spine/boss/<name>.sk`. */
export const bosses = {
  // 巨钳蟹王
  xiewang: {
    ...beasts.xie,
    size: 250,
    gait: 'heavy',
    hue: -38,
    strikes: 'burst',
    wears: crown(84, 128, 74).then(picture => picture + anger(128, 136, 0.94)),
  },
  // 深海巨乌贼
  wuzei: {
    emoji: '🦑',
    size: 260,
    gait: 'float',
    hue: -50,
    strikes: 'magic',
    limbs: {
      arm: { cut: 'M16 40H66V122L78 146L92 156V176H16Z', joint: [92, 164], overlap: 13, role: 'arm', twin: true },
      lower: {
        cut: 'M14 177H92L118 190V206L127 212V248H14Z',
        joint: [114, 194],
        overlap: 15,
        role: 'tentacle',
        twin: true,
      },
    },
    wears:
      line('M92 158L166 206', '#2c2438', 5) +
      clay(4, shape('M132 168Q148 160 164 170Q164 194 148 198Q132 192 132 168Z', '#3a3149')),
  },
  // 狂猿王
  yuanwang: {
    emoji: '🦍',
    size: 250,
    gait: 'heavy',
    strikes: 'burst',
    limbs: {
      armNear: { cut: 'M44 146H97V172L116 200V248H44Z', joint: [74, 146], overlap: 25, role: 'leg', front: true },
      legNear: { cut: 'M192 160H246V248H184V200L192 182Z', joint: [214, 160], overlap: 27, role: 'leg' },
      head: {
        cut: 'M12 6L92 8L88 56L66 70L58 104H12Z',
        joint: [72, 62],
        overlap: 24,
        role: 'head',
        front: true,
        wears: crown(64, 66, 6, -8),
      },
    },
  },
  // 沧海龙
  canglong: {
    emoji: '🐉',
    size: 280,
    gait: 'slide',
    strikes: 'shot',
    hue: 20,
    limbs: {
      head: { cut: 'M20 4H152V130H112L96 108H20Z', joint: [98, 106], overlap: 20, role: 'head', front: true },
      tail: { cut: 'M144 204H184V248H144Z', joint: [186, 224], overlap: 15, role: 'tail' },
    },
  },
  // 吞船鲸
  tunchuan: {
    emoji: '🐋',
    size: 320,
    gait: 'float',
    strikes: 'magic',
    limbs: {
      tail: { cut: 'M132 2H252V100H210L190 78L176 84H132Z', joint: [212, 92], overlap: 20, role: 'tail' },
      fin: { cut: 'M128 186H182V244H128Z', joint: [156, 190], overlap: 22, role: 'foot', front: true },
    },
    wears: Promise.all([emojiShape('⛵', 104, 96, 48, -10), emojiShape('💦', 50, 36, 66, -24)]).then(
      ([ship, spray]) =>
        spray +
        ship +
        line('M104 92L142 102', '#123a78', 9) +
        clay(2, shape('M34 136Q84 118 128 140Q126 178 84 182Q40 176 34 136Z', '#7a1f3a')) +
        '<path d="M38 137L50 152L60 133L72 149L84 130L96 149L106 133L116 150L126 141Q84 120 38 137Z" fill="#fff"/>',
    ),
  },
  // 刺鲀大王
  citun: {
    emoji: '🐡',
    size: 270,
    gait: 'float',
    strikes: 'burst',
    hue: -14,
    limbs: { tail: { cut: 'M198 92H252V180H198Z', joint: [204, 134], overlap: 18, role: 'tail' } },
    wears: crown(88, 112, 34).then(picture => picture + anger(108, 116, 1.1)),
  },
  // 龙虾元帅
  longxiashuai: {
    ...beasts.longxia,
    size: 290,
    gait: 'heavy',
    hue: 215,
    strikes: 'burst',
    wears: crown(66, 128, 62).then(picture => picture + anger(128, 112, 0.78)),
  },
} satisfies Record<string, Creature>;

/** Bosses in clothes: `spine/boss/<name>.sk`. */
export const captains = {
  // 骷髅船长
  kulouwang: {
    head: 'skull',
    hat: 'tricorn crimson',
    coat: 'captain crimson',
    sleeves: 'cuffed',
    legs: 'boots black',
    back: 'cape black',
    weapon: 'cutlass gold',
    build: 'giant',
    gait: 'stomp',
  },
} satisfies Record<string, Look>;
