import type { FeatureViews } from '#frame/Feature';
import { RpFirstChargeCtrl } from '#shop/firstCharge/RpFirstChargeCtrl';
import { FirstChargeDialog } from './FirstChargeDialog';

export default { windows: [FirstChargeDialog], redPoints: [RpFirstChargeCtrl] } satisfies FeatureViews;
