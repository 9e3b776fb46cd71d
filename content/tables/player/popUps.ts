import { EFnId } from '#frame/enums/EFnId';
import { asset } from '../ids';
import { table } from '../table';
import { reward } from '../values';
import { isLater } from './functions';

/** Dialogs that come up by themselves, the most urgent first. */
const dialogs = [
  'NoticeMediator',
  'OnHookDialog',
  'FnTipOpen',
  'SevenLoginMediator',
  'ModuleActivityLogin',
  'LoginDialog',
  'LimitTimeGiftDialog',
  'FirstChargeDialog',
];

table(
  'TaskQueueRef',
  dialogs.map((name, index) => ({ refId: index + 1, name, priority: (index + 1) * 10 })),
);

/** Waits for a function to open, with a gift in hand. */
const previews: readonly [fn: keyof typeof EFnId, name: string, desc: string, reward: string][] = [
  ['Recruit', '招募', '酒馆里坐满了找船的水手。', reward(['recruit-order', 1])],
  ['Ins', '副本', '每天都能打几次。', reward(['exp-ticket', 2])],
  ['Guild', '大船团', '一个人是船长，一群人是船团。', reward(['bound-diamond', 50])],
  ['Voyage', '远航', '新的头衔，新的航线。', reward(['potion-blue', 3])],
  ['Tower', '云霄塔', '塔顶据说能看见世界尽头。', reward(['tower-token', 1])],
  ['EquipWorkshop', '铁匠铺', '好船员要配好兵器。', reward(['gold', 10000])],
  ['Arena', '竞技场', '谁是海上最强？', reward(['arena-token', 1])],
  ['TeamMain', '战队', '叫上好友，一起出海。', reward(['star-stone', 5])],
];

table(
  'FnPreviewRef',
  previews
    .map(([fn, name, desc, gift], index) => ({
      refId: EFnId[fn],
      name,
      desc,
      reward: gift,
      bg: asset(`ui/function/${fn}.png`),
      sort: index + 1,
    }))
    .filter(row => !isLater(row)),
);

// ---- weekly events

const entry = 1;
const reminder = 2;
const at = (hour: number, minute = 0) => hour * 3600 + minute * 60;
const [monday, thursday, friday, saturday] = [1, 4, 5, 6];

table(
  'ActivityQuickOpen',
  [
    {
      refId: 101,
      fnId: EFnId.Arena2,
      type: entry,
      week: saturday,
      starTime: at(20),
      endTime: at(20, 30),
      desc: '{0}结束进入',
    },
    {
      refId: 102,
      fnId: EFnId.TeamMain,
      type: entry,
      week: thursday,
      starTime: at(20, 50),
      endTime: at(21),
      desc: '{0}结束进入',
    },
    {
      refId: 201,
      fnId: EFnId.Arena,
      type: reminder,
      week: saturday,
      starTime: 0,
      endTime: at(20, 30),
      desc: '每周六20点30分开启竞技场决赛',
    },
    ...campBattles(),
  ].map(row => ({ ...row, icon: asset(`ui/function/${EFnId[row.fnId]}.png`) })),
);

/** From Monday to Friday: a countdown to the opening, one to the end, and a reminder after the login. */
function campBattles() {
  const fnId = EFnId.Varazizazu;
  return Array.from({ length: friday }, (_, index) => index + monday).flatMap(week => [
    { refId: 299 + 2 * week, fnId, type: entry, week, starTime: at(20), endTime: at(20, 30) - 1, desc: '{0}开启' },
    { refId: 300 + 2 * week, fnId, type: entry, week, starTime: at(20, 30), endTime: at(21), desc: '{0}结束' },
    {
      refId: 600 + week,
      fnId,
      type: reminder,
      week,
      starTime: at(13, 30),
      endTime: at(21),
      desc: '群岛争霸：周一到周五20点30分开战',
    },
  ]);
}
