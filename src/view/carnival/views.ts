import { RPCarnivalCtrl } from '#activity/carnival/RPCarnivalCtrl';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { CarnivalMain } from './CarnivalMain';
import { CarnivalSub } from './CarnivalSub';

export default {
  pages: { [EFnId.Carnival]: CarnivalSub },
  windows: [CarnivalMain],
  redPoints: [RPCarnivalCtrl],
} satisfies FeatureViews;
