// The heroes: what makes each of them different. Their levels, stars and items follow from it.
import { EQuality } from '#frame/enums/shared';

const { Blue, Purple, Orange, Red } = EQuality;

/** 1 strength, 2 agility, 3 wits; then his role, as `generTag` names them. */
const roles = {
  shield: [1, 1],
  warrior: [1, 2],
  support: [3, 3],
  mage: [3, 4],
  assassin: [2, 5],
  archer: [2, 6],
} as const;

/** Name, picture (in `icon/item/`) and text; "{0}" is the strength, which grows with the stage. */
export type Skill = readonly [name: string, icon: string, text: string];

export interface Hero {
  name: string;
  color: EQuality;
  role: keyof typeof roles;
  /** Short words about him. */
  says: readonly string[];
  won: string;
  skills: readonly [Skill, Skill, Skill];
}

export const typeOf = ({ role }: Hero): number => roles[role][0];
export const tagOf = ({ role }: Hero): number => roles[role][1];

const tavern = '酒馆招募';

/** By the names of their figures. */
export const crew: Readonly<Record<string, Hero>> = {
  beilu: {
    name: '贝鲁船长',
    color: Red,
    role: 'warrior',
    says: ['冲锋在前', '鼓舞士气', '越战越勇'],
    won: '开始航海就在船上',
    skills: [
      ['黄金弯刀', 'weapon-2', '向前劈出一刀，造成{0}攻击的伤害。'],
      ['登船！', 'flag', '跳向最近的敌人，对周围造成{0}攻击的伤害并眩晕1秒。'],
      ['船长的威严', 'crown', '全队攻击提升，持续6秒。'],
    ],
  },
  luosha: {
    name: '罗莎',
    color: Orange,
    role: 'assassin',
    says: ['出剑如风', '暴击'],
    won: tavern,
    skills: [
      ['蔷薇突刺', 'weapon-3', '连刺三剑，共造成{0}攻击的伤害。'],
      ['绕后', 'feather', '闪到生命最少的敌人身后，造成{0}攻击的伤害。'],
      ['南海快剑', 'lightning', '暴击提升，持续8秒。'],
    ],
  },
  tiemao: {
    name: '铁锚',
    color: Purple,
    role: 'shield',
    says: ['力大无穷', '嘲讽'],
    won: tavern,
    skills: [
      ['抡锚', 'anchor', '横扫身前的敌人，造成{0}攻击的伤害。'],
      ['来打我', 'megaphone', '把周围的敌人气得手抖，攻击降低3秒。'],
      ['稳如泰山', 'stone', '受到的伤害降低，持续6秒。'],
    ],
  },
  xiaojin: {
    name: '小金',
    color: Orange,
    role: 'archer',
    says: ['百发百中', '礼貌'],
    won: tavern,
    skills: [
      ['黄金手枪', 'gun-2', '远程射击，造成{0}攻击的伤害。'],
      ['请多关照', 'sweet', '向三个敌人各开一枪，造成{0}攻击的伤害。'],
      ['淑女的距离', 'kite', '拖慢靠近的敌人，闪避提升5秒。'],
    ],
  },
  laohai: {
    name: '老海',
    color: Blue,
    role: 'warrior',
    says: ['鱼叉', '海上故事'],
    won: '主线赠送',
    skills: [
      ['鱼叉', 'weapon-5', '掷出鱼叉，造成{0}攻击的伤害。'],
      ['收线', 'rod', '甩出鱼叉，把敌人钉在原地2秒。'],
      ['老当益壮', 'mug', '生命低于一半时攻击提升。'],
    ],
  },
  amu: {
    name: '阿木',
    color: Purple,
    role: 'shield',
    says: ['修船匠', '护盾'],
    won: tavern,
    skills: [
      ['敲钉子', 'hammer', '一锤砸下，造成{0}攻击的伤害。'],
      ['补一补', 'screw', '给生命最少的队友一层护盾，能挡下生命8%的伤害。'],
      ['船匠的直觉', 'cogwheel', '格挡提升，持续8秒。'],
    ],
  },
  guoguo: {
    name: '果果',
    color: Purple,
    role: 'support',
    says: ['群体治疗', '不许剩饭'],
    won: '贝壳滩的帐篷',
    skills: [
      ['平底锅', 'stew', '当头一锅，造成{0}攻击的伤害。'],
      ['开饭啦', 'bread', '全队恢复生命，数值是攻击的{0}。'],
      ['辣椒炒一切', 'flame', '辣得四个敌人浑身冒火，灼烧4秒。'],
    ],
  },
  feiyu: {
    name: '飞羽',
    color: Purple,
    role: 'archer',
    says: ['绿岛猎手', '穿透'],
    won: tavern,
    skills: [
      ['疾风箭', 'gun-1', '射出一箭，造成{0}攻击的伤害。'],
      ['穿云', 'whirlwind', '一箭穿透一线上的敌人，造成{0}攻击的伤害。'],
      ['鹰眼', 'spyglass', '命中提升，持续8秒。'],
    ],
  },
  xingzhi: {
    name: '星织',
    color: Red,
    role: 'mage',
    says: ['群星坠落', '占星'],
    won: '远航头衔奖励',
    skills: [
      ['星尘', 'gun-4', '洒出星尘，造成{0}攻击的魔法伤害。'],
      ['流星雨', 'comet', '召来流星，对一片区域造成{0}攻击的伤害。'],
      ['问问星星', 'crystal-ball', '星光晃眼，敌人命中降低3秒。'],
    ],
  },
  honglong: {
    name: '轰隆',
    color: Orange,
    role: 'archer',
    says: ['火炮', '嗓门大'],
    won: tavern,
    skills: [
      ['开炮', 'gun-5', '轰出一炮，对小范围造成{0}攻击的伤害。'],
      ['再来一炮！', 'bomb', '连轰三炮，共造成{0}攻击的伤害，对被标记的敌人必定暴击。'],
      ['听不见', 'bell', '免疫眩晕6秒，再补一发穿透的铁球。'],
    ],
  },
  xiaodouzi: {
    name: '小豆子',
    color: Blue,
    role: 'archer',
    says: ['炸弹', '跑得快'],
    won: '主线赠送',
    skills: [
      ['小炸弹', 'bomb', '扔出炸弹，造成{0}攻击的伤害。'],
      ['一大串', 'firecracker', '点燃一串鞭炮，持续造成{0}攻击的伤害。'],
      ['溜了', 'boots-2', '一溜烟跑开，闪避提升5秒。'],
    ],
  },
  langhua: {
    name: '浪花',
    color: Orange,
    role: 'mage',
    says: ['海潮', '减速'],
    won: tavern,
    skills: [
      ['潮汐三叉戟', 'trident', '掀起水柱，造成{0}攻击的伤害。'],
      ['大浪', 'drop-of-sea', '拍向身前的敌人，谁也躲不开，造成{0}攻击的伤害并减速3秒。'],
      ['礁石的女儿', 'shell', '每3秒恢复生命，持续12秒。'],
    ],
  },
  jinzhanggui: {
    name: '钱掌柜',
    color: Orange,
    role: 'support',
    says: ['花钱消灾', '金币加成'],
    won: '商城兑换',
    skills: [
      ['甩金币', 'gold', '扔出一把金币，造成{0}攻击的伤害。'],
      ['我买单', 'pouch-gold', '全队获得护盾，能挡下生命8%的伤害。'],
      ['精打细算', 'scales', '敌人的攻击降低，持续3秒。'],
    ],
  },
  qinge: {
    name: '琴歌',
    color: Purple,
    role: 'support',
    says: ['催眠曲', '急速'],
    won: tavern,
    skills: [
      ['走音', 'fiddle', '刺耳的音符，造成{0}攻击的伤害。'],
      ['水手号子', 'drum', '全队攻击提升，持续6秒。'],
      ['摇篮曲', 'moon', '使两个敌人睡着2秒，全队慢慢恢复生命。'],
    ],
  },
  hupo: {
    name: '琥珀',
    color: Blue,
    role: 'support',
    says: ['领航员', '标记弱点'],
    won: '主线赠送',
    skills: [
      ['望远镜', 'spyglass', '反光晃眼，造成{0}攻击的伤害。'],
      ['就打这儿', 'map', '标记一个敌人，使其受到的伤害提升。'],
      ['顺风', 'kite', '全队闪避提升，持续5秒。'],
    ],
  },
  yeya: {
    name: '夜鸦',
    color: Red,
    role: 'assassin',
    says: ['隐身', '一击必杀', '来去无影'],
    won: '竞技场赛季奖励',
    skills: [
      ['暗影匕首', 'weapon-1', '造成{0}攻击的伤害，对中毒的敌人必定暴击。'],
      ['从未来过', 'mask', '闪避提升，随后一击必中，造成{0}攻击的伤害。'],
      ['淬毒', 'potion-green', '使三个敌人中毒，持续5秒。'],
    ],
  },
  pangda: {
    name: '竹墩',
    color: Orange,
    role: 'shield',
    says: ['摔跤冠军', '越吃越壮'],
    won: '七日登录奖励',
    skills: [
      ['竹棍', 'herb', '抡起竹子，造成{0}攻击的伤害。'],
      ['泰山压顶', 'stone', '跳起重压，谁也躲不开，对周围造成{0}攻击的伤害。'],
      ['加餐', 'honey', '恢复生命，数值是攻击的{0}。'],
    ],
  },
  xueli: {
    name: '雪莉',
    color: Purple,
    role: 'archer',
    says: ['冰港来客', '冰冻'],
    won: tavern,
    skills: [
      ['冰弹', 'gun-3', '射出冰弹，造成{0}攻击的伤害。'],
      ['暴风雪', 'ice', '冰冻一片区域的敌人1秒，造成{0}攻击的伤害。'],
      ['热可可', 'tea', '解除自身的负面状态。'],
    ],
  },
  shenshu: {
    name: '深叔',
    color: Purple,
    role: 'warrior',
    says: ['潜水员', '吸血'],
    won: tavern,
    skills: [
      ['深海叉', 'weapon-6', '刺出一叉，造成{0}攻击的伤害。'],
      ['水压', 'bucket', '对身前敌人造成{0}攻击的伤害，并恢复其中两成生命。'],
      ['憋气', 'balloon', '免疫中毒，持续8秒。'],
    ],
  },
  yindun: {
    name: '银盾',
    color: Red,
    role: 'shield',
    says: ['灯塔骑士', '守护全队', '反击'],
    won: '船团试炼奖励',
    skills: [
      ['盾击', 'weapon-4', '用盾猛撞，造成{0}攻击的伤害。'],
      ['灯塔之光', 'lantern', '全队获得护盾，能挡下生命8%的伤害，有时还能照醒一个倒下的队友。'],
      ['绝不后退', 'amulet', '无敌2秒，队友格挡提升，周围敌人的攻击降低。'],
    ],
  },
};
