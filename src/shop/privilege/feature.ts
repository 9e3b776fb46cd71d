import type { Feature } from '#frame/Feature';
import { PrivilegeProxy } from './PrivilegeProxy';

export const privilegeFeature: Feature = { proxies: [PrivilegeProxy] };
