import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import './bodies';
import { FnCmd } from './FnCmd';
import { FnMgr } from './FnMgr';
import { FnProxy } from './FnProxy';
import { FnRefMgr } from './FnRefMgr';
import { hasOpenSub } from './hasOpenSub';
import { JumpCmd } from './JumpCmd';

export const fnFeature: Feature = {
  proxies: [FnProxy],
  commands: [JumpCmd, FnCmd],
  openRules: [[hasOpenSub, EFnId.ActivityMain, EFnId.More, EFnId.CarnivalMain, EFnId.ZhanLing, EFnId.BusterRank]],
  popUps: { FnTipOpen: 'function' },
  views: async () => (await import('#view/fn/views')).default,
  install() {
    provide('functions', {
      isUse: (fnId, tip) => FnMgr.it.isUse(fnId, tip),
      nameOf: fnId => FnRefMgr.it.getFn(fnId)?.getName() ?? '',
    });
    provide('player', { setOpenFunctions: ids => FnProxy.re.setCmdFnIds(ids) });
  },
};
