import { Image } from '#engine/controls/Image';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { ELogEventType } from '../../events/ELogEventType';
import { LogEventMgr } from '../../events/LogEventMgr';
import { miniGameHost } from './MiniGameHost';

/** Above every layer of the game. */
const front = 10_000;

/** What players of a mini-game see until the login screen stands, with a way out when nothing moves. */
export class WxLoading {
  private readonly view = new Node();
  private readonly tips = new Label();
  private readonly host = miniGameHost();

  constructor() {
    const { view, host } = this;
    Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0, zOrder: front });
    const background = this.picture(ScreenAdapter.foldPad ? 'loading_pad.jpg' : 'loading.jpg');
    Object.assign(background, { centerX: 0, centerY: 0 });
    const picture = this.picture('imgTips.png');
    Object.assign(picture, { centerX: 0, bottom: 185, visible: !!host?.restart });
    const restart = new Label();
    this.write(this.tips, '提示:正在初始化游戏', { bottom: 240, fontSize: 24 });
    this.write(restart, '点击此处重启游戏，如无效果请重启应用', { bottom: 192, fontSize: 23, underline: true });
    restart.visible = !!host?.restart;
    restart.on('click', () => void this.clickRestart());
    background.addChild(picture, this.tips, restart);
    view.addChild(background);
    stage.addChild(view);
  }

  private picture(name: string): Image {
    const image = new Image();
    image.skin = this.host?.packagePicture?.(name) ?? '';
    return image;
  }

  private write(label: Label, text: string, look: Partial<Label>) {
    Object.assign(label, { text, color: '#ffffff', centerX: 0, ...look });
  }

  async clickRestart() {
    LogEventMgr.sendClientEvent(ELogEventType.ClickRestart);
    if (!(await this.host?.ask?.('是否重启游戏？'))) return;
    LogEventMgr.sendClientEvent(ELogEventType.ClickRestartOk);
    this.host?.restart?.();
  }

  updateTips(text: string) {
    this.tips.text = text;
  }

  clear() {
    this.view.destroy();
  }
}
