import type { FeatureViews } from '#frame/Feature';
import { MainTScript } from './MainTScript';
import { MainView } from './MainView';

export default {
  windows: [MainView],
  classes: { 'view/main/MainTScript': MainTScript },
} satisfies FeatureViews;
