import { tasksPage } from '../../kit';

/** The week's tasks, and how long they still last. */
export default () =>
  tasksPage({
    scene: ['night-and-day', 0.14],
    points: 'week-active',
    caption: '本周活跃',
    note: '周常任务每周一0点刷新',
    counts: true,
  });
