// Purses and counters, tickets and tokens: the items that the client knows by their numbers.
import { EItemFnType } from '#frame/enums/shared';
import type { ItemName } from '../ids';
import { Blue, Color, Green, type Item, items, Orange, Purple, Red } from './items';
import { gift } from './opening';

items({
  diamond: {
    name: '钻石',
    desc: '人人都认的硬通货。不够时，绑定钻石来补。',
    quality: Orange,
    kind: 'counter',
    small: true,
    from: ['Pay', 'DaySignin', 'AchieveTask'],
    alsoCounts: 'bound-diamond',
  },
  'recruit-coin': {
    name: '招募金币',
    desc: '酒馆只认这一种。三张悬赏，一枚枚地数。',
    quality: Orange,
    kind: 'counter',
    small: true,
    from: ['DailyTask', 'Carnival'],
  },
  honour: {
    name: '荣誉',
    desc: '阵营战场上赢来的荣誉，可在荣誉商城兑换物品。',
    quality: Purple,
    kind: 'counter',
    small: true,
    from: ['PvpMain'],
  },
  meat: {
    name: '烤肉',
    desc: '船员们的最爱。吃饱了才有力气升级。',
    quality: Green,
    kind: 'counter',
    small: true,
    from: ['Hunt', 'DailyTask', 'Ins'],
  },
  wood: {
    name: '木材',
    desc: '结实的船木，修船造桥都少不了它。',
    quality: Green,
    kind: 'counter',
    small: true,
    from: ['DailyTask'],
  },
  gold: {
    name: '金币',
    desc: '印着七座灯塔的金币，七海通用。',
    quality: Blue,
    kind: 'counter',
    small: true,
    from: ['Hunt', 'Ins', 'DailyShop'],
  },
  exp: {
    name: '航海经验',
    desc: '每一次出航都让船长更老练。',
    quality: Blue,
    kind: 'counter',
    small: true,
    from: ['Hunt', 'Ins', 'DailyTask'],
  },
  'daily-active': { name: '今日活跃', desc: '完成日常任务获得，每天清零。', quality: Green, kind: 'counter' },
  'week-active': { name: '本周活跃', desc: '完成周常任务获得，每周清零。', quality: Blue, kind: 'counter' },
  'achieve-active': {
    name: '成就点',
    desc: '达成成就获得，可以解锁上阵位。',
    quality: Purple,
    kind: 'counter',
    from: ['AchieveTask'],
  },
  'vip-exp': { name: 'VIP经验', desc: '提升VIP等级。', quality: Orange, kind: 'counter', small: true, from: ['Vip'] },
  'bound-diamond': {
    name: '绑定钻石',
    desc: '钻石不够时用它补上。刻了名字，只认你。',
    quality: Purple,
    kind: 'counter',
    small: true,
    from: ['DailyTask', 'DaySignin'],
  },
  'tower-count': { name: '登塔次数', desc: '挑战云霄塔的次数。', quality: Blue, kind: 'counter', icon: 'token-tower' },
  'rein-exp': { name: '缰绳经验', desc: '缰绳越精良，坐骑越听话。', quality: Blue, kind: 'counter', icon: 'saddle' },
  'arena-count': { name: '竞技次数', desc: '参加竞技场的次数。', quality: Blue, kind: 'counter', icon: 'token-arena' },
  'carnival-score': {
    name: '嘉年华积分',
    desc: '嘉年华里攒下的积分。',
    quality: Blue,
    kind: 'counter',
    icon: 'pass-pink',
  },
  'arena-score': {
    name: '竞技积分',
    desc: '竞技场上赢来的积分，可在竞技商城兑换物品。',
    quality: Purple,
    kind: 'counter',
    icon: 'cup',
    from: ['Arena'],
  },
  'boss-count': { name: '讨伐次数', desc: '讨伐海怪的次数。', quality: Blue, kind: 'counter', icon: 'token-boss' },
  'boss-vip-count': {
    name: 'VIP讨伐次数',
    desc: '讨伐VIP海怪的次数。',
    quality: Purple,
    kind: 'counter',
    icon: 'token-boss',
  },
  'guild-contribution': {
    name: '船团贡献',
    desc: '为船团出力的凭证，可学习船团技能。',
    quality: Purple,
    kind: 'counter',
    icon: 'token-guild',
    small: true,
    from: ['GuildConstruct'],
  },
  'team-contribution': {
    name: '战队贡献',
    desc: '为战队出力的凭证，可在战队商城兑换物品。',
    quality: Purple,
    kind: 'counter',
    icon: 'token-team',
    small: true,
    from: ['TeamMain'],
  },
});

