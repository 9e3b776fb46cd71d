import type { FeatureViews } from '#frame/Feature';
import { RPEmailCtrl } from '#social/email/RPEmailCtrl';
import { EmailDetails } from './EmailDetails';
import { EmailMain } from './EmailMain';

export default { windows: [EmailMain, EmailDetails], redPoints: [RPEmailCtrl] } satisfies FeatureViews;
