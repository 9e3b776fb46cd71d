// The main tasks of days 3 to 7, behind those of the first hour: there is always one, and it can be done now.
import { ConditionType } from '#frame/enums/ConditionType';
import { firstHour, type MainTask } from './firstHour';
import type { Asks } from './gifts';
import type { Fn } from './week';

export interface NextTask extends MainTask {
  /** Where nothing above says what is asked, and where one does it. */
  asks?: Asks;
  fn?: Fn;
}

const tasks: readonly Omit<NextTask, 'refId'>[] = [
  {
    scene: 2,
    level: 30,
    name: '去铁匠铺锻造1件装备',
    says: '刀要趁热打。话要趁早说。',
    by: 'tiemao',
    asks: ['Forge', 1],
    fn: 'EquipWorkshop',
    seconds: 60,
  },
  {
    scene: 4,
    level: 31,
    name: '摘下蟹王的新王冠',
    says: '它又捡了一顶王冠。比上次还大！',
    by: 'guoguo',
    boss: 'xiewang/30',
    seconds: 60,
  },
  {
    scene: 2,
    level: 32,
    name: '去瞭望台讨伐1次海怪',
    says: '别数脚。数得过来的不叫海怪。',
    asks: ['WorldBoss', 1],
    fn: 'WorldBossMain',
    seconds: 180,
  },
  {
    scene: 2,
    level: 33,
    name: '进一次矿场',
    says: '小心头。说的是矿场的头。',
    by: 'tiemao',
    instance: 'stone',
    seconds: 30,
  },
  {
    scene: 2,
    level: 34,
    name: '升到35级，去打擂台',
    says: '擂台只收35级的船长。帽子不限。',
    by: 'laohai',
    asks: ['Level', 35],
    fn: 'DailyTask',
    seconds: 10,
  },
  {
    scene: 2,
    level: 35,
    name: '在竞技场打3场',
    says: '擂台管修帽子。不管修面子。',
    by: 'laohai',
    asks: ['ArenaFight', 3],
    fn: 'Arena',
    seconds: 120,
  },
  {
    scene: 2,
    level: 36,
    name: '登上云霄塔第12层',
    says: '再高一点。云就在脚下了。',
    by: 'hupo',
    floors: 12,
    seconds: 30,
  },
  {
    scene: 2,
    level: 38,
    name: '升到40级，添把椅子',
    says: '第六把椅子还在刨。你先忙，刨好了喊你。',
    by: 'tiemao',
    asks: ['Level', 40],
    fn: 'DailyTask',
    seconds: 10,
  },
  {
    scene: 2,
    level: 40,
    name: '解锁第6个上阵位',
    says: '阿木带着工具箱来了。先修椅子，再上船。',
    asks: ['LineUpPlace', 6],
    fn: 'AchieveTask',
    joins: 'amu',
    gives: 'place',
    seconds: 40,
  },
  {
    scene: 2,
    level: 40,
    name: '孵化1次宠物蛋',
    says: '蛋里有人敲门。先问是谁。',
    by: 'guoguo',
    asks: ['Hatch', 1],
    fn: 'PetRare',
    seconds: 30,
  },
  {
    scene: 5,
    level: 40,
    name: '找骷髅船长要海图',
    says: '它找了一百年。图就在帽子里。',
    by: 'laohai',
    boss: 'kulouwang/40',
    seconds: 60,
  },
  {
    scene: 2,
    level: 42,
    name: '把5名船员升到42级',
    says: '烤肉管够。碗自己带。',
    by: 'guoguo',
    grown: [5, 42, 1],
    seconds: 60,
  },
  {
    scene: 2,
    level: 45,
    name: '加入一支战队',
    says: '四个人一张桌。谁迟到谁洗碗。',
    by: 'guoguo',
    asks: ['Team', 1],
    fn: 'TeamMain',
    seconds: 60,
  },
  {
    scene: 2,
    level: 45,
    name: '打1场阵营战',
    says: '哪边的旗好看？就别输给哪边。',
    asks: ['CampBattle', 1],
    fn: 'Varazizazu',
    seconds: 330,
  },
  {
    scene: 5,
    level: 46,
    name: '再看一眼沧海龙',
    says: '它睁开一只眼，又闭上了。快了。',
    by: 'laohai',
    meets: 'canglong/50',
    seconds: 30,
  },
  {
    scene: 2,
    level: 46,
    name: '升到50级，再去屠龙',
    says: '它说不急。它在等你。',
    by: 'laohai',
    asks: ['Level', 50],
    fn: 'DailyTask',
    seconds: 10,
  },
];

const last = firstHour[firstHour.length - 1].refId;

/** What nobody counts yet stays out, and keeps its number until somebody does. */
export const nextDays: readonly NextTask[] = tasks
  .map((task, index) => ({ refId: last + 10 * (index + 1), ...task }))
  .filter(({ asks }) => !asks || asks[0] in ConditionType);
