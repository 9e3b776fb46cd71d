import { RPMarketCtrl } from '#activity/market/RPMarketCtrl';
import type { FeatureViews } from '#frame/Feature';
import { MarketMain } from './MarketMain';

export default { windows: [MarketMain], redPoints: [RPMarketCtrl] } satisfies FeatureViews;
