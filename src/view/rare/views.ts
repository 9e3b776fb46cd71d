import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { RPRareCtrl } from '#hero/rare/RPRareCtrl';
import { MountBag } from './MountBag';
import { MountRare } from './MountRare';
import { PetBag } from './PetBag';
import { PetRare } from './PetRare';
import { RareReward } from './RareReward';

export default {
  pages: { [EFnId.PetRare]: PetRare, [EFnId.PetBag]: PetBag, [EFnId.MountRare]: MountRare, [EFnId.MountBag]: MountBag },
  windows: [RareReward],
  redPoints: [RPRareCtrl],
} satisfies FeatureViews;
