import type { Feature } from '#frame/Feature';
import { SaveMoneyRechargeProxy } from './SaveMoneyRechargeProxy';

export const saveMoneyRechargeFeature: Feature = { proxies: [SaveMoneyRechargeProxy] };
