import { host } from '#engine/host';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { miniGameHost } from '#login/kit/miniGame/MiniGameHost';
import { mui } from '#mui';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** PNG data as base64. */
    PayQrCode: string;
  }
}

/** Shows a picture that another phone pays by. Where the host has an album, it can be saved there. */
export class PayQrCode extends BaseMediator<mui.ui.pay.PayQrCodeUI, string> {
  static readonly NAME = 'PayQrCode';

  init() {
    this.toDialog(true, false);
    this.viewComponent = new mui.ui.pay.PayQrCodeUI();
  }

  onInitUI() {
    const { qrCode, btn, img } = this.view;
    const phone = miniGameHost();
    qrCode.skin = `data:image/png;base64,${this._args}`;
    btn.visible = !!this._args && !host.pc && !!phone?.files && !!phone.saveToAlbum;
    if (!btn.visible) img.centerY = 0;
    btn.on('click', () => this.save());
  }

  private async save() {
    const phone = miniGameHost()!;
    const files = phone.files!;
    const path = `${files.folder}/PayQrCode.png`;
    try {
      files.remove(path);
    } catch {
      // there was none
    }
    try {
      files.writeBase64(path, this._args);
      await phone.saveToAlbum!(path);
      UIUtil.showTips('保存成功');
    } catch (error) {
      console.error(error);
      UIUtil.showTips('保存失败');
    }
  }
}
