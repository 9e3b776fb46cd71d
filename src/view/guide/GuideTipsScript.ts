import type { Node } from '#engine/Node';
import { Script } from '#engine/Script';
import type { GuideVO } from '#player/guide/GuideVO';
import { EGuideTipLayout as Place } from '#player/guide/guideRefs';
import { C_Player } from '#player/player/PlayerVO';
import { GuideDialog } from './GuideDialog';

const unset = Number.NaN;
const free = { left: unset, right: unset, top: unset, bottom: unset, centerX: unset, centerY: unset };
const still = { ...free, anchorX: unset, anchorY: unset };

const onScreen: Partial<Record<Place, Partial<Node>>> = {
  [Place.ScreenTop]: { centerX: 0, top: 30 },
  [Place.ScreenCenter]: { centerX: 0, centerY: 0 },
  [Place.ScreenBottom]: { centerX: 0, bottom: 250 },
  [Place.ScreenTopCenter]: { centerX: 0, top: 180 },
  [Place.ScreenBottomCenter]: { centerX: 0, bottom: 250 },
};

/** Between the words and the edge of the screen. */
const margin = 22;

/** What is said at a step, and where it stands. */
export class GuideTipsScript extends Script {
  private dialog: GuideDialog | null = null;

  flush(step: GuideVO, rect: Node) {
    if (!step.needWords()) return this.drop();
    if (!this.dialog) {
      this.dialog = GuideDialog.createFromObjPool();
      this.dialog.mouseEnabled = false;
      this.node.addChild(this.dialog);
    }
    this.layoutUI(step, rect);
    this.dialog.lblName.text = C_Player.nickname;
    const { desc } = step.getRef();
    if (desc !== this.dialog.dataSource) this.dialog.talk(desc);
  }

  layoutUI(step: GuideVO, rect: Node) {
    const { dialog } = this;
    if (!dialog) return;
    const { tipLayout } = step.getRef();
    Object.assign(dialog, still, onScreen[tipLayout] ?? beside(tipLayout, rect));
    if (!onScreen[tipLayout]) this.keepInSight(dialog);
  }

  /** Beside a target at the edge there is no room for all words. */
  private keepInSight(dialog: Node) {
    const { width, height } = this.node;
    const inside = (at: number, before: number, own: number, room: number) => {
      const edge = Math.max(0, Math.min(margin, (room - own) / 2));
      return Math.max(before + edge, Math.min(at, room - own + before - edge));
    };
    dialog.x = inside(dialog.x, dialog.pivotX, dialog.width, width);
    dialog.y = inside(dialog.y, dialog.pivotY, dialog.height, height);
  }

  private drop() {
    this.dialog?.destroy();
    this.dialog = null;
  }

  protected override onDestroy() {
    this.drop();
  }
}

function beside(place: Place, { x, y, width, height }: Node): Partial<Node> {
  if (place === Place.Top) return { anchorX: 0.5, anchorY: 1, x: x + width / 2, y: y - 40 };
  if (place === Place.Right) return { anchorX: 0, anchorY: 0.5, x: x + width, y: y + height / 2 };
  if (place === Place.Left) return { anchorX: 1, anchorY: 0.5, x, y: y + height / 2 };
  return { anchorX: 0.5, anchorY: 0, x: x + width / 2, y: y + height + 130 };
}
