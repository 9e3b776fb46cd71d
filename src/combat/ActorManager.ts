import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { single } from '#mvc/instances';
import { whereabouts } from '#world/scene/whereabouts';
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

  /** They have died, and somebody may still be busy with them. */
  private leaving: Sprite[] = [];

  constructor() {
    AppFacade.dsp.on(NotifyName.MapActorDead, this, this.onActorDead);
  }

  /** At the end of the frame: until then a blow runs its course with those whom it has killed. */
  private onActorDead(id: number) {
    const sprite = this.sprites.get(id);
    if (!sprite) return;
    this.leaving.push(sprite);
    clock.callLater(this, this.dismiss);
  }

  private dismiss() {
    const { leaving } = this;
    this.leaving = [];
    for (const sprite of leaving) if (this.get(sprite.getID()) === sprite) this.recycleById(sprite.getID());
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

  /** Also when there are none. Those who wait on the islands while an instance is played have no part in it. */
  isAllDead(): boolean {
    const heroes = this.getCurPlayerSprites();
    const insType = whereabouts.curSceneObj?.context.insType ?? null;
    const here = heroes.filter(({ context }) => (context?.insType ?? null) === insType);
    return (here.length ? here : heroes).every(hero => hero.isDead());
  }

  showOrHiddenPlay(visible: boolean) {
    for (const { display } of this.getCurPlayerSprites()) if (display) display.visible = visible;
  }
}
