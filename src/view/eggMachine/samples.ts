import { EggMachineProxy } from '#activity/eggMachine/EggMachineProxy';
import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = { EggMachineReward: () => EggMachineProxy.re.getRewardRefs() };
