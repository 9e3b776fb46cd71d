// Names that the game's code and tables ask for themselves, and which of our pictures each shows. A picture's other
// looks ("-on", "-fill") come along. A new name of this kind needs one line here.
import { arenaStages } from '../arenaStages';
import { qualities, quality } from '../theme/tokens';
import { at, box, type Drawing, type Drawings, even, horizontal, sign, stops, vertical, words } from './drawing';
import { attributeIds } from './icons/attributes';
import { outpost } from './pieces/battles';
import { card } from './pieces/frames';

/** For a run of numbered names: `series('ui/gg/star_0', 1, ['a', 'b'])` names "ui/gg/star_01" and "ui/gg/star_02". */
const series = <T>(start: string, first: number, values: readonly T[]): Record<string, T> =>
  Object.fromEntries(values.map((value, index) => [`${start}${first + index}`, value]));

/** Names for pictures that exist. */
export const others: Record<string, string> = {
  'ui/gg/an_04_01': 'ui/gg/button-blue-medium',
  'ui/gg/an_04_02': 'ui/gg/button-gold-medium',
  'ui/gg/dl_jdt': 'ui/gg/bar-gold',
  'ui/gg/dl_jdt_bar': 'ui/gg/bar-gold-fill',
  'ui/gg/gg_03_02': 'ui/gg/unlocked',
  'ui/gg/gg_03_03': 'ui/gg/lock',
  'ui/gg/gg_06': 'ui/gg/plus',
  'ui/gg/gg_07': 'ui/gg/arrow-left',
  'ui/gg/gg_45': 'ui/gg/arrow-down',
  'ui/gg/gg_23': 'ui/gg/tick',
  'ui/gg/gg_62': 'ui/gg/star',
  'ui/gg/gg_25_01': 'ui/gg/tag-new',
  'ui/gg/gg_25_1': 'ui/gg/tag',
  'ui/gg/gg_46_01': 'ui/gg/page-dot',
  'ui/gg/gg_46_02': 'ui/gg/page-dot-on',
  'ui/gg/jdt_03_01': 'ui/gg/bar-gold',
  'ui/gg/jdt_03_02': 'ui/gg/bar-green',
  'ui/gg/jdt_12_01': 'ui/gg/bar-green-small',
  'ui/gg/jdt_22_02': 'ui/gg/bar-blue-fill',
  'ui/gg/jdt_22_03': 'ui/gg/bar-red-fill',
  ...series(
    'ui/gg/jdt_09_0',
    0,
    ['green', 'blue', 'purple', 'gold', 'red', 'red'].map(name => `ui/gg/bar-${name}`),
  ),
  ...series(
    'ui/gg/jdt_10_0',
    3,
    ['blue', 'purple', 'gold', 'red'].map(name => `ui/gg/bar-${name}`),
  ),
  ...series('ui/gg/gg_20_0', 3, Array(4).fill('ui/gg/star')),
  ...Object.fromEntries(
    Object.entries(attributeIds).map(([id, name]) => [`ui/gg/gg_09_0${id}`, `ui/gg/attribute-${name}`]),
  ),

  ...series(
    'ui/itemBox/djk_0',
    1,
    qualities.map(name => `ui/itemBox/cell-${name}`),
  ),
  'ui/itemBox/djk_zhanwei': 'ui/itemBox/cell-empty',
  ...series(
    'ui/itemBox/txk_0',
    0,
    qualities.map(name => `ui/itemBox/rim-${name}`),
  ),
  ...series(
    'ui/itemBox/jsk_0',
    1,
    qualities.map(name => `ui/itemBox/hero-${name}`),
  ),
  ...series(
    'ui/itemBox/zjm_05_0',
    1,
    qualities.map(name => `ui/itemBox/rim-${name}`),
  ),

  'ui/jgg/jgg_10': 'ui/jgg/row-light',
  'ui/jgg/jgg_11': 'ui/jgg/row-dark',

  'ui/login/dl_03': 'ui/login/server',
  'ui/login/dl_04_01': 'ui/gg/busy',
  'ui/login/dl_04_02': 'ui/gg/online',
  'ui/login/dl_04_03': 'ui/gg/full',
  'ui/login/dl_04_04': 'ui/gg/offline',
  'ui/login/gg_47': 'ui/gg/tag-hot',

  'ui/main/insBoss': 'ui/main/boss',
  'ui/main/insMonster': 'ui/main/monster',
  'ui/main/cjbx_03_03_1': 'ui/ins/way-loot',
  'ui/main/cjbx_03_03_2': 'ui/ins/way-monster',
  'ui/main/zjm_20': 'ui/main/talk',
  'ui/map/dt_03_01': 'ui/main/boss',

  'single/worldBoss/sjboss_06_01': 'ui/gg/medal-1',
  'single/worldBoss/sjboss_06_02': 'ui/gg/medal-2',
  'single/worldBoss/sjboss_06_03': 'ui/gg/medal-3',
  'single/activity/lxcz_03_01': 'ui/jgg/card',
  'single/activity/lxcz_03_02': 'ui/jgg/card-on',
  'single/tower/pt_10': 'ui/jgg/row-own',
  'ui/rank/phb_01_01': 'ui/gg/medal-1',
  'ui/rank/phb_02_01': 'ui/gg/medal-2',
  'ui/rank/phb_03_01': 'ui/gg/medal-3',
  'ui/team/zd_11': 'ui/jgg/card-on',
  'ui/team/zd_11_01': 'ui/jgg/card',
  'ui/daily/rw_rc_05': 'ui/jgg/card',
  'ui/daily/rw_zc_05': 'ui/jgg/card',
  'ui/daily/rw_cj_05': 'ui/jgg/card',
  ...series(
    'ui/lottery/ck_03_0',
    3,
    ['blue', 'purple', 'orange', 'red'].map(name => `ui/lottery/shard-${name}`),
  ),
  ...series(
    'ui/lottery/ck_05_0',
    3,
    ['blue', 'purple', 'orange', 'red'].map(name => `ui/lottery/card-${name}`),
  ),
  'ui/sevenLogin/dlhl_04': 'ui/jgg/card',
  'ui/sevenLogin/dlhl_06': 'ui/jgg/card-on',
  'ui/guildChallenge/ctsl_06': 'ui/jgg/row-own',
  'ui/moduleActivity/sjhd_05': 'ui/jgg/well',
  ...series(
    'ui/moduleActivity/sjhd_06_0',
    1,
    qualities.map(name => `ui/itemBox/cell-${name}`),
  ),
};

