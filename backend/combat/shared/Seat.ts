import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../../Context';
import type { Battle } from '../fights';
import type { Crew } from './Crew';
import type { SharedFight } from './SharedFight';

/** A player's place in such a fight. */
export class Seat implements Battle {
  isEntered = false;

  constructor(
    private readonly fight: SharedFight,
    private readonly crew: Crew,
  ) {}

  /** A friend's spell may have raised one of them by now. When it is over nobody pays to stand up. */
  get isStanding(): boolean {
    return this.fight.isOver || !this.crew.dead.size;
  }

  has(uid: number): boolean {
    return this.fight.sprites.has(uid);
  }

  enter(sceneId: number) {
    this.isEntered ||= sceneId === this.fight.level.sceneId;
  }

  moved(context: Context, vos: readonly net.SpriteLabileVO[], centerPos?: net.CmdPosVO | null) {
    const { fight, crew } = this;
    if (centerPos) crew.at = { x: centerPos.x, y: centerPos.y };
    fight.follow(context, crew, vos);
  }

  die(context: Context, uids: readonly number[]): net.OutputVO[] {
    const { fight, crew } = this;
    for (const uid of uids)
      if (fight.crewOf(uid) === crew && !crew.dead.has(uid)) fight.fell(context, fight.sprites.get(uid)!, crew.lastFoe);
    return [];
  }

  /** Each hit counts once: told by the client of who strikes or, if that is no player, of who is struck. */
  strike(context: Context, hits: readonly net.CmdDmgVO[]) {
    const { fight, crew } = this;
    const told = hits.flatMap((vo): net.CmdDmgPushVO[] => {
      const target = fight.sprites.get(vo.tarSpriteId);
      const by = fight.crewOf(vo.atkSpriteId);
      const witness = by?.player ? by : fight.crewOf(vo.tarSpriteId);
      if (!target || witness !== crew || !fight.isAlive(vo.atkSpriteId) || !fight.isAlive(target.uid)) return [];
      const damage = Math.round(vo.damage * fight.forceOf(by));
      fight.harm(context, target, vo.miss ? 0 : damage, by);
      return [{ vo: { ...vo, damage }, labile: { uid: target.uid, hp: { ...target.labile.hp! } } }];
    });
    fight.tellOfHits(context, told);
    fight.judge(context);
  }

  /** His client tells the others what its heroes do besides striking. */
  pass(context: Context, data: net.CmdBehaviorPushVO) {
    this.fight.tell(context, (each, crew) => {
      if (crew !== this.crew) each.push(CmdCode.BehaviorPushBc, { data: [data] });
    });
  }

  revive(context: Context) {
    this.fight.raise(context, this.crew, null, true);
  }

  left() {
    this.fight.withdraw(this.crew);
  }
}
