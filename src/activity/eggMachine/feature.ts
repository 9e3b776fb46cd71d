import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { net } from '#protocol';
import { EggMachineCmd } from './EggMachineCmd';
import { EggMachineProxy } from './EggMachineProxy';

export const eggMachineFeature: Feature = {
  proxies: [EggMachineProxy],
  commands: [EggMachineCmd],
  activities: { [net.CmdEnumActivityType.EggMachine]: EFnId.EggMachine },
  views: async () => (await import('#view/eggMachine/views')).default,
};
