import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { single } from '#mvc/instances';
import type { PetSprite } from './actor/PetSprite';
import type { PlayerSprite } from './actor/PlayerSprite';
import type { Sprite } from './actor/Sprite';
import { ESpriteType } from './enums';
import { LayoutMgr } from './layout/LayoutMgr';

/** All living sprites by their number, and who of them are the own heroes. */
export class ActorManager {
  private readonly sprites = new Map<number, Sprite>();
  /** In the order in which they came. */
  private readonly ownHeroes = new Set<number>();

  static get it(): ActorManager {
    return single(ActorManager);
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.MapActorDead, this, this.recycleById);
  }

  push(sprite: Sprite) {
    const id = sprite.getID();
    this.sprites.set(id, sprite);
    const { playerId } = sprite as Partial<PlayerSprite>;
    if (sprite.type === ESpriteType.Actor && playerId === services.player.playerId()) this.ownHeroes.add(id);
  }

  get(id: number): Sprite | null {
    return this.sprites.get(id) ?? null;
  }

  isSpriteType(id: number, type: ESpriteType): boolean {
    return this.get(id)?.type === type;
  }

  /** Whoever still needs him must have let go: he will be somebody else. */
  recycleById(id: number) {
    const sprite = this.sprites.get(id);
    this.sprites.delete(id);
    this.ownHeroes.delete(id);
    LayoutMgr.it.remove(id);
    sprite?.recycleSelf();
  }

  clear() {
    for (const id of [...this.sprites.keys()]) this.recycleById(id);
  }

  // ---- the own squad

  getCurPlayerSprites(): PlayerSprite[] {
    return [...this.ownHeroes].flatMap(id => {
      const sprite = this.sprites.get(id);
      return sprite?.selfActor ? [sprite as PlayerSprite] : [];
    });
  }

  getCurPetSprites(): PetSprite | null {
    for (const sprite of this.sprites.values()) if (sprite.type === ESpriteType.Pet) return sprite as PetSprite;
    return null;
  }

  /** Also when there are none. */
  isAllDead(): boolean {
    return this.getCurPlayerSprites().every(hero => hero.isDead());
  }

  showOrHiddenPlay(visible: boolean) {
    for (const { display } of this.getCurPlayerSprites()) if (display) display.visible = visible;
  }
}
