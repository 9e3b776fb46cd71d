import type { FeatureViews } from '#frame/Feature';
import common from './common/views';
import login from './login/views';
import notice from './notice/views';
import tips from './tips/views';

/** What shows before the login check: it comes with the page's first script. All other views follow later. */
export const earlyViews: readonly FeatureViews[] = [common, tips, login, notice];
