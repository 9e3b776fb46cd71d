import type { FeatureViews } from '#frame/Feature';
import { PirateReportDetailsView } from './PirateReportDetailsView';
import { PirateReportUpLevelDialog } from './PirateReportUpLevelDialog';

export default { windows: [PirateReportDetailsView, PirateReportUpLevelDialog] } satisfies FeatureViews;
