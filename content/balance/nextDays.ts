// The main tasks of days 3 to 7, behind those of the first hour: there is always one, and it can be done now.
import type { MainTask } from './firstHour';
import type { Asks } from './gifts';

export interface NextTask extends Omit<MainTask, 'refId'> {
  /** Where nothing above says what is asked. */
  asks?: Asks;
}

export const nextDays: readonly NextTask[] = [
  {
    scene: 2,
    level: 30,
    name: '去铁匠铺锻造1件装备',
    says: '刀要趁热打，话要趁早说。',
    asks: ['Forge', 1],
    seconds: 60,
  },
  {
    scene: 4,
    level: 31,
    name: '摘下蟹王的新王冠',
    says: '它又捡了一顶，比上次还大。',
    boss: 'xiewang/30',
    seconds: 60,
  },
  {
    scene: 2,
    level: 32,
    name: '去瞭望台讨伐1次海怪',
    says: '别数脚。数得过来的不叫海怪。',
    asks: ['WorldBoss', 1],
    seconds: 180,
  },
  { scene: 2, level: 33, name: '进1次矿场', says: '小心头。说的是矿场的头。', asks: ['Instance', 1], seconds: 70 },
  {
    scene: 2,
    level: 35,
    name: '在竞技场打3场',
    says: '擂台管修帽子，不管修面子。',
    asks: ['ArenaFight', 3],
    seconds: 120,
  },
  { scene: 2, level: 36, name: '登上云霄塔第12层', says: '再高一点，云就在脚下了。', floors: 4, seconds: 30 },
  {
    scene: 2,
    level: 40,
    name: '解锁第6个上阵位',
    says: '阿木带着工具箱来了，先修椅子。',
    joins: 'amu',
    gives: 'place',
    seconds: 40,
  },
  { scene: 2, level: 40, name: '孵化1次宠物蛋', says: '蛋里有人敲门，先问是谁。', asks: ['Hatch', 1], seconds: 30 },
  {
    scene: 5,
    level: 40,
    name: '找骷髅船长要海图',
    says: '它找了一百年，图就在帽子里。',
    boss: 'kulouwang/40',
    seconds: 60,
  },
  { scene: 2, level: 42, name: '把5名船员升到42级', says: '烤肉管够，碗自己带。', grown: [5, 42, 4], seconds: 60 },
  { scene: 2, level: 45, name: '加入一支战队', says: '四个人一张桌，谁迟到谁洗碗。', asks: ['Team', 1], seconds: 60 },
  {
    scene: 2,
    level: 45,
    name: '打1场阵营战',
    says: '哪边的旗好看，就别输给哪边。',
    asks: ['CampBattle', 1],
    seconds: 330,
  },
  {
    scene: 5,
    level: 46,
    name: '再看一眼沧海龙',
    says: '它睁开一只眼，又闭上了。快了。',
    meets: 'canglong/50',
    seconds: 30,
  },
  { scene: 2, level: 46, name: '升到50级，再去屠龙', says: '它说不急，它在等你。', asks: ['Level', 50], seconds: 10 },
];
