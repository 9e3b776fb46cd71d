import { EFnId } from '#frame/enums/EFnId';
import { EFnPos, EFnType } from '#frame/enums/shared';
import { net } from '#protocol';
import { asset } from '../ids';
import { table } from '../table';

type Name = keyof typeof EFnId;
type Activity = keyof typeof net.CmdEnumActivityType & string;

interface Fn {
  /** By its name, or by its number where it has none. */
  fn: Name | number;
  name: string;
  /** Conditions as players read them; "1_30" is level 30. */
  opens?: string;
  day?: number;
  /** Place on the main screen, and the number in it. */
  at?: readonly [EFnPos, number];
  /** Among the functions of its parent; the place in the list if nothing is said. */
  sort?: number;
  order?: number;
  /** What can be had there. */
  desc?: string;
  /** The kind of activity with which it comes and goes. */
  shows?: Activity;
  /** It comes and goes by another rule. Whoever is sent there too late is told. */
  ends?: true;
  /** Of a function whose own name has no picture. */
  icon?: Name;
  announced?: true;
  /** Shines until it is opened on a day. */
  shines?: true;
  /** Has to do with money. */
  paid?: true;
  /** It has no screen, or none yet: nobody sees an icon, a tab or a word of it, nor of what belongs to it. */
  later?: true;
  subs?: readonly Fn[];
}

const { LeftTop, LeftBottom, RightBottom, None } = EFnPos;
const never = '1_999';
const firstCourse = '49_1_100140';

const worldBoss: Fn = {
  fn: 'WorldBossMain',
  name: '海怪讨伐',
  opens: '31_1_9',
  desc: '海怪讨伐：伤害越高奖励越多',
  subs: [
    { fn: 'WorldBoss', name: '近海海怪', opens: '1_30', sort: 1 },
    { fn: 'WorldBossRemote', name: '远海海怪', opens: '1_30', sort: 1, icon: 'WorldBoss' },
    { fn: 'WorldBossVip', name: 'VIP海怪', opens: '1_30;33_4', sort: 2 },
    { fn: 'WorldBossVipRemote', name: '远海VIP', opens: '1_30;33_4', sort: 2, icon: 'WorldBossVip' },
    { fn: 'WorldBossNeutrality', name: '公海霸主', opens: '1_50', sort: 3 },
    { fn: 'WorldBossNeutralityRemote', name: '远洋霸主', opens: '1_50', sort: 3, icon: 'WorldBossNeutrality' },
    { fn: 'GuildChallenge', name: '船团试炼', opens: '1_50', day: 3, sort: 4 },
  ],
};

const guild: Fn = {
  fn: 'Guild',
  name: '大船团',
  opens: '1_15',
  desc: '为船团出力，换取船团贡献',
  subs: [
    { fn: 'GuildInfo', name: '船团信息', opens: '1_15' },
    { fn: 'GuildConstruct', name: '船团建设', opens: '1_15', desc: '建设船团可得船团贡献' },
    { fn: 'GuildBoss', name: '船团巨兽', opens: '1_15' },
    { fn: 5500, name: '天降宝箱', opens: never, icon: 'Gift', later: true },
    { fn: 'GuildGroupBuy', name: '船团团购', opens: '1_15', at: [LeftTop, 4] },
  ],
};

const team: Fn = {
  fn: 'TeamMain',
  name: '战队',
  opens: '1_45',
  sort: 5,
  desc: '战队：出力就有贡献',
  subs: [
    { fn: 'Team', name: '战队信息', opens: '1_45' },
    { fn: 'TeamBoss', name: '战队挑战', opens: '1_45' },
    { fn: 'TeamArena', name: '战队竞技', opens: '1_45' },
    { fn: 'TeamShop', name: '战队商城', opens: '1_45', desc: '战队商城：用战队贡献兑换' },
  ],
};

const camps: Fn = {
  fn: 'PvpMain',
  name: '阵营战场',
  opens: '1_45',
  day: 3,
  sort: 6,
  desc: '阵营战场：打赢得荣誉',
  subs: [
    { fn: 'VuzOzozuz', name: '火山争夺', opens: '1_45', day: 3 },
    { fn: 'Varazizazu', name: '群岛争霸', opens: '1_45', day: 3 },
    { fn: 'PvpShop', name: '荣誉商城', opens: '1_45' },
  ],
};

