import { ESpriteType } from '#combat/enums';
import type { ISprite } from '#combat/ISprite';
import { ListDict } from '#frame/containers/ListDict';
import { AoiHeight, AoiWidth } from '#frame/settings/ClientConst';

/** Whether the other is near enough to matter: within one cell of the grid, both ways. */
export const isNear = (one: ISprite, other: ISprite): boolean =>
  Math.abs(one.x - other.x) <= AoiWidth && Math.abs(one.y - other.y) <= AoiHeight;

/**
 * The heroes, monsters and finds near a sprite. Two of them hold each other always both ways; projectiles and pets see
 * others and are seen by nobody.
 */
export class SceneAoiComponent {
  readonly actors = new ListDict<number, ISprite>();
  readonly monsters = new ListDict<number, ISprite>();
  readonly loots = new ListDict<number, ISprite>();

  constructor(readonly owner: ISprite) {}

  private setOf(type: ESpriteType): ListDict<number, ISprite> | null {
    if (type === ESpriteType.Actor) return this.actors;
    if (type === ESpriteType.Monster) return this.monsters;
    return type === ESpriteType.Loot ? this.loots : null;
  }

  enterAoi(other: ISprite) {
    const { owner } = this;
    const set = this.setOf(other.type);
    if (!set || other === owner || !isNear(owner, other)) return;
    set.set(other.getID(), other);
    owner.changeVisible();
    if (!other.sceneAoiComponent.holds(owner)) other.sceneAoiComponent.enterAoi(owner);
  }

  leaveAoi(other: ISprite) {
    const set = this.setOf(other.type);
    if (!set) return;
    set.remove(other.getID());
    this.owner.changeVisible();
    if (other.sceneAoiComponent.holds(this.owner)) other.sceneAoiComponent.leaveAoi(this.owner);
  }

  /** Most are as near as they were. */
  syncAoi(other: ISprite) {
    const near = isNear(this.owner, other);
    if (near === this.holds(other)) return;
    if (near) this.enterAoi(other);
    else this.leaveAoi(other);
  }

  private holds(other: ISprite): boolean {
    return !!this.setOf(other.type)?.has(other.getID());
  }

  getSprite(id: number, type: ESpriteType): ISprite | null {
    return this.setOf(type)?.get(id) ?? null;
  }

  getSprites(type: ESpriteType): readonly ISprite[] {
    return this.setOf(type)?.values ?? [];
  }

  /** Whoever is held holds the owner, too, and must let it go: it may be somebody else soon. */
  leaveScene() {
    for (const set of [this.actors, this.monsters, this.loots]) {
      const others = [...set.values];
      set.clear();
      for (const other of others)
        if (other.sceneAoiComponent.holds(this.owner)) other.sceneAoiComponent.leaveAoi(this.owner);
    }
  }

  onRecycle() {
    this.leaveScene();
  }

  tick(_now: number) {}
}
