// The monsters by the names of their figures: who they are, how they fight, and at which levels they are met.

export interface Monster {
  name: string;
  /** Levels of its kinds: `monster('xie/10')` is the one of level 10. */
  levels: readonly number[];
  /** Of the figure, in pixels, where it is another one than most animals' (or most bosses'). */
  height?: number;
  /** Life and strength beside those of a usual monster. */
  hp?: number;
  attack?: number;
  /** Strength of the one of its lowest level, beside that: whoever meets it too early shall lose, and win later. */
  first?: number;
  /** And its life: the first great victory shall not drag on. */
  firstHp?: number;
  /** Chance that a blow passes through or beside it. */
  dodge?: number;
  /** Stands where it is. */
  still?: true;
  /** Of the book of monsters. */
  about: string;
}

export const bestiary: Readonly<Record<string, Monster>> = {
  xie: {
    name: '红钳蟹',
    levels: [1, 3, 5, 10, 20],
    about: '横着走，是因为没人敢挡它的路。',
  },
  houzi: {
    name: '偷果猴',
    height: 165,
    levels: [2, 5, 6, 12, 14, 22],
    hp: 0.8,
    attack: 1.1,
    about: '扔出去的回旋镖会回来，扔出去的香蕉皮不会。',
  },
  gui: { name: '石甲龟', levels: [3, 7, 8, 16, 28], hp: 1.8, attack: 0.6, about: '三百岁了，还没学会转弯。' },
  she: { name: '火纹蛇', levels: [4, 9, 11, 18, 30], attack: 1.2, about: '它只是想晒太阳，是你踩到了它。' },
  wamao: {
    name: '蛙矛手',
    height: 165,
    levels: [5, 11, 13, 21, 32],
    about: '池塘边的哨兵，站岗时会打瞌睡。',
  },
  yezhu: { name: '獠牙猪', levels: [6, 13, 15, 24, 35], hp: 1.4, about: '冲起来停不下，记得躲到树后面。' },
  zhangyu: {
    name: '章鱼怪',
    levels: [8, 12, 18, 25, 38],
    about: '八只手，八个口袋，全是偷来的东西。',
  },
  langfei: {
    name: '狼牙匪',
    height: 172,
    levels: [10, 18, 19, 20, 30, 42],
    hp: 1.1,
    attack: 1.2,
    about: '白天抢劫，夜里对着月亮唱歌。',
  },
  nangua: {
    name: '南瓜稻草人',
    height: 194,
    levels: [12, 24, 32, 45],
    still: true,
    about: '丰收节过后，没人记得把它收回去。',
  },
  fu: {
    name: '岩洞蝠',
    levels: [14, 22, 24, 34, 48],
    hp: 0.7,
    attack: 1,
    dodge: 0.1,
    about: '倒着睡觉的家伙，看你才是倒着的。',
  },
  xiezi: { name: '毒尾蝎', levels: [16, 25, 26, 38, 52], attack: 1.15, about: '沙子底下的第二个太阳。' },
  shuimu: { name: '蓝伞水母', levels: [18, 28, 40, 55], hp: 0.9, about: '好看，但请别摸。' },
  sha: { name: '灰鳍鲨', height: 114, levels: [20, 32, 44, 60], hp: 1.3, attack: 1.3, about: '上了岸也改不了性子。' },
  zhizhu: { name: '帽子蛛', levels: [22, 25, 35, 48, 64], hp: 0.75, attack: 0.9, about: '网上挂着三顶水手帽。' },
  shuibing: {
    name: '黑帆水兵',
    height: 194,
    levels: [21, 24, 38, 52, 68],
    about: '黑帆舰队的新兵，军饷总是拖欠。',
  },
  longxia: {
    name: '铁壳龙虾',
    levels: [24, 26, 42, 56, 72],
    hp: 1.2,
    attack: 0.9,
    about: '连果果都找不到这么大的锅。',
  },
  kulou: { name: '骷髅水手', height: 194, levels: [21, 28, 45, 60, 80], about: '船沉了，班还得上。' },
  youling: { name: '嘻嘻幽灵', levels: [27, 50, 65, 85], hp: 0.8, attack: 1.2, dodge: 0.1, about: '其实它更怕你。' },
  kuloupao: {
    name: '骷髅炮手',
    height: 194,
    levels: [28, 55, 75, 95],
    attack: 1.2,
    about: '瞄准全靠感觉，毕竟没有眼睛。',
  },
};

export const bosses: Readonly<Record<string, Monster>> = {
  xiewang: {
    name: '巨钳蟹王',
    levels: [10, 30, 60],
    hp: 0.82,
    attack: 0.8,
    first: 2.4,
    firstHp: 0.57,
    about: '戴着捡来的王冠，管着整片沙滩。',
  },
  yuanwang: { name: '狂猿王', levels: [17, 20, 45, 75], hp: 0.85, attack: 0.7, about: '捶一下胸口，椰子掉一地。' },
  wuzei: {
    name: '深海巨乌贼',
    levels: [24, 30, 55, 85],
    hp: 0.5,
    attack: 0.74,
    first: 1.15,
    about: '独眼的深海老海盗，墨水比话多。',
  },
  kulouwang: {
    name: '骷髅船长',
    height: 224,
    levels: [40, 65, 90],
    attack: 1.1,
    about: '还在找一百年前丢掉的那张藏宝图。',
  },
  canglong: {
    name: '沧海龙',
    height: 235,
    levels: [50, 80, 100],
    hp: 1.3,
    first: 0.7,
    about: '它一翻身，七座灯塔同时熄灭。',
  },
};

/** Only many crews together can beat them. They live where nobody lands: see `besiegedRow`. */
export const seaBeasts = {
  citun: { name: '刺鲀大王', height: 200, levels: [], about: '谁惹它，它就鼓给谁看。' },
  longxiashuai: { name: '龙虾元帅', height: 220, levels: [], about: '两只钳子，一只指挥，一只开饭。' },
  tunchuan: { name: '吞船鲸', height: 230, levels: [], about: '肚子里住着三支船队，都说伙食不错。' },
} satisfies Record<string, Monster>;

/** They stand around somebody who needs help, and leave time for it. Each herd has a leader. */
export const guards = ['houzi/14', 'langfei/20'];
