// Captions and small tables of texts. Unlike `Lang` they are never replaced by a language pack.

export const BtnText = {
  Confirm: '确认',
  Cancel: '取消',
  Buy: '购买',
  Quit: '退出',
  Use: '使用',
  Sale: '出售',
  Wear: '穿戴',
  Renew: '续费',
  Yes: '是',
  No: '否',
  Close: '关闭',
  Obtain: '获取',
  Goto: '前往',
  PrivateChat: '私聊',
  See: '查看',
  Delete: '删除',
  Add: '添加',
  PullBlack: '拉黑',
  Receive: '领取',
  Recharge: '前往充值',
  SoldOut: '已售罄',
  Recharge1: '充值',
  Confirm1: '确定',
  Complete: '完成',
  NoComplete: '未完成',
  Dis: '卸下',
};

/** By the reason that the server gave when it pushed the player off. */
export const BeKickedDesc = ['账号异地登录', '服务器连接失败'];
export const ServerStateName = ['待开服', '维护', '良好', '爆满', '关服', '火爆'];
/** By chat channel. */
export const ChatTypeName = ['世界', '大船团', '私聊', '传闻', '', '', '跨服', '战队', '战场', '阵营', '战场', '阵营'];

// ---- numbers and time

const digits = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
/** 0 to 49, with the short forms of twenty, thirty and forty. */
export const NumCN = Array.from({ length: 50 }, (_, number) => {
  const [tens, ones] = [Math.floor(number / 10), number % 10];
  if (!tens) return digits[ones];
  if (!ones) return tens === 1 ? '十' : `${digits[tens]}十`;
  return ['', '十', '廿', '卅', '卌'][tens] + digits[ones];
});
export const NumCNUnit = ['', '十', '百', '千'];
export const NumCNBigUnit = ['', '万', '亿', '万亿', '兆'];
export const NumUnit = ['万', '亿', '兆'];
export const NumBigCN = ['零', '壹', '贰', '叁', '肆', '伍', '陆', '柒', '捌', '玖', '拾'];
export const TimeDesc = { Second: '秒', Minute: '分', Hour: '时', Day: '天' };
/** Names that date texts use; weeks begin with Sunday. */
export const TimeI18n = {
  name: 'ub',
  weekdays: ['周日', '周一', '周二', '周三', '周四', '周五', '周六'],
  months: ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二'].map(month => `${month}月`),
};

// ---- equipment, gems, heroes

export const WeaponQualityName = ['', '', '', '珍稀', '绝品', '极品'];
export const EquipQualityColorName = ['白色', '绿色', '蓝色', '紫色', '橙色', '红色'];
/** By hero type minus 1. */
export const EquipGeneralType = ['力量', '敏捷', '智力'];
/** By slot minus 1; `EquipAreaName` by slot. */
export const EquipArea = ['武器', '副手', '头盔', '衣服', '手套', '鞋子', '戒指', '项链'];
export const EquipAreaName = ['', ...EquipArea];
export const GemTypeName = ['1级', '2级', '3级', '4级', '5级', '6级', '7级', '8级', '9级'];
export const EquipWorkshopColor = ['白色装备', '绿色装备', '蓝色装备', '紫色装备', '橙色装备', '红色装备'];

// ---- goods and shops

/** By goods type. */
export const GoodsName = Array.from(
  { length: 20 },
  (_, type) =>
    ({ 1: '道具', 2: '装备', 3: '珍宝', 4: '门客碎片', 7: '珍兽', 13: '配饰', 14: '宝石', 17: '食材' })[type] ?? '',
);
/** Choices of the GM window; the numbers are item types. */
export const ItemType = [
  '全部',
  '0-角色属性',
  '1-道具 ',
  '2-卡牌碎片',
  '3-装备',
  '4-开启获得宝箱',
  '5-交换碎片',
  '6-称号',
];
export const ShopLimitMs = {
  dayLimit: '本日限购:',
  allLimit: '终身限购:',
  weekLimit: '本周限购:',
  monthLimit: '本月限购:',
  activityLimit: '活动限购:',
  seasonLimit: '赛季限购:',
};
/** By grade 1 to 5. */
export const SelectShopOrder = ['', '极品', '优品', '良品', '普通', '劣品'];

// ---- recruiting, guild, achievements

export const LotteryMultipleReward = ['1倍奖励', '2倍奖励', '3倍奖励'];
/** The automatic recruit's options: title, values, captions of the values. */
export const LotteryAutoData = {
  names: [
    '多倍招募品质选择(出现选择品质执行多倍招募)',
    '多倍招募倍数选择(只能选择一个)',
    '是否使用钻石招募',
    '钻石招募品质(使用到招募到要求船员为止)',
    '钻石招募使用钻石类型(绑钻必须选择)',
  ],
  datas: ['2,3,4,5', '2,3', '1', '4,5', '0,1'],
  alias: ['蓝色,紫色,橙色,红色', '2倍,3倍', '使用', '橙色,红色', '绑钻,钻石'],
};
/** The menu on a member of the guild. */
export const GuildMemberEvent = ['任命副船长', '解除职位', '私聊', '加为好友', '踢出船团', '禅让船长', '弹劾船长'];
/** One tab for each entry from the second on: none. */
export const AchieveLabelType = [''];
