import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { SevenLoginProxy } from './SevenLoginProxy';

export const sevenLoginFeature: Feature = {
  proxies: [SevenLoginProxy],
  openRules: [[() => SevenLoginProxy.re.isOpen(), EFnId.SevenLogin]],
};
