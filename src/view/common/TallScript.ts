import { Script } from '#engine/Script';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';

/** What most phones have beyond the design, and the most that a picture gets of it; the page below it has the rest. */
const usual = 278;
const most = usual * 0.56;

/**
 * Gives the picture above a page its share of a tall screen: what stands in it or below it moves down, and what fills it
 * grows about its own anchor.
 */
export class TallScript extends Script {
  /** How much larger it is on most phones. */
  grow = 0;
  private moved = 0;
  private scale = 1;

  protected override onAwake() {
    this.scale = this.node.scaleX;
    AppFacade.dsp.on(NotifyName.StageResize, this, this.fit);
    this.fit();
  }

  private fit() {
    const { node, moved, scale, grow } = this;
    const room = Math.round(Math.min(most, Math.max(0, ScreenAdapter.renderH - ScreenAdapter.designH) * 0.56));
    if (Number.isNaN(node.top)) node.y += room - moved;
    else node.top += room - moved;
    this.moved = room;
    node.scaleX = node.scaleY = scale * (1 + (grow * room) / most);
  }

  protected override onDestroy() {
    AppFacade.dsp.offCaller(this);
  }
}
