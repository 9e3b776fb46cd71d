import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { ScreenAdapter } from '../screen/ScreenAdapter';

const skin = 'ui/jgg/planks.png';
/** The window before it is to be looked at, not the wall. */
const alpha = 0.55;

/** On a screen wider than a phone's, full windows stand before a wall of planks; elsewhere there is none. */
export class Backdrop {
  private wall: Image | null = null;

  constructor(private readonly parent: Node) {
    this.fit();
  }

  fit() {
    if (!ScreenAdapter.foldPad && !this.wall) return;
    this.wall ??= this.parent.addChildAt(
      Object.assign(new Image(), { skin, tiled: true, alpha, mouseEnabled: false }),
      0,
    );
    this.wall.visible = ScreenAdapter.foldPad;
    this.wall.size(ScreenAdapter.renderW, ScreenAdapter.renderH);
  }
}