/** A flat bar without round ends, to lie behind a number. */
const strip = (top: string, bottom: string): Drawing => ({
  width: 24,
  height: 24,
  body: box(0, 24, 24, 4, 'url(#face)'),
  defs: vertical('face', top, bottom),
  slice: even(6),
});

const row = (fill: string, rim: string): Drawing => ({
  width: 48,
  height: 48,
  body: box(0, 48, 48, 12, rim) + box(1.5, 48, 48, 10.5, fill),
  slice: even(16),
});

const disc = (size: number, colours: [string, string], rim: string, inner = ''): Drawing => {
  const middle = size / 2;
  return {
    width: size,
    height: size,
    body: `<circle cx="${middle}" cy="${middle}" r="${middle - 1}" fill="${rim}"/><circle cx="${middle}" cy="${middle}" r="${middle - 4}" fill="url(#face)"/>${inner}`,
    defs: vertical('face', ...colours),
  };
};

/** Words as a picture, thick and outlined. */
export const headline = (text: string, size: number, colours: string[], rim: string): Drawing => {
  const [width, height] = [
    Math.ceil([...text].length * size * (/^[\w]+$/.test(text) ? 0.62 : 1) + size * 0.4),
    Math.ceil(size * 1.3),
  ];
  const word = (more: string) => at(width / 2, size, words(text, size, more));
  return {
    width,
    height,
    body:
      word(`fill="${rim}" stroke="${rim}" stroke-width="${size * 0.24}" stroke-linejoin="round"`) +
      word('fill="url(#ink)"'),
    defs: `<linearGradient id="ink" gradientUnits="userSpaceOnUse" x1="0" y1="${-size * 0.85}" x2="0" y2="${size * 0.08}">${stops(colours)}</linearGradient>`,
  };
};

