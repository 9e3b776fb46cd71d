import type { FeatureViews } from '#frame/Feature';
import { EquipInfo } from './EquipInfo';
import { EquipList } from './EquipList';

export default { windows: [EquipList, EquipInfo] } satisfies FeatureViews;
