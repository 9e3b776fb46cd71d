import type { Skeleton } from '#engine/animation/Skeleton';
import { idle } from '#engine/idle';
import { Script } from '#engine/Script';
import { tween } from '#engine/tween/Tween';

/** A figure that comes when all else is there: newcomers wait for what they can tap, not for the ship behind it. */
export class LateFigureScript extends Script {
  url = '';

  protected override onAwake() {
    const figure = this.node as Skeleton;
    figure.alpha = 0;
    void idle().then(() => {
      if (!figure.destroyed) figure.load(this.url, () => tween(figure, { alpha: 1 }, 300));
    });
  }
}
