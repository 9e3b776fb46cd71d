import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { RPDirectPurchaseCtrl } from '#shop/directPurchase/RPDirectPurchaseCtrl';
import { DirectPurchaseView } from './DirectPurchaseView';

export default {
  pages: { [EFnId.DirectPurchase]: DirectPurchaseView },
  redPoints: [RPDirectPurchaseCtrl],
} satisfies FeatureViews;