const golden = ['#fff8c8', '#ffd23f', '#f5961a'];
/** Gold, silver, bronze: edge, lip, and from top to foot. */
const places: [rim: string, lip: string, top: string, bottom: string][] = [
  ['#ffe27a', '#a8620e', '#fff6c4', '#ffe08a'],
  ['#cfdbe8', '#5c7088', '#ffffff', '#dde7f0'],
  ['#eab07a', '#8a4f1f', '#fff0e0', '#f7d3ae'],
];

const camps = { own: '#4a9bff', neutral: '#ff9a26', other: '#e0402a' };
const campFlag = (colour: string): Drawing => ({
  width: 48,
  height: 56,
  body: `<path d="M10 4V54" stroke="#6a3a18" stroke-width="5" stroke-linecap="round"/><path d="M12 6Q24 0 42 8L36 20L42 32Q24 26 12 32Z" fill="${colour}" stroke="#fff" stroke-width="2.5"/>`,
});
const marker = (colour: string): Drawing => ({
  width: 20,
  height: 20,
  body: `<circle cx="10" cy="10" r="9" fill="#fff"/><circle cx="10" cy="10" r="6.500" fill="${colour}"/>`,
});

const ranks = ['C', 'B', 'A', 'S', 'SS', 'SSS'];
const letter = (open: boolean, gift: boolean): Drawing => ({
  width: 84,
  height: 84,
  body: sign(open ? '📨' : '✉️', 4, 4, 76) + (gift ? sign('🎁', 46, 44, 38) : ''),
});

