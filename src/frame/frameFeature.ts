import type { Feature } from './Feature';
import { GameCmd } from './GameCmd';
import { SettingProxy } from './sound/SettingProxy';
import { CommonProxy } from './values/CommonProxy';
import { ExpireTimerProxy } from './values/ExpireTimerProxy';

export const frameFeature: Feature = {
  proxies: [SettingProxy, CommonProxy, ExpireTimerProxy],
  commands: [GameCmd],
};
