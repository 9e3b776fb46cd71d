import { RPTaskCtrl } from '#activity/task/RPTaskCtrl';
import type { FeatureViews } from '#frame/Feature';
import { AchieveCard } from './AchieveCard';
import { DailyMain } from './DailyMain';

export default {
  windows: [DailyMain],
  classes: { 'view/daily/AchieveCard': AchieveCard },
  redPoints: [RPTaskCtrl],
} satisfies FeatureViews;
