import type { FeatureViews } from '#frame/Feature';
import { LoginDialog } from './LoginDialog';

export default { windows: [LoginDialog] } satisfies FeatureViews;
