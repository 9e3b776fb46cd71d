import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { EquipInfo } from './EquipInfo';
import { EquipList } from './EquipList';
import { EquipSub } from './EquipSub';

export default { pages: { [EFnId.Equip]: EquipSub }, windows: [EquipList, EquipInfo] } satisfies FeatureViews;
