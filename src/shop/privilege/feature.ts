import type { Feature } from '#frame/Feature';
import { boxBonus } from '#world/box/boxBonus';
import { PrivilegeProxy } from './PrivilegeProxy';
import { PrivilegeEnum } from './PrivilegeRefMgr';

export const privilegeFeature: Feature = {
  proxies: [PrivilegeProxy],
  install() {
    boxBonus.privilege = () => PrivilegeProxy.re.getPrivilegeNum(PrivilegeEnum.PrivilYwBx);
  },
};
