import {
  box,
  button,
  type CellOptions,
  colour,
  fullScreen,
  image,
  itemIcon,
  label,
  type Piece,
  panel,
  picture,
  progress,
  redDot,
  type Task,
  taskCard,
  text,
} from '../../kit';

const points = (count: number): CellOptions => ({ item: 'daily-active', quality: 'orange', count: String(count) });
const gold = (count: string): CellOptions => ({ item: 'gold', quality: 'blue', count });

const tasks: Task[] = [
  { name: '击败 30 只怪物', done: 30, count: 30, rewards: [points(15), gold('3000')] },
  {
    name: '招募 3 名船员',
    done: 3,
    count: 3,
    rewards: [points(20), { item: 'book-purple', quality: 'purple', count: '2' }],
  },
  { name: '砍伐 20 棵树木', done: 12, count: 20, rewards: [points(10), gold('1500')] },
  { name: '打开 5 个宝箱', done: 2, count: 5, rewards: [points(15), { item: 'key', quality: 'blue', count: '1' }] },
  { name: '给好友送礼 3 次', done: 1, count: 3, rewards: [points(10), gold('1000')] },
  {
    name: '登录游戏',
    done: 1,
    count: 1,
    rewards: [points(10), { item: 'diamond', quality: 'purple', count: '20' }],
    taken: true,
  },
];

const chests = ['wood', 'bronze', 'silver', 'gold', 'purple'];
const reached = 65;

/** The day's points on their way from chest to chest. */
function activity(): Piece {
  const whole = panel('plate', 696, 186);
  whole.put(image('ui/effect/glow.png', 150).set({ alpha: 0.7 }), { left: -4, top: 4 });
  whole.put(itemIcon('daily-active', 92), { left: 24, top: 18 });
  whole.put(label(String(reached), text.big, { size: 44 }).set({ width: 100, align: 'center' }), { left: 20, top: 92 });
  whole.put(label('今日活跃', text.onWood, { size: 20, fill: colour.sand, strokeWidth: 4 }), { left: 30, top: 148 });

  const [left, length] = [146, 500];
  const bar = progress(length + 16, 'gold', reached / 100);
  whole.put(bar, { left, top: 112 });
  chests.forEach((name, index) => {
    const need = (index + 1) * 20;
    const middle = left + (length * need) / 100 - 12;
    const [taken, ready] = [need <= 40, need > 40 && need <= reached];
    const chest = box(88, 96);
    if (ready) {
      chest.put(image('ui/effect/rays.png', 150), { left: -31, top: -32 });
      chest.put(image('ui/effect/glow.png', 130), { left: -21, top: -22 });
    }
    chest.put(itemIcon(`chest-${name}`, ready ? 88 : 74).set(taken ? { gray: true, alpha: 0.75 } : {}), {
      top: ready ? 0 : 10,
    });
    if (taken) chest.put(picture('tick', 44), { top: 26 });
    if (ready) chest.put(redDot(), { right: -2, top: -2 });
    whole.put(chest, { left: Math.round(middle - 44), top: 18 });
    whole.put(picture('page-dot-on', 20).set(need > reached ? { gray: true } : {}), {
      left: Math.round(middle - 10),
      top: 117,
    });
    const number = label(String(need), text.count, { size: 22, fill: need <= reached ? colour.gold : '#ffffff' });
    whole.put(number.set({ width: 60, align: 'center' }), { left: Math.round(middle - 30), top: 146 });
  });
  return whole;
}

/** The day's tasks; weekly tasks look the same with their own points. */
export default () => {
  const whole = fullScreen({
    title: '任务',
    tabs: [
      { icon: 'DailyTask', name: '每日任务' },
      { icon: 'WeekTask', name: '每周任务', calls: true },
      { icon: 'AchieveTask', name: '成就' },
    ],
  });
  whole.put(activity(), { left: 12, top: 104 });
  whole.put(panel('parchment', 696, 752), { left: 12, top: 302 });
  tasks.forEach((each, index) => void whole.put(taskCard(each, 656), { left: 32, top: 320 + index * 120 }));
  whole.put(label('日常任务每日0点刷新', text.onWood, { size: 20, fill: colour.sand, strokeWidth: 4 }), {
    left: 32,
    top: 1090,
  });
  return whole.put(button('一键领取', { size: 'large', width: 290 }), { right: 20, top: 1064 });
};