items({
  'star-stone': {
    name: '星辰石',
    desc: '落进海里的星星。船员升星时，它会再亮一次。',
    quality: Purple,
    small: true,
    from: ['DailyShop', 'Tower'],
    costs: 30,
  },
  'mount-feed': {
    name: '坐骑口粮',
    desc: '喂坐骑升级用，吃了跑得更欢。',
    quality: Blue,
    icon: 'apple',
    from: ['DailyShop'],
    feature: EItemFnType.Mount,
  },
  'pet-feed': {
    name: '宠物点心',
    desc: '升宠物图鉴用，没有宠物能拒绝它。',
    quality: Blue,
    icon: 'sweet',
    from: ['DailyShop'],
    feature: EItemFnType.Pet,
  },
  'talent-leaf': {
    name: '天赋之叶',
    desc: '点亮天赋用。长在世界树最低的枝上。',
    quality: Blue,
    icon: 'clover',
    from: ['Tower'],
  },
  'talent-blossom': {
    name: '天赋之花',
    desc: '世界树百年一开的花。',
    quality: Purple,
    icon: 'blossom',
    from: ['Tower'],
  },
  'city-ticket': {
    name: '黄金城门票',
    desc: '进入黄金城一次。',
    quality: Blue,
    icon: 'ticket-orange',
    from: ['DailyTask'],
  },
  'mine-ticket': { name: '矿场门票', desc: '进入矿场一次。', quality: Blue, icon: 'ticket-green', from: ['DailyTask'] },
  'trial-ticket': {
    name: '试炼门票',
    desc: '进入元素试炼一次。',
    quality: Blue,
    icon: 'ticket-purple',
    from: ['DailyTask'],
  },
  'exp-ticket': {
    name: '经验副本门票',
    desc: '进入经验副本一次。',
    quality: Blue,
    icon: 'ticket-blue',
    small: true,
    from: ['DailyTask'],
  },
  token: {
    name: '庆典徽章',
    desc: '庆典期间的通用徽章。',
    quality: Orange,
    icon: 'token-festival',
    small: true,
    from: ['CarnivalMain'],
  },
  'shield-polish': { name: '盾牌油', desc: '把旧盾牌擦得能照镜子。', quality: Purple, icon: 'bucket' },
  'shield-rune': { name: '盾牌符文', desc: '刻在盾上，替你挡下更多。', quality: Orange, icon: 'amulet' },
  'shield-core': { name: '盾牌核心', desc: '让盾牌突破极限的核心。', quality: Red, icon: 'sun' },
  'secret-skill': {
    name: '秘技残页',
    desc: '只有半页，但另外半页也许就在下一座岛上。',
    quality: Color,
    icon: 'book-red',
  },
});

/** Becomes one more attempt when it is used. */
const token = (name: ItemName, attempt: ItemName, about: Omit<Item, 'quality'>) =>
  gift(name, { ...about, quality: Purple, from: ['DiamondShop'], costs: 50 }, [[attempt, 1]]);

token('city-token', 'city-ticket', { name: '黄金城令牌', desc: '使用后得到1张黄金城门票。', icon: 'token-city' });
token('mine-token', 'mine-ticket', { name: '矿场令牌', desc: '使用后得到1张矿场门票。', icon: 'token-mine' });
token('trial-token', 'trial-ticket', { name: '试炼令牌', desc: '使用后得到1张试炼门票。', icon: 'token-trial' });
token('tower-token', 'tower-count', {
  name: '云霄塔令牌',
  desc: '使用后增加一次登塔挑战。',
  icon: 'token-tower',
  small: true,
});
token('arena-token', 'arena-count', {
  name: '竞技令牌',
  desc: '使用后增加一次竞技。',
  icon: 'token-arena',
  small: true,
});
token('boss-token', 'boss-count', {
  name: '讨伐令牌',
  desc: '使用后增加一次海怪讨伐。',
  icon: 'token-boss',
  small: true,
});
token('exp-token', 'exp-ticket', { name: '经验副本令牌', desc: '使用后得到1张经验副本门票。', icon: 'pass-sky' });
