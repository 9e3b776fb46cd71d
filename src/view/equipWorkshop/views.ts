import type { FeatureViews } from '#frame/Feature';
import { EquipWorkshopMainView } from './EquipWorkshopMainView';

export default { windows: [EquipWorkshopMainView] } satisfies FeatureViews;
