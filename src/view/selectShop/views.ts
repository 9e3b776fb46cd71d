import type { FeatureViews } from '#frame/Feature';
import { SelectShopDialog } from './SelectShopDialog';
import { SelectShopView } from './SelectShopView';

export default { windows: [SelectShopView, SelectShopDialog] } satisfies FeatureViews;
