import { BaseMediator } from '#frame/window/BaseMediator';
import { SdkUtil } from '#login/kit/SdkUtil';
import { mui } from '#mui';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    AppDownView: undefined;
  }
}

/** The way to the app, as a picture for the camera. */
export class AppDownView extends BaseMediator<mui.ui.miniGame.AppDownViewUI> {
  static readonly NAME = 'AppDownView';

  init() {
    this.viewComponent = new mui.ui.miniGame.AppDownViewUI();
  }

  onInitUI() {
    SdkUtil.it.getWx2AppQrCode(picture => {
      if (picture && !this.view.destroyed) this.view.qrCode.skin = `data:image/png;base64,${picture}`;
    });
  }
}
