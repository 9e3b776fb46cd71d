// What games of chance are played with.
import { EItemFnType } from '#frame/enums/shared';
import { festivals } from '../../balance/festivals';
import { fireworks } from '../../balance/luck';
import { Blue, type Item, items, Purple } from './items';
import { gift } from './opening';

items({
  'wheel-ticket': {
    name: '转盘券',
    desc: '幸运大转盘转一次。大转盘开着的日子，日常任务的宝箱里也有。',
    quality: Blue,
    icon: 'ticket-wheel',
    small: true,
    from: ['DailyTask'],
    opens: 'LuckyTurn',
  },
  'capsule-coin': {
    name: '扭蛋币',
    desc: '扭蛋机只认这一种。扭蛋机开着的日子，日常任务的宝箱里也有。',
    quality: Blue,
    icon: 'token-capsule',
    small: true,
    from: ['DailyTask'],
    opens: 'EggMachine',
    costs: 60,
  },
});

const wishIcons = { beach: 'shell', flowers: 'hibiscus', surf: 'conch' };

/** Each festival has its own. */
items(
  Object.fromEntries(
    festivals.map(({ fn, look, name, wish, wishItem }): [string, Item] => [
      wishItem,
      {
        name: wish,
        desc: `${name}上许一个愿。用不完的收好，下一届还能用。`,
        quality: Purple,
        icon: wishIcons[look],
        from: [fn],
        opens: fn,
        feature: EItemFnType.ModuleConsumeRank,
      },
    ]),
  ),
);

items({
  'festival-point': {
    name: '庆典积分',
    desc: '许愿时一起飘来的小气球，能在庆典的积分商店里换东西。',
    quality: Blue,
    icon: 'balloon',
    from: festivals.map(({ fn }) => fn),
    feature: EItemFnType.ModuleConsumeRank,
  },
});

gift(
  'firework',
  { name: '烟花', desc: '点着了就跑。要是满天星，全服的天都会亮。', quality: Purple, from: ['Fireworks'] },
  fireworks.map(({ gifts: [[thing, count]], of10000 }) => [thing, count, of10000] as const),
);
