import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { PirateReportDetailsView } from './PirateReportDetailsView';
import { PirateReportUpLevelDialog } from './PirateReportUpLevelDialog';
import { PirateReportView } from './PirateReportView';

export default {
  pages: { [EFnId.PirateReport]: PirateReportView },
  windows: [PirateReportDetailsView, PirateReportUpLevelDialog],
} satisfies FeatureViews;