const heroes: Fn = {
  fn: 'GeneralMain',
  name: '船员',
  opens: firstCourse,
  at: [LeftBottom, 1],
  announced: true,
  subs: [
    {
      fn: 'General',
      name: '船员',
      opens: firstCourse,
      subs: [
        { fn: 'Level', name: '升级', opens: firstCourse },
        { fn: 'Star', name: '升星', opens: firstCourse },
        { fn: 'Equip', name: '装备', opens: '1_30' },
        { fn: 'Skill', name: '技能' },
        { fn: 'Gem', name: '宝石', desc: '宝石：分解多余的宝石', opens: '1_45', day: 3 },
      ],
    },
    { fn: 'Treasure', name: '珍宝', opens: '1_50' },
    { fn: 'GemBookStage', name: '宝石图鉴', opens: '1_45', day: 3 },
    { fn: 'PirateReport', name: '悬赏令', opens: '1_65' },
  ],
};

const passes: Fn = {
  fn: 'ZhanLing',
  name: '战令',
  shows: 'ZhanLingActivity',
  opens: '1_10',
  at: [LeftTop, 1],
  shines: true,
  subs: [
    { fn: 'ZhanLingLevel', name: '等级战令', opens: '1_10' },
    { fn: 'ZhanLingStage', name: '任务战令', opens: '1_10' },
    { fn: 'ZhanLingTiLi', name: '招募战令', opens: '1_10' },
    { fn: 'ZhanLingTower', name: '高塔战令', opens: '1_25' },
    { fn: 'ZhanLingArena', name: '竞技战令', opens: '1_35' },
  ],
};

const welfare: Fn = {
  fn: 'ActivityMain',
  name: '活动',
  opens: '1_5',
  at: [LeftTop, 1],
  shines: true,
  subs: [
    { fn: 'Privilege', name: '特权卡', opens: '1_15', sort: 0, paid: true },
    { fn: 'DaySignin', name: '每日签到', opens: '1_10', sort: 0, desc: '每天签到都有礼物' },
    { fn: 'MonthCard', name: '月卡', opens: '1_5', sort: 0, paid: true },
    { fn: 'DirectPurchase', name: '特惠礼包', shows: 'DirectPurchase', opens: '1_5', sort: 0, paid: true },
    { fn: 'DailyRecharge', name: '每日充值', shows: 'DailyRecharge', opens: '1_5', sort: 1, paid: true },
    { fn: 'AccRecharge', name: '累计充值', shows: 'AccRecharge', opens: '1_5', sort: 2, paid: true },
    { fn: 'DailyFirstRecharge', name: '任意充值', shows: 'dailyFirstRecharge', opens: '1_5', sort: 2, paid: true },
    { fn: 'DailySupply', name: '每日补给', shows: 'DailySupply', opens: '1_5', sort: 3 },
    { fn: 'SaveMoneyRecharge', name: '每日存钱罐', shows: 'SaveMoneyRecharge', opens: '1_5', sort: 4, paid: true },
    { fn: 'SignIn', name: '连续签到', shows: 'SignInRecharge', opens: '1_5', sort: 4, order: 1, paid: true },
  ],
};

const everyday: Fn = {
  fn: 'MainCombine',
  name: '',
  subs: [
    {
      fn: 'Daily',
      name: '任务',
      opens: firstCourse,
      at: [RightBottom, 1],
      announced: true,
      desc: '完成任务，领取活跃奖励',
      subs: [
        { fn: 'DailyTask', name: '日常任务', desc: '日常任务：开活跃宝箱' },
        { fn: 'WeekTask', name: '周常任务', desc: '周常任务：开活跃宝箱' },
        { fn: 'AchieveTask', name: '成就', desc: '达成成就可得成就点' },
      ],
    },
    { fn: 'Email', name: '邮件', at: [RightBottom, 2] },
    { fn: 'Rank', name: '排行榜', opens: '1_15', at: [RightBottom, 3] },
    { fn: 'Friend', name: '好友', opens: '1_5', at: [RightBottom, 4], desc: '好友之间每天互赠礼物' },
  ],
};

