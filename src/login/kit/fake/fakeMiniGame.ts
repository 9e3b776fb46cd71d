/*
 * Builds the three globals that a faked mini-game host offers: its interface, its launch
 * parameters and the launcher's kit. Answers are fixed, except that logins go through the shared
 * `FakePlatform`, which also notes most requests. The tests rely on these numbers.
 */
import { host } from '#engine/host';
import type { LauncherKit, LaunchParameters, MiniGameHost } from '../miniGame/MiniGameHost';
import type { FakePlatform } from './FakePlatform';

/** A phone with a notch, on which a mini-game host runs. */
export const fakeMiniGame = (platform: FakePlatform): MiniGameHost => ({
  // The model holds "=", "&" and spaces, which break a query unless encoded. The safe area leaves
  // 50 at the bottom, more than the cap of 30, and its top outranks the status bar.
  systemInformation: () => ({
    platform: 'android',
    SDKVersion: '3.1.0',
    version: '8.0',
    model: 'Reef=7 & Co',
    brand: 'Reef',
    system: 'Android 14',
    screenWidth: 360,
    screenHeight: 640,
    statusBarHeight: 24,
    safeArea: { top: 30, bottom: 590 },
  }),
  menuButton: () => ({ bottom: 60 }),
  async ask(question) {
    platform.note('ask', question);
    return true;
  },
  restart: () => platform.note('restart'),
  packagePicture: name =>
    `data:image/svg+xml,${encodeURIComponent(
      name.endsWith('.png')
        ? '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="60"/>'
        : '<svg xmlns="http://www.w3.org/2000/svg" width="720" height="1280"><rect width="720" height="1280" fill="#1b4f8f"/></svg>',
    )}`,
});

/**
 * Has no `basePath`, so the launch query starts with "index.html".
 */
export const fakeLaunch = (): LaunchParameters => ({
  verType: '',
  packageName: 'sea.orange.mini',
  versionName: '1.2.0',
  versionCode: 12,
  appName: 'HW',
  game_id: '7',
});

export const fakeLauncherKit = (platform: FakePlatform): LauncherKit => ({
  init: done => done(JSON.stringify({ status: 1 })),
  // Hands over the record itself, where the native fake sends JSON.
  login: done => void platform.login().then(done),
  recharge(order, done) {
    platform.note('recharge', order);
    done({ result: true });
  },
  submitData: report => platform.note('submitData', report),
  hideLoadingView: () => platform.note('hideLoadingView'),
  copy: text => void host.copyText(text),
  // Refuses any text with this word, so that both outcomes can be tried.
  sdkCheckMsg: (done, text) => done(!text.includes('海怪')),
  getWx2AppQrCode: (_role, done) => done(''),
});
