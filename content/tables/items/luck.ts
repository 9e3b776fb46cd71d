// What games of chance are played with.
import { fireworks } from '../../balance/luck';
import { Blue, items, Purple } from './items';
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

gift(
  'firework',
  { name: '烟花', desc: '点着了就跑。要是满天星，全服的天都会亮。', quality: Purple, from: ['Fireworks'] },
  fireworks.map(({ gifts: [[thing, count]], of10000 }) => [thing, count, of10000] as const),
);
