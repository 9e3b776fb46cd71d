import { RPCarnivalCtrl } from '#activity/carnival/RPCarnivalCtrl';
import type { FeatureViews } from '#frame/Feature';
import { CarnivalMain } from './CarnivalMain';

export default { windows: [CarnivalMain], redPoints: [RPCarnivalCtrl] } satisfies FeatureViews;
