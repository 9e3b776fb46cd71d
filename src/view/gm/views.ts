import type { FeatureViews } from '#frame/Feature';
import { GMTest } from './GMTest';
import { GmAddMonster } from './GmAddMonster';
import { GmSpineView } from './GmSpineView';
import { MapTestView } from './MapTestView';

export default { windows: [GMTest, GmAddMonster, GmSpineView, MapTestView] } satisfies FeatureViews;
