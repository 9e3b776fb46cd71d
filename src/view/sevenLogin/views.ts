import { RPSevenLoginCtrl } from '#activity/sevenLogin/RPSevenLoginCtrl';
import type { FeatureViews } from '#frame/Feature';
import { SevenLoginMediator } from './SevenLoginMediator';

export default { windows: [SevenLoginMediator], redPoints: [RPSevenLoginCtrl] } satisfies FeatureViews;
