import type { FeatureViews } from '#frame/Feature';
import { PlayerHead } from '../common/PlayerHead';
import { PlayerTitle } from '../common/PlayerTitle';

export default {
  classes: { 'view/common/PlayerHead': PlayerHead, 'view/common/PlayerTitle': PlayerTitle },
} satisfies FeatureViews;
