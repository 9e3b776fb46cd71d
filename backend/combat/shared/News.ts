import type { net } from '#protocol';
import type { Crew } from './Crew';
import type { Muster } from './Muster';

/** What players are told of each other, gathered for half a second. */
export class News {
  private readonly comers = new Set<number>();
  private readonly changed = new Set<number>();
  private readonly walking = new Set<number>();
  private readonly gone = new Set<number>();
  /** Those whose squads have moved. */
  private readonly squads = new Set<Crew>();

  come(crew: Crew) {
    for (const { uid } of crew.heroes) this.comers.add(uid);
    this.squads.add(crew);
  }

  appear({ uid }: net.SpriteVO) {
    this.comers.add(uid);
  }

  leave(uid: number) {
    // Who has not been told of yet need not be taken back.
    if (!this.comers.delete(uid)) this.gone.add(uid);
  }

  /** His hit points. */
  change(uid: number) {
    this.changed.add(uid);
  }

  walk(uid: number) {
    this.walking.add(uid);
  }

  /** He is there again, also for those who came while he lay there. */
  rise(uid: number) {
    this.comers.add(uid);
    this.changed.add(uid);
    this.walking.add(uid);
  }

  move(crew: Crew) {
    this.squads.add(crew);
  }

  /** Null when there is nothing to say. A crew knows about its own. */
  for(crew: Crew, fight: Muster): net.CmdSceneAoiBC | null {
    const { sprites } = fight;
    const others = (uids: Iterable<number>) => [...uids].filter(uid => sprites.has(uid) && fight.crewOf(uid) !== crew);
    const pos = [...this.squads]
      .filter(each => each !== crew && each.isInside)
      .map(({ id, at }) => ({ uid: id, pos: { x: Math.round(at.x), y: Math.round(at.y), dir: 0 } }));
    const addSprites = others(this.comers).flatMap(uid => (fight.isAlive(uid) ? sprites.get(uid)! : []));
    const updateLabile = others(new Set([...this.changed, ...this.walking])).flatMap((uid): net.SpriteLabileVO[] => {
      const { labile } = sprites.get(uid)!;
      const hp = this.changed.has(uid) && labile.hp ? { ...labile.hp } : undefined;
      // Whoever hears of a place for somebody who has fallen lets him stand up.
      const pos = this.walking.has(uid) && fight.isAlive(uid) ? labile.pos : undefined;
      return hp || pos ? [{ uid, pos, hp }] : [];
    });
    const remove = [...this.gone];
    const isEmpty = ![pos, addSprites, updateLabile, remove].some(({ length }) => length);
    return isEmpty ? null : { pos, addSprites, updateLabile, remove };
  }

  clear() {
    for (const each of [this.comers, this.changed, this.walking, this.gone, this.squads]) each.clear();
  }
}