const shop: Fn = {
  fn: 'Shop',
  name: '商城',
  opens: '1_5',
  at: [LeftBottom, 4],
  desc: '商城：各种货物，明码标价',
  subs: [
    { fn: 'DailyShop', name: '每日特惠', opens: '1_5', desc: '每日特惠：天天有新货' },
    { fn: 'Gift', name: '限购礼包', opens: '1_5', paid: true },
    { fn: 'DiamondShop', name: '钻石商城', opens: '1_5', desc: '钻石商城：用钻石购买' },
    { fn: 'BindingDiamondShop', name: '绑钻商城', opens: '1_5', desc: '绑钻商城：用绑钻购买' },
    { fn: 'Vip', name: 'VIP', desc: 'VIP：充值得VIP经验', opens: '1_5', paid: true },
    { fn: 'Pay', name: '钻石充值', desc: '充值：直接得到钻石', opens: '1_5', paid: true },
  ],
};

const instances: Fn = {
  fn: 'Ins',
  name: '副本',
  opens: '1_12',
  desc: '副本：每天都能打几次',
  subs: [
    { fn: 3001, name: '黄金城', opens: '1_20', icon: 'Ins', desc: '城里的金币堆成了山' },
    { fn: 3002, name: '矿场', opens: '1_30', icon: 'EquipWorkshop', desc: '挖出锻造装备的矿石' },
    { fn: 3003, name: '元素试炼', opens: '1_45', icon: 'Skill', desc: '元素试炼：打赢就有宝石' },
    { fn: 3004, name: '经验副本', opens: '1_12', icon: 'Level', desc: '打得越多，学得越多' },
  ],
};

const arena: Fn = {
  fn: 'Arena',
  name: '竞技场',
  opens: '1_35',
  desc: '竞技场：赢一场，得积分',
  subs: [
    { fn: 'Arena1', name: '预赛', opens: '1_35' },
    { fn: 'Arena2', name: '决赛', opens: '1_35' },
    { fn: 'ArenaShop', name: '竞技商城', opens: '1_35', desc: '竞技商城：用积分兑换' },
  ],
};

const mount: Fn = {
  fn: 'Mount',
  name: '坐骑',
  opens: '31_1_10',
  subs: [
    { fn: 'MountList', name: '坐骑', opens: '31_1_10' },
    { fn: 'MountRein', name: '缰绳', opens: '31_1_10' },
    { fn: 'MountBook', name: '坐骑图鉴', opens: '31_1_10' },
    { fn: 'MountRare', name: '寻访坐骑', opens: '31_1_10;1_50', desc: '寻访传说中的坐骑' },
    { fn: 'MountBag', name: '坐骑碎片', opens: '31_1_10;1_50', desc: '坐骑碎片：凑够了换一只' },
  ],
};

const pet: Fn = {
  fn: 'Pet',
  name: '宠物',
  opens: '31_1_8',
  subs: [
    { fn: 'PetSub', name: '宠物', opens: '31_1_8' },
    { fn: 'PetSkill', name: '宠物技能', opens: '31_1_8' },
    { fn: 'PetIllustrated', name: '宠物图鉴', opens: '31_1_8' },
    { fn: 'PetRare', name: '孵化', opens: '31_1_8;1_40', desc: '孵化：蛋里会是谁呢' },
    { fn: 'PetBag', name: '宠物碎片', opens: '31_1_8;1_40', desc: '宠物碎片：凑够了换一只' },
  ],
};

/** The screens of a season's festival, each with a name of its own. */
const festival = (prefix: 'Module' | 'XCQD' | 'HSHD', name: string): Fn[] =>
  (
    [
      ['Lottery', '许愿'],
      ['Sign', '签到'],
      ['ZhanLing', '通行证'],
      ['Collect', '集字'],
      ['Task', '任务'],
    ] as const
  ).map(([part, title]) => ({
    fn: `${prefix}${part}`,
    name: name + title,
    opens: '1_5',
    icon: `Module${part}`,
  }));

