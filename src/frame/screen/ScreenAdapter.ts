import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { stage } from '#engine/Stage';
import { AppFacade } from '../AppFacade';
import { SysLog } from '../log/loggers';
import { NotifyName } from '../names/NotifyName';
import { isMiniGame, isNative } from '../settings/ClientConst';

/**
 * Chooses the stage's size for the screen: 720 wide and as tall as it takes, but never under 1280; on wider screens
 * 1280 tall and as wide as it takes.
 */
export class ScreenAdapter {
  static readonly designW = 720;
  static readonly designH = 1280;
  static readonly scale = 1;
  static renderW = 0;
  static renderH = 0;
  /** Half of what a wide screen has more than the design. */
  static offsetX = 0;
  /** Wider than 9:16: screens then use their wide backgrounds. */
  static foldPad = false;
  static bInit = false;

  /** The size for the present window. Later calls announce a change, but in the native shell, which has none. */
  static size(): { width: number; height: number } {
    if (!ScreenAdapter.bInit || !isNative) ScreenAdapter.adapt();
    return { width: ScreenAdapter.renderW, height: ScreenAdapter.renderH };
  }

  private static adapt() {
    const { designW, designH } = ScreenAdapter;
    const [width, height] = [host.width || designW, host.height || designH];
    const wide = width / height > designW / designH;
    const renderW = wide ? (designH / height) * width : designW;
    const renderH = wide ? designH : (designW / width) * height;
    const changed =
      ScreenAdapter.bInit && (stage.width !== Math.round(renderW) || stage.height !== Math.round(renderH));
    ScreenAdapter.foldPad = wide;
    ScreenAdapter.offsetX = wide ? (renderW - designW) / 2 : 0;
    ScreenAdapter.renderW = Math.round(renderW);
    ScreenAdapter.renderH = Math.round(renderH);
    ScreenAdapter.bInit = true;
    if (changed) clock.callLater(ScreenAdapter, ScreenAdapter.announce);
    SysLog.info(`host: native ${isNative}, PC ${host.pc}, mobile ${host.mobile}, mini game ${isMiniGame}`);
    SysLog.info(`screen ${width} x ${height}`);
    SysLog.info(`design ${designW} x ${designH}`);
    SysLog.info(`render ${ScreenAdapter.renderW} x ${ScreenAdapter.renderH}`);
    SysLog.info(`offset ${ScreenAdapter.offsetX}, wide ${wide}`);
  }

  private static announce() {
    AppFacade.it.eventAll(NotifyName.StageResize);
  }

  static isOnPc(): boolean {
    return host.pc && !isNative;
  }

  static isOnMobileBrowser(): boolean {
    return host.mobile && !isNative && !isMiniGame;
  }
}
