import type { Sprite } from '#combat/actor/Sprite';
import { isHero } from '#combat/fighters';
import type { Node } from '#engine/Node';
import { sineInOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { MapFacade } from '#world/facade/MapFacade';

/** From somebody's foot up to his chin and over his hat, and half of his width; pixels, as below. */
const faces = { hero: [70, 158], monster: [25, 100], boss: [70, 230] } as const;
const halfWidth = 36;
/** How far a sign may rise over its owner, by steps. */
const [step, highest] = [20, 180];
/** What is left of one that finds no place while somebody fights below it; and how long it takes to move; ms. */
const [thin, time] = [0.45, 200];

/** Where those stand that have moved. */
const homes = new Map<Node, { y: number; lift: number; alpha: number }>();

/** What can be tapped over people, houses and chests rises until it covers no face. */
export function raiseSigns(seen: readonly Sprite[], isFight: boolean) {
  for (const sign of homes.keys()) if (sign.destroyed) homes.delete(sign);
  for (const sign of (MapFacade.it.topLayer?.children ?? []) as Node[]) {
    if (!sign.mouseEnabled || !sign.visible) continue;
    const home = homes.get(sign) ?? { y: sign.y, lift: 0, alpha: 1 };
    const isFree = (lift: number) => !seen.some(each => covers(sign, home.y - lift, each));
    let lift = 0;
    while (lift <= highest && !isFree(lift)) lift += step;
    const isCovering = lift > highest;
    if (isCovering) lift = 0;
    const alpha = isCovering && isFight ? thin : 1;
    if (lift === home.lift && alpha === home.alpha) continue;
    homes.set(sign, { y: home.y, lift, alpha });
    tween(sign, { y: home.y - lift, alpha }, time, { ease: sineInOut });
  }
}

/** A sign stands on the middle of its lower edge. */
function covers({ x, width, height }: Node, bottom: number, sprite: Sprite): boolean {
  const [chin, hat] = faces[isHero(sprite) ? 'hero' : sprite.isBoss ? 'boss' : 'monster'];
  if (Math.abs(x - sprite.x) > width / 2 + halfWidth) return false;
  return bottom > sprite.y - hat && bottom - height < sprite.y - chin;
}
