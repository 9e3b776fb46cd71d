import { RPVoyageCtrl } from '#activity/voyage/RPVoyageCtrl';
import type { FeatureViews } from '#frame/Feature';
import { VoyageMain } from './VoyageMain';
import { VoyageSuccess } from './VoyageSuccess';

export default { windows: [VoyageMain, VoyageSuccess], redPoints: [RPVoyageCtrl] } satisfies FeatureViews;
