import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { SevenLoginCmd } from './SevenLoginCmd';
import { SevenLoginProxy } from './SevenLoginProxy';

export const sevenLoginFeature: Feature = {
  proxies: [SevenLoginProxy],
  commands: [SevenLoginCmd],
  openRules: [[() => SevenLoginProxy.re.isOpen(), EFnId.SevenLogin]],
  popUps: { SevenLoginMediator: 'event' },
  views: async () => (await import('#view/sevenLogin/views')).default,
};
