import { RPFireworksCtrl } from '#activity/fireworks/RPFireworksCtrl';
import type { FeatureViews } from '#frame/Feature';
import { FireworksRewardView } from './FireworksRewardView';
import { FireworksView } from './FireworksView';

export default { windows: [FireworksView, FireworksRewardView], redPoints: [RPFireworksCtrl] } satisfies FeatureViews;
