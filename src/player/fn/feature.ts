import type { Feature } from '#frame/Feature';
import { services } from '#frame/services';
import './bodies';
import { FnCmd } from './FnCmd';
import { FnMgr } from './FnMgr';
import { FnProxy } from './FnProxy';
import { FnRefMgr } from './FnRefMgr';
import { JumpCmd } from './JumpCmd';

export const fnFeature: Feature = {
  proxies: [FnProxy],
  commands: [JumpCmd, FnCmd],
  views: async () => (await import('#view/fn/views')).default,
  install() {
    const isUse = (fnId: number, tip?: boolean) => FnMgr.it.isUse(fnId, tip);
    const nameOf = (fnId: number) => FnRefMgr.it.getFn(fnId)?.getName() ?? '';
    Object.assign(services.functions, { isUse, nameOf });
    services.player.setOpenFunctions = ids => FnProxy.re.setCmdFnIds(ids);
  },
};