const tree: readonly Fn[] = [
  { fn: 'MainCity', name: '主城' },
  { fn: 'Chat', name: '聊天' },
  {
    fn: 'More',
    name: '更多',
    at: [LeftBottom, 5],
    subs: [worldBoss, guild, { fn: 5900, name: '密室激斗', opens: '1_15', icon: 'Arena', later: true }, team, camps],
  },
  heroes,
  { fn: 'Bag', name: '背包', at: [LeftBottom, 2] },
  { fn: 'Recruit', name: '招募', opens: '1_3', desc: '酒馆：招募新船员' },
  { fn: 'FirstCharge', name: '首充好礼', opens: '1_5', at: [LeftTop, 1], shines: true, paid: true },
  passes,
  welfare,
  everyday,
  shop,
  instances,
  { fn: 'Voyage', name: '远航', opens: '1_25', at: [LeftBottom, 3], announced: true, desc: '远航：升头衔，领奖励' },
  arena,
  mount,
  pet,
  {
    fn: 'CarnivalMain',
    name: '嘉年华',
    ends: true,
    desc: '嘉年华：做任务得徽章',
    opens: '1_5',
    at: [LeftTop, 0],
    shines: true,
    subs: [
      { fn: 'Carnival', name: '嘉年华', desc: '嘉年华：做任务得招募金币', opens: '1_5', ends: true },
      { fn: 'LevelReward', name: '等级豪礼', shows: 'LevelReward', opens: '1_5' },
      { fn: 'CollectWord', name: '集字兑换', shows: 'CollectWord', opens: '1_5' },
    ],
  },
  {
    fn: 'BusterRank',
    name: '冲榜',
    opens: '1_5',
    at: [LeftTop, 5],
    subs: [
      { fn: 'BusterRankPower', name: '战力榜', opens: '1_5' },
      { fn: 'BusterRankLottery', name: '招募榜', opens: '1_5' },
      { fn: 'BusterRankTower', name: '高塔榜', opens: '1_25' },
    ],
  },
  {
    fn: 'ModuleActivity',
    name: '夏日海滩',
    desc: '夏日海滩：来玩就有',
    opens: '1_5',
    at: [LeftTop, 6],
    ends: true,
    subs: festival('Module', '海滩'),
  },
  {
    fn: 'XCQD',
    name: '花岛庆典',
    desc: '花岛庆典：来玩就有',
    opens: '1_5',
    at: [LeftTop, 6],
    ends: true,
    subs: [...festival('XCQD', '花岛'), ...festival('HSHD', '冲浪')],
  },
  { fn: 'Talent', name: '天赋' },
  { fn: 'EquipWorkshop', name: '铁匠铺', opens: '1_30', desc: '铁匠铺：锻造装备' },
  { fn: 'Tower', name: '云霄塔', opens: '1_25', desc: '云霄塔：每层首通都有奖' },
  { fn: 'Suit', name: '时装', opens: '1_45' },
  { fn: 'limitTimeGift', name: '限时礼包', paid: true },
  { fn: 'SevenLogin', name: '七日登录', opens: '1_5', at: [LeftTop, 0], desc: '七天登录，天天有礼', ends: true },
  { fn: 'LuckyTurn', name: '幸运大转盘', shows: 'LuckyTurn', opens: '1_5', at: [LeftTop, 0], shines: true },
  { fn: 'Auction', name: '拍卖行', shows: 'Auction', opens: '1_5', at: [LeftTop, 0] },
  { fn: 'EggMachine', name: '幸运扭蛋机', shows: 'EggMachine', opens: '1_5', at: [LeftTop, 0], shines: true },
  {
    fn: 'Fireworks',
    name: '烟花庆典',
    desc: '烟花庆典：头三个免费',
    shows: 'Fireworks',
    opens: '1_5',
    at: [LeftTop, 0],
    shines: true,
  },
  { fn: 'FnPreview', name: '航程预告', opens: '1_5' },
  { fn: 'Market', name: '奇货可居', opens: '1_5', at: [LeftTop, 6], ends: true },
  { fn: 'SelectShop', name: '自选宝箱', opens: '1_5', at: [LeftTop, 6], ends: true, paid: true },
  { fn: 'HSHD', name: '冲浪大赛', desc: '冲浪大赛：来玩就有', opens: '1_5', at: [LeftTop, 6], ends: true },
  { fn: 'NewQuestionnaire', name: '有奖问卷', opens: '1_5', at: [LeftTop, 0] },
  { fn: 'Wx2App', name: '下载有礼', opens: '1_6', at: [LeftTop, 0] },
  { fn: 'ExclusiveService', name: '专属客服', opens: '33_5', at: [LeftTop, 0] },
  { fn: 900, name: '直购礼包', opens: never, icon: 'DirectPurchase', paid: true, later: true },
  { fn: 1300, name: '奇货可居', opens: never, icon: 'Market', later: true },
  { fn: 1400, name: '云购狂欢', opens: never, icon: 'SelectShop', later: true },
  { fn: 1500, name: '每日观影礼包', opens: never, icon: 'Gift', later: true },
  { fn: 1600, name: '幸运大转盘', opens: never, icon: 'LuckyTurn', later: true },
  { fn: 1700, name: '存钱罐', opens: never, icon: 'SaveMoneyRecharge', paid: true, later: true },
  { fn: 2500, name: '豪华签到', opens: '1_5', icon: 'DaySignin', paid: true, later: true },
  { fn: 90001, name: '升级豪礼', opens: never, icon: 'LevelReward', later: true },
  { fn: 90002, name: '锦鲤赐福', opens: never, icon: 'LuckyTurn', later: true },
  { fn: 90003, name: '目标推送', opens: never, icon: 'Daily', later: true },
  { fn: 'Hunt', name: '打怪', desc: '打怪：打赢就有战利品', icon: 'GeneralMain' },
];

