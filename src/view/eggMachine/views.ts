import { RPEggMachineCtrl } from '#activity/eggMachine/RPEggMachineCtrl';
import type { FeatureViews } from '#frame/Feature';
import { EggMachineReward } from './EggMachineReward';
import { EggMachineView } from './EggMachineView';

export default { windows: [EggMachineView, EggMachineReward], redPoints: [RPEggMachineCtrl] } satisfies FeatureViews;