/** Names with a picture of their own. */
export const own: Drawings = {
  /** Shown for whatever has no picture. */
  'icon/function/test': disc(72, ['#c5cbd8', '#8b95a5'], '#5d6878', at(36, 50, words('?', 40, 'fill="#fff"'))),

  'ui/gg/dl_jdt_gx': {
    width: 24,
    height: 30,
    body: '<ellipse cx="12" cy="15" rx="11" ry="14" fill="#fffbe0" fill-opacity=".7"/>',
  },
  'ui/gg/gg_43': {
    width: 42,
    height: 26,
    body: `${box(1, 42, 26, 9, '#7a1313')}${box(2.5, 42, 26, 7.5, '#f65f49')}${at(21, 19, words('新', 17, 'fill="#fff"'))}`,
  },
  'ui/gg/zy_03': { width: 34, height: 34, body: sign('🧩', 1, 1, 32) },
  ...series(
    'ui/gg/gg_05_0',
    0,
    ['🏴‍☠️', '💪', '🏹', '🔮', '🛡️', '❤️', '🌟'].map((name, index) =>
      disc(40, ['#fff5d8', '#e5b873'], Object.values(quality)[index].dark, sign(name, 9, 9, 22)),
    ),
  ),

  'ui/jgg/jgg_01': strip('#2a1508', '#54301a'),
  'ui/jgg/jgg_01_01': strip('#7be03c', '#3f9e1f'),
  'ui/jgg/jgg_01_03': strip('#ff8a6a', '#d2302f'),
  'ui/jgg/jgg_71': row('#4b96dc', '#2a5f9c'),
  'ui/jgg/jgg_72': row('#d9695a', '#9c3328'),
  ...series(
    'ui/jgg/jgg_14_0',
    0,
    Object.values(quality).map(({ light, middle }) => row(light, middle)),
  ),
  'ui/jgg/jgg_31': card(...places[0]),
  'ui/jgg/jgg_32': card(...places[1]),
  'ui/jgg/jgg_33': card(...places[2]),
  ...series(
    'ui/jgg/jgg_46_0',
    1,
    Object.values(quality).map(({ middle, dark }) => row(middle, dark)),
  ),
  ...series(
    'ui/tower/pt_08_0',
    1,
    places.map(place => card(...place)),
  ),
  ...Object.fromEntries(places.map(([rim, , , face], index) => [`ui/tower/pt_08_0${index + 1}_01`, row(face, rim)])),

  'ui/main/dszz_04': disc(40, ['#a5e8ff', camps.own], '#0f4178'),
  'ui/main/dszz_05': disc(40, ['#ffb199', camps.other], '#7a1313'),
  'ui/main/dszz_04_01': { width: 40, height: 40, body: sign('⚓', 4, 4, 32) },
  'ui/main/dszz_05_01': { width: 40, height: 40, body: sign('🏴‍☠️', 4, 4, 32) },
  'ui/main/dszz_18': headline('胜利', 48, golden, '#6b2c02'),
  'ui/main/dszz_19': headline('平局', 48, ['#f2fcff', '#8fdcff', '#3fa8f2'], '#0c3a68'),
  'ui/main/dszz_20': headline('失败', 48, ['#ffffff', '#cfd6e0', '#8b95a5'], '#2c333d'),
  'ui/main/dszz_21': marker('#5fd13a'),
  'ui/main/dszz_22': marker(camps.own),
  'ui/main/dszz_23': marker(camps.other),
  'ui/main/dszz_24': campFlag(camps.own),
  'ui/main/dszz_25': campFlag(camps.neutral),
  'ui/main/dszz_26': campFlag(camps.other),
  'ui/map/dt_03_02': { width: 44, height: 44, body: sign('🌀', 2, 2, 40) },

  'ui/friend/hy_tb_sqhy': { width: 56, height: 56, body: sign('🤝', 2, 2, 52) },
  'ui/friend/hy_tb_ysq': { width: 56, height: 56, body: sign('⏳', 2, 2, 52) },
  'ui/email/yj_02_01': letter(false, false),
  'ui/email/yj_02_02': letter(false, true),
  'ui/email/yj_03_01': letter(true, false),
  'ui/email/yj_03_02': letter(true, true),
  'ui/playerLevel/star': { width: 260, height: 260, body: sign('⭐', 4, 4, 252) },
  'ui/daily/rw_rc_05': card('#dcae6b', '#b47f3f', '#fffaea', '#fdeec9'),
  'ui/daily/rw_zc_05': card('#7fb8e0', '#3f78a8', '#f4fbff', '#d5ecfa'),
  'ui/daily/rw_cj_05': card('#b99be0', '#7450a8', '#fbf6ff', '#e9dafa'),
  'ui/chat/lt_bq_01': { width: 56, height: 56, body: sign('😀', 2, 2, 52) },
  ...Object.fromEntries(
    Object.entries({
      power: '战力榜',
      level: '等级榜',
      tower: '高塔榜',
      arena: '竞技榜',
      seas: '七海战力榜',
      skies: '七海高塔榜',
    }).map(([name, title]) => [`ui/rank/title-${name}`, headline(title, 46, golden, '#6b2c02')]),
  ),
  'ui/arena/dnjjc_04': headline('预赛', 30, golden, '#6b2c02'),
  ...Object.fromEntries(
    arenaStages.map(([crest, name]) => [
      `ui/arena/name-${crest}`,
      headline(name, 32, ['#ffffff', '#fff3d0'], '#5c0a10'),
    ]),
  ),
  'ui/arena/dnjjc_05': headline('决赛', 30, golden, '#6b2c02'),
  'ui/signln/lxcz_04_01': headline('1天', 28, golden, '#7a1313'),
  'ui/signln/lxcz_04_02': headline('3天', 28, golden, '#7a1313'),
  'ui/signln/lxcz_04_03': headline('5天', 28, golden, '#7a1313'),
  ...series(
    'ui/general/js_05_0',
    0,
    ranks.map((rank, index) => {
      const { light, middle, dark } = quality[qualities[index + 1]];
      return headline(rank, 44, [light, middle], dark);
    }),
  ),
  ...series(
    'ui/guild/dct_02_0',
    1,
    ['👑', '⚓', '🧭', '🎖️', '⛵'].map(name => disc(48, ['#fff5d8', '#e5b873'], '#7a3d06', sign(name, 10, 10, 28))),
  ),
  ...series('ui/guild/dct_05_0', 1, [
    card('#7fb85a', '#4d8030', '#f7ffe9', '#dcf3c0'),
    card('#b99be0', '#7450a8', '#fbf6ff', '#e9dafa'),
    card('#eab04a', '#a8620e', '#fffbe0', '#ffe9a0'),
  ]),
  ...series(
    'ui/equipWorkshop/dzgf_07_0',
    0,
    Object.values(quality).map(({ light, middle, dark }) => disc(32, [light, middle], dark)),
  ),
  ...series(
    'ui/shop/cztb_0',
    1,
    Array.from(
      { length: 6 },
      (_, index): Drawing => ({
        width: 128,
        height: 104,
        body: Array.from({ length: 2 * index + 1 }, (_, gem) => {
          const size = 46 + (gem % 3) * 4;
          return sign(
            '💎',
            64 - size / 2 + ((gem * 29) % 70) * (gem % 2 ? -1 : 1) * 0.62,
            52 - (index > 1 ? (gem % 3) * 18 : 0),
            size,
          );
        })
          .reverse()
          .join(''),
      }),
    ),
  ),
  ...series(
    'icon/fb/sl_yqtb_0',
    1,
    ['🏆', '⚔️', '🐉'].map(
      (name): Drawing => ({
        width: 120,
        height: 96,
        body: box(1, 120, 96, 18, '#7a3d06') + box(3.5, 120, 96, 16, '#fdeec9') + sign(name, 26, 14, 68),
      }),
    ),
  ),
  // Headed cards of rewards, of camps and of grades: red, gold, purple, blue.
  ...series('single/worldBoss/sjboss_07_0', 1, [
    headed('#f4584f', '#b51f2c'),
    headed('#ffc935', '#d0780f'),
    headed('#b06cf2', '#6127ad'),
    headed('#5cc0f5', '#1d6ec0'),
  ]),
  ...series('single/selectShop/zxlb_diban', 1, [
    headed('#f4584f', '#b51f2c'),
    headed('#ffc935', '#d0780f'),
    headed('#5cc0f5', '#1d6ec0'),
  ]),
  'single/shop/mzlb_02': headed('#5cc0f5', '#1d6ec0'),
  'single/shop/mylb_02': headed('#b06cf2', '#6127ad'),
  'single/shop/zslb_02': headed('#f4584f', '#b51f2c'),
  'single/shop/mzlb_01': headline('每周礼包', 52, golden, '#0f4178'),
  'single/shop/mylb_01': headline('每月礼包', 52, golden, '#42197a'),
  'single/shop/zslb_01': headline('终身礼包', 52, golden, '#7a1313'),
  'single/rare/cj_01': headline('宠物孵化', 52, golden, '#0f4178'),
  'single/rare/cj_02': headline('寻访坐骑', 52, golden, '#7a1313'),
  ...series(
    'single/equip/zb_16_0',
    0,
    Object.values(quality)
      .slice(0, 6)
      .map(({ light, middle, dark }) => disc(64, [light, middle], dark)),
  ),
  // Camps: of the own side and of the other.
  'single/varazizazu/dszz_0000': outpost(['#ffe07a', camps.neutral, '#d0660f'], '🏝️'),
  'single/varazizazu/dszz_0001': outpost(['#a5d8ff', camps.own, '#1f62c4'], '⚓'),
  'single/varazizazu/dszz_0002': outpost(['#ff9a82', camps.other, '#a81f1a'], '☠️'),
  'single/varazizazu/dszz_03': versus(camps.own, camps.other),
  'single/varazizazu/dszz_03_01': versus(camps.other, camps.own),
  'single/varazizazu/dszz_08': banner(camps.own),
  'single/varazizazu/dszz_09': banner(camps.other),
  'single/varazizazu/dszz_13': headed('#5cc0f5', '#1d6ec0'),
  'single/varazizazu/dszz_14': headed('#f4584f', '#b51f2c'),
  'single/varazizazu/dszz_15': row('#5a9fdc', '#2a62a8'),
  'single/varazizazu/dszz_16': row('#dd7a68', '#a33a30'),
  'single/varazizazu/title': headline('群岛争霸', 58, golden, '#0f4178'),
  'single/varazizazu/szg_01': headline('火山争夺', 58, golden, '#7a1313'),
  'single/varazizazu/dszz_27': banner(camps.own),
  'single/varazizazu/dszz_28': banner(camps.other),
  ...faces(),
};

