import { RPTaskCtrl } from '#activity/task/RPTaskCtrl';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { AchieveCard } from './AchieveCard';
import { AchieveTaskMain } from './AchieveTaskMain';
import { DailyMain } from './DailyMain';
import { DailyTaskMain } from './DailyTaskMain';
import { WeekMediator } from './WeekMediator';

export default {
  pages: { [EFnId.DailyTask]: DailyTaskMain, [EFnId.WeekTask]: WeekMediator, [EFnId.AchieveTask]: AchieveTaskMain },
  windows: [DailyMain],
  classes: { 'view/daily/AchieveCard': AchieveCard },
  redPoints: [RPTaskCtrl],
} satisfies FeatureViews;
