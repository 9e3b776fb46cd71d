import type { Feature } from '#frame/Feature';
import { C_Player } from '#player/player/PlayerVO';
import { boxBonus } from '#world/box/boxBonus';
import { VipProxy } from './VipProxy';
import { VipRefMgr } from './VipRefMgr';

export const vipFeature: Feature = {
  proxies: [VipProxy],
  install() {
    boxBonus.vip = () => VipRefMgr.it.getVipLevelRef(C_Player.vipLevel)?.addOpenCount ?? 0;
  },
};
