import type { FeatureViews } from '#frame/Feature';
import { provide } from '#frame/services';
import { DriftScript } from './DriftScript';
import { HwLoading } from './HwLoading';
import { LateFigureScript } from './LateFigureScript';
import { LoginMain } from './LoginMain';
import { LoginSdk } from './LoginSdk';
import { ServerMain } from './ServerMain';

provide('login', { showHostSplash: () => HwLoading.show() });

export default {
  windows: [LoginMain, ServerMain, LoginSdk],
  classes: { 'view/login/DriftScript': DriftScript, 'view/login/LateFigureScript': LateFigureScript },
} satisfies FeatureViews;
