import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { PrivilegeMainView } from './PrivilegeMainView';

export default { pages: { [EFnId.Privilege]: PrivilegeMainView } } satisfies FeatureViews;
