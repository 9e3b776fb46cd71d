import type { FeatureViews } from '#frame/Feature';
import { GMTest } from './GMTest';
import { GmSpineView } from './GmSpineView';
import { MapTestView } from './MapTestView';

export default { windows: [GMTest, GmSpineView, MapTestView] } satisfies FeatureViews;
