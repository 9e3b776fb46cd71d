import type { FeatureViews } from '#frame/Feature';
import { HideRechargeScript } from './HideRechargeScript';
import { PayQrCode } from './PayQrCode';
import { PayToken } from './PayToken';

export default {
  windows: [PayToken, PayQrCode],
  classes: { 'view/pay/HideRechargeScript': HideRechargeScript },
} satisfies FeatureViews;
