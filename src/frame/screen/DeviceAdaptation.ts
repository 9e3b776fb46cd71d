import { host } from '#engine/host';
import { isMiniGame } from '../settings/ClientConst';
import { layoutCenter } from '../ui/layoutCenter';
import type { BaseMediator } from '../window/BaseMediator';
import { DeviceMgr } from './DeviceMgr';
import { ScreenAdapter } from './ScreenAdapter';

/** How far below the screen's upper edge windows begin: under the status bar of a mini-game host. */
export const topInset = () => (isMiniGame && !host.pc ? DeviceMgr.topHeight : 0);

/** Lays one window out for the screen: dialogs in the middle, all others from edge to edge. */
export function adaptWindow(window: BaseMediator) {
  const { view } = window;
  if (!view || view.destroyed) return;
  if (window.isDialog() && !window.dialogFullScreen) {
    layoutCenter(view);
    // A box that is to cover the screen, whatever the dialog's own size.
    const original = view.parent && view.getNodeByName('boxOriginal');
    original?.position.set(-(view.x - Math.floor(view.width / 2)), -(view.y - Math.floor(view.height / 2)));
    return;
  }
  const inset = window.foldPadFull ? 0 : ScreenAdapter.offsetX;
  view.left = inset;
  view.right = inset;
  view.top = topInset();
  view.bottom = 0;
}
