import { tasksPage } from '../../kit';

/** The day's tasks. */
export default () =>
  tasksPage({ scene: ['chests', 0], points: 'daily-active', caption: '今日活跃', note: '日常任务每日0点刷新' });
