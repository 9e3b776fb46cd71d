// Which function shows each kind of activity.
import '#activity/delivery/activityRefs';
import { table } from '../table';

export const kinds: readonly [type: number, name: string, functionId: number][] = [
  [1, '奇货可居', 1300],
  [2, '嘉年华', 1200],
  [3, '每日充值', 1101],
  [4, '战令', 800],
  [5, '云购狂欢', 1400],
  [6, '幸运大转盘', 4100],
  [7, '累计充值', 1000],
  [8, '每日补给', 500],
  [9, '连续签到', 1105],
  [11, '集字兑换', 4005],
  [14, '特惠礼包', 4400],
  [15, '拍卖行', 4200],
  [17, '等级豪礼', 4006],
  [18, '任意充值', 4500],
  [19, '幸运扭蛋机', 4600],
  [20, '烟花庆典', 4700],
  [24, '每日存钱罐', 5200],
];

table(
  'ActivityTypeRef',
  kinds.map(([refId, name, functionId]) => ({ refId, name, functionId, desc: '' })),
  // Some are shown by functions that the game no longer has.
  { names: { functionId: undefined } },
);
