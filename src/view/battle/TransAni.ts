import type { IDisplay } from '#combat/displays';
import type { ISprite } from '#combat/ISprite';
import type { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { AniMgr } from '#frame/animation/AniMgr';
import { MapFacade } from '#world/facade/MapFacade';

const path = 'spine/chuansong.sk';
/** After the start of the light, in ms. */
const [vanishes, appears] = [200, 700];

/** The light in which somebody vanishes before a journey, and appears after it. Without it he does so at once. */
export const TransAni = {
  out: (sprite: ISprite) => play(sprite, 'chu', vanishes, false),
  enter: (sprite: ISprite) => play(sprite, 'ru', appears, true),
};

function play(sprite: ISprite, animation: string, delay: number, comes: boolean) {
  const { display } = sprite as ISprite & { display: IDisplay | null };
  const layer = MapFacade.it.topLayer;
  if (!display || display.destroyed || sprite.isDead()) return;
  const change = () => !display.destroyed && (display.visible = comes);
  if (!layer) {
    change();
    return;
  }
  const begin = (light: Skeleton) => {
    if (display.destroyed) {
      light.destroy();
      return;
    }
    display.visible = !comes;
    Object.assign(light, { zOrder: light.y, playbackRate: 1.5 });
    light.scale.set(display.scaleX, display.scaleY);
    light.play(animation, false, () => light.destroy());
    clock.once(delay, display, change);
  };
  const light = AniMgr.it.addSpine(path, layer, sprite.x, sprite.y, 'BattleMain', begin);
  light.on('failed', () => {
    change();
    light.destroy();
  });
}
