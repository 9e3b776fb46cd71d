import type { IDisplay } from '#combat/displays';
import type { ISprite } from '#combat/ISprite';
import type { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { AniMgr } from '#frame/animation/AniMgr';
import { MapFacade } from '#world/facade/MapFacade';
import { battleOwner } from './battleOwner';

/** After the start of the light, in ms. */
const [vanishes, appears] = [200, 700];
const lightRate = 1.5;

/**
 * The light in which somebody vanishes before a journey, and appears after it. Without the light he does so at once; of
 * two that overlap the later one decides whether he is seen.
 */
export class TransAni {
  static readonly path = 'spine/chuansong.sk';

  static outAni(sprite: ISprite) {
    play(sprite, 'chu', vanishes, false);
  }

  /** The wait is the display's own: nothing that the sprite drops on his way may leave him unseen. */
  static enterAni(sprite: ISprite, wait = 0) {
    const { display } = sprite as Shown;
    if (wait && display) clock.once(wait, display, TransAni.enterAni, sprite);
    else play(sprite, 'ru', appears, true);
  }
}

type Shown = ISprite & { display: IDisplay | null };

function play(sprite: ISprite, animation: string, delay: number, comes: boolean) {
  const { display } = sprite as Shown;
  if (!display || display.destroyed || sprite.isDead()) return;
  clock.clear(display, show);
  const layer = MapFacade.it.topLayer;
  if (!layer || layer.destroyed) {
    show(display, comes);
    return;
  }
  const begin = (light: Skeleton) => {
    if (display.destroyed) {
      light.destroy();
      return;
    }
    display.visible = !comes;
    Object.assign(light, { zOrder: light.y, playbackRate: lightRate });
    light.scale.set(display.scaleX, display.scaleY);
    light.play(animation, false, () => light.destroy());
    clock.once(delay, display, show, display, comes);
  };
  const light = AniMgr.it.addSpine(TransAni.path, layer, sprite.x, sprite.y, battleOwner, begin);
  light.on('failed', () => {
    show(display, comes);
    light.destroy();
  });
}

function show(display: IDisplay, visible: boolean) {
  if (!display.destroyed) display.visible = visible;
}
