import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { MonthlyCardAdDialog } from './MonthlyCardAdDialog';
import { MonthlyCardSub } from './MonthlyCardSub';

export default {
  pages: { [EFnId.MonthCard]: MonthlyCardSub },
  windows: [MonthlyCardAdDialog],
} satisfies FeatureViews;
