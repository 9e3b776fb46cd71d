import type { Feature } from '#frame/Feature';
import { C_Player } from '#player/player/PlayerVO';
import { BoxProxy } from './BoxProxy';
import { boxBonus } from './boxBonus';

export const boxFeature: Feature = {
  proxies: [BoxProxy],
  install() {
    boxBonus.level = () => C_Player.level;
  },
};