/** A card whose head has a colour of its own, for a title on it. */
function headed(light: string, dark: string): Drawing {
  const paper = card(dark, dark, '#fffaea', '#fdeec9');
  return {
    ...paper,
    height: 120,
    body: `<rect x="1" y="4" width="94" height="115" rx="20" fill="${dark}"/><rect x="4" y="4" width="88" height="108" rx="17" fill="url(#card)"/>
      <path d="M4 21a17 17 0 0 1 17 -17h54a17 17 0 0 1 17 17V46H4Z" fill="url(#head)"/><rect x="4" y="45" width="88" height="3" fill="${dark}"/><path d="M8 20a13 13 0 0 1 13 -12h54a13 13 0 0 1 13 12Q48 30 8 20Z" fill="#fff" fill-opacity=".3"/>`,
    defs: paper.defs + vertical('head', light, dark),
    slice: [28, 52, 28, 28],
  };
}

/** Two sides, one against the other. */
function versus(left: string, right: string): Drawing {
  return {
    width: 640,
    height: 120,
    body: `<path d="M20 4H350L300 116H20Q4 116 4 100V20Q4 4 20 4Z" fill="${left}"/><path d="M350 4H620Q636 4 636 20V100Q636 116 620 116H300Z" fill="${right}"/><path d="M350 4L300 116" stroke="#fff" stroke-width="7"/>
      <path d="M20 10H620" stroke="#fff" stroke-opacity=".4" stroke-width="5" stroke-linecap="round"/>`,
  };
}

