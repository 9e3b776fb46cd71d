import type { WindowSamples } from '#gallery/windows';
import { NoticeVO } from '#player/notice/NoticeVO';

const list = ['今日天气', '本周活动'].map(title => ({ title, content: `${title}：风和日丽，适合出航。` }));

export const samples: WindowSamples = {
  NoticeMediator: () => Object.assign(new NoticeVO(), { content: JSON.stringify({ list }) }),
};