const idOf = (fn: Name | number): number => (typeof fn === 'number' ? fn : EFnId[fn]);

function rowsOf(fns: readonly Fn[], parentId = 0) {
  return fns.flatMap((each, index): ReturnType<typeof rowOf>[] => [
    rowOf(each, parentId, parentId ? index + 1 : 0),
    ...rowsOf(each.subs ?? [], idOf(each.fn)),
  ]);
}

function rowOf({ fn, at = [None, 0], ...each }: Fn, parentId: number, place: number) {
  const icon = asset(`ui/function/${each.icon ?? fn}.png`);
  return {
    refId: idOf(fn),
    finishCondition: each.opens ?? '1_1',
    openDay: each.day ?? 1,
    name: each.name,
    parentId,
    position: at[0],
    order: each.order ?? at[1],
    sort: each.sort ?? place,
    canHide: 0,
    type: each.shows || each.ends ? EFnType.Activity : EFnType.Normal,
    icon,
    obtainIcon: icon,
    desc: each.desc ?? '',
    display: 0,
    enableEffect: Number(each.announced ?? 0),
    effects: Number(each.shines ?? 0),
    openDesc: '',
    soundId: '',
    wxGameHide: Number(each.paid ?? 0),
  };
}

export const fnRef = table('FnRef', rowsOf(tree));

/** Every function of the tree, whatever stands above it. */
const all = (fns: readonly Fn[]): Fn[] => fns.flatMap(fn => [fn, ...all(fn.subs ?? [])]);

/** Which function shows each kind of activity. */
export const shownActivities = all(tree).flatMap(({ fn, name, shows }) =>
  shows ? [{ type: net.CmdEnumActivityType[shows], name, fnId: idOf(fn) }] : [],
);

const laterOnes = (fns: readonly Fn[], isLate = false): number[] =>
  fns.flatMap(({ fn, later = isLate, subs = [] }) => [...(later ? [idOf(fn)] : []), ...laterOnes(subs, later)]);

const toCome = new Set(laterOnes(tree));

export const isLater = ({ refId }: { refId: number }): boolean => toCome.has(refId);

/** The functions whose opening is worth a picture of its own. */
table(
  'FnOpenTips',
  fnRef
    .filter(({ parentId, name, finishCondition }) => !parentId && name && finishCondition !== never)
    .slice(0, 30)
    .map(({ refId, name, icon, desc }) => ({
      refId,
      name,
      bg: asset('ui/gg/ribbon.png'),
      title: icon,
      tips: desc || `${name}已经开放`,
      skLeft: 0,
      skCenter: 0,
      skRight: 0,
      translateL: '',
      translateC: '',
      translateR: '',
    })),
);
