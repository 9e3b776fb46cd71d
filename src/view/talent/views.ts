import type { FeatureViews } from '#frame/Feature';
import { RPTalentCtrl } from '#hero/talent/RPTalentCtrl';
import { TalentMainView } from './TalentMainView';

export default { redPoints: [RPTalentCtrl], windows: [TalentMainView] } satisfies FeatureViews;