/** Behind a message that flies in during a fight. */
function banner(colour: string): Drawing {
  return {
    width: 420,
    height: 92,
    body: '<rect width="420" height="92" fill="url(#fade)"/><rect width="420" height="3" fill="url(#edge)"/><rect y="89" width="420" height="3" fill="url(#edge)"/>',
    defs:
      horizontal('fade', `${colour}/0`, `${colour}/.9`, `${colour}/.9`, `${colour}/0`) +
      horizontal('edge', '#ffffff/0', '#ffffff/.9', '#ffffff/0'),
    slice: [150, 10, 150, 10],
  };
}

/** Faces for the chat: `ui/chatFace/<name>`. */
function faces(): Drawings {
  const signs = {
    smile: '😀',
    laugh: '😂',
    wink: '😉',
    love: '😍',
    cool: '😎',
    kiss: '😘',
    tongue: '😜',
    think: '🤔',
    shy: '😊',
    cry: '😭',
    angry: '😡',
    fear: '😱',
    sleep: '😴',
    sweat: '😅',
    party: '🥳',
    salute: '🫡',
    thumb: '👍',
    clap: '👏',
    strong: '💪',
    heart: '❤️',
    broken: '💔',
    rose: '🌹',
    fire: '🔥',
    skull: '☠️',
    parrot: '🦜',
    ship: '⛵',
    mug: '🍻',
    gold: '🪙',
  };
  return Object.fromEntries(
    Object.entries(signs).map(([name, each]) => [
      `ui/chatFace/${name}`,
      { width: 90, height: 75, body: sign(each, 9, 1, 72) },
    ]),
  );
}
