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

  static enterAni(sprite: ISprite) {
    play(sprite, 'ru', appears, true);
  }
}

function play(sprite: ISprite, animation: string, delay: number, comes: boolean) {
  const { display } = sprite as ISprite & { display: IDisplay | null };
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
