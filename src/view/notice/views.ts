import type { FeatureViews } from '#frame/Feature';
import { NoticeMediator } from './NoticeMediator';
import { NoticeRoll } from './NoticeRoll';

export default {
  windows: [NoticeMediator],
  classes: { 'view/notice/NoticeRoll': NoticeRoll },
} satisfies FeatureViews;
