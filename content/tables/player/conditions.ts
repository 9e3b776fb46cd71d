import { ConditionType } from '#frame/enums/ConditionType';
import { ECondType } from '#frame/enums/shared';
import { table } from '../table';

const { T1, T2, T3, T9, T19, T20, T21, T23, T25, T27, T31, T48, T49 } = ECondType;
/** A level of VIP; the client has no rule for it. */
const vipLevel = 33;

const texts: Readonly<Record<number, string>> = {
  [T1]: '你要升到{0}级',
  [T2]: '认识{0}',
  [T3]: '击败{1}{0}次',
  [T9]: '收集{0}个{1}',
  [T19]: '穿戴{0}件{1}装备',
  [T20]: '挑战{1}{0}次',
  [T21]: '登上{1}第{0}层',
  [T23]: '到达{0}',
  [T25]: '锻造{0}件{1}装备',
  [T27]: '开启{0}',
  [T31]: '去帮{0}一个忙',
  [vipLevel]: 'VIP要升到{0}级',
  [T48]: '你在{0}级到{1}级之间',
  [T49]: '再完成{0}个主线任务',
  [ConditionType.HeroLevel]: '{0}名船员达到{1}级',
  [ConditionType.Challenge]: '挑战首领{0}次',
  [ConditionType.Recruit]: '招募{0}次',
  [ConditionType.Talent]: '点亮{0}个天赋',
  [ConditionType.LineUpPlace]: '解锁{0}个上阵位',
  [ConditionType.HeroStar]: '{0}名船员达到{1}星',
  [ConditionType.Pet]: '拥有{0}只宠物',
  [ConditionType.Mount]: '拥有{0}只坐骑',
  [ConditionType.Box]: '打开{0}个宝箱',
  [ConditionType.Gather]: '采集{0}次',
  [ConditionType.LoginDay]: '登船{0}天',
  [ConditionType.TaskChest]: '打开{0}个活跃宝箱',
  [ConditionType.LoginGift]: '领取{0}份登录礼',
  [ConditionType.VoyageTitle]: '得到第{0}个远航头衔',
  [ConditionType.SignIn]: '签到{0}次',
  [ConditionType.Training]: '给船员升{0}级',
  [ConditionType.Spend]: '花掉{0}个{1}',
  [ConditionType.ArenaFight]: '打{0}场竞技',
  [ConditionType.Purchase]: '在商城购买{0}次',
  [ConditionType.FriendGift]: '送好友{0}份礼物',
  [ConditionType.ChatLine]: '说{0}句话',
  [ConditionType.Advert]: '看{0}段广告',
  [ConditionType.GuildBuild]: '建设船团{0}次',
  [ConditionType.MountLevel]: '坐骑升到{0}级',
  [ConditionType.PetStage]: '宠物升到{0}阶',
  [ConditionType.Hero]: '船上有{0}名船员',
  [ConditionType.Power]: '战力达到{0}',
  [ConditionType.WorldBoss]: '讨伐海怪{0}次',
  [ConditionType.Hatch]: '孵化{0}次',
  [ConditionType.Team]: '加入{0}支战队',
  [ConditionType.CampBattle]: '打{0}场阵营战',
};

table(
  'ConditionTypeRef',
  Object.entries(texts).map(([refId, desc]) => ({ refId: Number(refId), desc })),
);
