import { ECondType } from '#frame/enums/shared';
import { table } from '../table';

const { T1, T2, T3, T9, T19, T20, T21, T23, T25, T27, T31, T48, T49 } = ECondType;
/** A level of VIP; the client has no rule for it. */
const vipLevel = 33;

const texts: Readonly<Record<number, string>> = {
  [T1]: '船长要升到{0}级',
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
  [T48]: '船长在{0}级到{1}级之间',
  [T49]: '再完成{0}个主线任务',
};

table(
  'ConditionTypeRef',
  Object.entries(texts).map(([refId, desc]) => ({ refId: Number(refId), desc })),
);
