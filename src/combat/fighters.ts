import { cast } from '#world/cast';
import type { IScene } from '#world/IScene';
import type { ActorSprite } from './actor/ActorSprite';
import type { LootSprite } from './actor/LootSprite';
import type { MonsterSprite } from './actor/MonsterSprite';
import type { PlayerSprite } from './actor/PlayerSprite';
import type { Sprite } from './actor/Sprite';
import { ESpriteType } from './enums';
import type { ISprite } from './ISprite';

// Scenes hold what stands on them by the little that the world knows of it. Fights know the same sprites whole, and get
// them here. The lists are the scenes' own: walk them, never change them.

const whole = <S extends Sprite>(sprites: readonly ISprite[]) => sprites as unknown as readonly S[];

/** The player's, in the order of the line-up. */
export const ownHeroes = () => whole<PlayerSprite>(cast.heroes());
export const heroesIn = ({ actors }: IScene) => whole<ActorSprite>(actors.values);
export const monstersIn = ({ monsters }: IScene) => whole<MonsterSprite>(monsters.values);
export const lootsIn = ({ loots }: IScene) => whole<LootSprite>(loots.values);

/** The living around a point, of all kinds. */
export const livingNear = (scene: IScene, { x, y }: { x: number; y: number }) =>
  whole<Sprite>(scene.getAoiSprites(x, y));

/** Whom a sprite has in sight. */
export const seenBy = ({ sceneAoiComponent: { actors, monsters, loots } }: Sprite) => ({
  heroes: whole<ActorSprite>(actors.values),
  monsters: whole<MonsterSprite>(monsters.values),
  loots: whole<LootSprite>(loots.values),
});

export const isHero = (sprite: Sprite): sprite is ActorSprite => sprite.type === ESpriteType.Actor;
/** One of the player's heroes. */
export const isOwn = (sprite: Sprite) => isHero(sprite) && sprite.selfActor;
export const isMonster = (sprite: Sprite): sprite is MonsterSprite => sprite.type === ESpriteType.Monster;
export const isLoot = (sprite: Sprite): sprite is LootSprite => sprite.type === ESpriteType.Loot;
export const isFighter = (sprite: Sprite) => isHero(sprite) || isMonster(sprite);

/** What has been sent off stands for its sender; a projectile may come from a projectile, but not for ever. */
export function senderOf(sprite: Sprite): Sprite | null {
  let who: Sprite | null = sprite;
  for (let step = 0; who?.type === ESpriteType.Trajectory && step < 10; step++) who = who.owner;
  return who;
}
