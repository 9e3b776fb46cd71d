import { PrivilegeEnum } from '#frame/enums/shared';
import type { Feature } from '#frame/Feature';
import { boxBonus } from '#world/box/boxBonus';
import { PrivilegeProxy } from './PrivilegeProxy';

export const privilegeFeature: Feature = {
  proxies: [PrivilegeProxy],
  views: async () => (await import('#view/privilege/views')).default,
  install() {
    boxBonus.privilege = () => PrivilegeProxy.re.getPrivilegeNum(PrivilegeEnum.PrivilYwBx);
  },
};
