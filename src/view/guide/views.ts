import type { FeatureViews } from '#frame/Feature';
import { GuideMainScript } from './GuideMainScript';

export default {
  classes: { 'view/guide/GuideMainScript': GuideMainScript },
} satisfies FeatureViews;
