import { type EInsType, ESpriteType } from '#combat/enums';
import { EFinishType, type InsLvRef, type InsRef } from '#instance/ins/insRefs';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { listed } from '../items/ledger';
import { type Goods, type Item, readGoods } from '../items/rewardKey';
import type { Player } from '../Player';
import { profile } from '../player/player';
import type { World } from '../World';
import { foesOf, heroesOf } from './fighters';

/**
 * What is particular about a fight. Without any of it the player's line-up meets the monsters of the level's row, and the
 * client is told of the verdict as soon as there is one.
 */
export interface FightPlan {
  insId: number;
  lv: number;
  /** Our own heroes; the line-up, if nothing is said. */
  heroes?: net.SpriteVO[];
  /** All others: `foesOf`, `heroesOf` describe them. */
  foes?: net.SpriteVO[];
  /** The player himself, if nothing is said. */
  players?: net.CmdScenePlayerDescVO[];
  /** Somebody has died, or is felled: what he leaves is the player's. */
  fallen?(context: Context, sprite: net.SpriteVO, fight: Fight): Goods;
  /** The server judges hits there, and this one has taken so much. */
  hit?(context: Context, hit: net.CmdDmgVO, damage: number, fight: Fight): void;
  /** Once for each fight, before the client hears of it. What is given by `fight.reward` is in the result. */
  verdict?(context: Context, won: boolean, fight: Fight): void;
  /** What the player has reached there, told with the verdict. */
  record?(context: Context): net.CmdInsVO;
  /** On the islands, where heroes stand up by themselves after a while. */
  onIslands?: boolean;
  /** The mode tells the verdict with a message of its own. */
  isSilent?: boolean;
}

/** What the map and the line tell of a player who fights, alone or among others (`shared/SharedFight.ts`). */
export interface Battle {
  /** He has come to its place. */
  readonly isEntered: boolean;
  /** Somebody of his can still fight: there is nothing to be paid for. */
  readonly isStanding: boolean;
  has(uid: number): boolean;
  enter(sceneId: number): void;
  moved(context: Context, vos: readonly net.SpriteLabileVO[], centerPos?: net.CmdPosVO | null): void;
  /** Whom his client has seen die. Returns what lies there now. */
  die(context: Context, uids: readonly number[]): net.OutputVO[];
  /** Hits that the server judges. */
  strike(context: Context, hits: readonly net.CmdDmgVO[]): void;
  /** His heroes stand up where they fell: he has paid for it. */
  revive(context: Context): void;
  /** Other clients must know what his does. */
  pass?(context: Context, data: net.CmdBehaviorPushVO): void;
  /** He is out of it, whatever has become of it. */
  left(context: Context): void;
}

/** Time for the client's own last word, in ms. */
const grace = 1500;

/** One running instance of one player: who stands there, who lives, and how it ends. It is forgotten when he leaves. */
export class Fight implements Battle {
  readonly sprites = new Map<number, net.SpriteVO>();
  private readonly dead = new Set<number>();
  private readonly gained: Item[] = [];
  /** Null while it goes on. */
  won: boolean | null = null;
  startTime = 0;
  /** The player has come to its place. */
  isEntered = false;
  /** Since when all heroes lie there; the clock stands still meanwhile. */
  private downSince = 0;
  private readonly own: ReadonlySet<number>;

  constructor(
    readonly uid: number,
    readonly ins: InsRef,
    readonly level: InsLvRef,
    readonly plan: FightPlan,
    heroes: readonly net.SpriteVO[],
    foes: readonly net.SpriteVO[],
    private readonly players: net.CmdScenePlayerDescVO[],
  ) {
    for (const sprite of [...heroes, ...foes]) this.sprites.set(sprite.uid, sprite);
    this.own = new Set(heroes.map(({ uid }) => uid));
  }

  describe(): net.CmdInsData {
    const { uid, startTime } = this;
    const rewards = listed(this.gained);
    const { refId } = this.ins;
    const sprites = [...this.sprites.values()];
    return { uid, refId, lv: this.level.lv, sprites, rewards, players: this.players, startTime };
  }

  /** Gives something that the result tells of, and returns how much of it there was for this player. */
  reward(context: Context, goods: Goods): Item[] {
    const earned = context.earn(goods);
    this.gained.push(...earned);
    return earned;
  }

  has(uid: number): boolean {
    return this.sprites.has(uid);
  }

  enter(sceneId: number) {
    this.isEntered ||= sceneId === this.level.sceneId;
  }

  left() {}

  start(context: Context) {
    if (this.startTime) return;
    this.startTime = context.now();
    this.watchTime(context);
  }

  private get endTime(): number {
    return this.startTime + this.ins.time * 1000 + grace;
  }

  private watchTime(context: Context) {
    if (this.ins.time < 0) return;
    context.later(this.endTime - context.now(), later => {
      const isOn = fightOf(later.player) === this && !this.downSince;
      if (isOn && later.now() >= this.endTime) this.end(later, false); // it may have been put off
    });
  }

  // ---- lives

  isAlive(uid: number): boolean {
    return this.sprites.has(uid) && !this.dead.has(uid);
  }

  /** Nobody else stands against the player. */
  isLastFoe(uid: number): boolean {
    return ![...this.sprites.keys()].some(each => each !== uid && !this.own.has(each) && this.isAlive(each));
  }

  /** What the client has seen die. Returns what lies there now. */
  die(context: Context, uids: readonly number[]): net.OutputVO[] {
    if (this.won !== null) return [];
    const left = uids.filter(uid => this.isAlive(uid)).flatMap(uid => this.bury(context, uid));
    this.judge(context);
    return left;
  }

  private bury(context: Context, uid: number): net.OutputVO[] {
    const sprite = this.sprites.get(uid)!;
    const items = readGoods(this.own.has(uid) ? '' : (this.plan.fallen?.(context, sprite, this) ?? ''));
    this.dead.add(uid);
    const earned = items.length ? this.reward(context, items) : [];
    return earned.map(({ refId, count }) => ({ uid, itemRefId: refId, number: count }));
  }

  /** Hits that the server judges. Everybody hears of what they did. */
  strike(context: Context, hits: readonly net.CmdDmgVO[]) {
    const judged = hits.flatMap(vo => {
      const target = this.sprites.get(vo.tarSpriteId);
      const hp = target?.labile.hp;
      if (!hp || !this.isAlive(vo.atkSpriteId) || !this.isAlive(vo.tarSpriteId) || this.won !== null) return [];
      const damage = vo.miss ? 0 : Math.min(hp.cur, Math.max(0, vo.damage || 0));
      hp.cur -= damage;
      this.plan.hit?.(context, vo, damage, this);
      if (!hp.cur) this.bury(context, vo.tarSpriteId);
      return { vo, labile: { uid: vo.tarSpriteId, hp: { ...hp } } };
    });
    if (judged.length) context.push(CmdCode.DamageBc, { vo: judged });
    this.judge(context);
  }

  /** All of them stand up, and the clock goes on. */
  revive(context: Context) {
    for (const uid of this.own) {
      this.dead.delete(uid);
      const hp = this.sprites.get(uid)?.labile.hp;
      if (hp) hp.cur = hp.max;
    }
    if (!this.downSince) return;
    this.startTime += context.now() - this.downSince;
    this.downSince = 0;
    this.watchTime(context);
  }

  /** Somebody can still fight: there is nothing to be paid for. */
  get isStanding(): boolean {
    return !this.plan.onIslands && !this.downSince;
  }

  /** Somebody comes into a fight that is already on. */
  join(context: Context, sprites: readonly net.SpriteVO[]) {
    for (const sprite of sprites) this.sprites.set(sprite.uid, sprite);
    context.push(CmdCode.SceneAoiBc, { pos: [], addSprites: [...sprites], updateLabile: [], remove: [] });
  }

  /** In some places they come back at the start, for nothing. */
  moved(context: Context, vos: readonly net.SpriteLabileVO[]) {
    if (this.plan.onIslands) for (const { uid, hp } of vos) if (this.own.has(uid) && hp?.cur) this.dead.delete(uid);
    for (const { uid, pos } of vos) {
      const sprite = this.sprites.get(uid);
      if (sprite && pos) sprite.labile.pos = pos;
    }
    if (!this.downSince || !this.group(context).rebirthPosCurr) return;
    if (vos.some(({ uid, hp }) => this.own.has(uid) && hp?.cur)) this.revive(context);
  }

  private group(context: Context) {
    return context.row('SceneGroupRef', context.row('SceneRef', this.level.sceneId).group);
  }

  // ---- the end

  private judge(context: Context) {
    if (this.won !== null || this.downSince) return;
    if (this.own.size && [...this.own].every(uid => this.dead.has(uid))) {
      const group = this.group(context);
      if (!group.canRebirthCurr && !group.rebirthPosCurr) return this.end(context, false);
      this.downSince = context.now();
    } else if (this.isCleared()) this.end(context, true);
  }

  private isCleared(): boolean {
    const living = [...this.sprites.values()].filter(({ uid }) => !this.dead.has(uid));
    const isGone = (type: ESpriteType) => !living.some(sprite => sprite.type === type);
    const [monsters, loots] = [ESpriteType.Monster, ESpriteType.Loot].map(isGone);
    switch (this.ins.finishType) {
      case EFinishType.Monsters:
        return monsters;
      case EFinishType.Loots:
        return loots;
      case EFinishType.MonstersAndLoots:
        return monsters && loots;
      case EFinishType.OneCampLeft:
        return living.every(({ uid, type }) => this.own.has(uid) || type === ESpriteType.Loot);
      default:
        return false;
    }
  }

  /** The verdict, of which only the first one counts; and the client is told. */
  end(context: Context, won: boolean) {
    if (this.won !== null) return;
    this.conclude(context, won);
    if (this.plan.isSilent) return;
    const data = { ...this.describe(), sprites: [] };
    context.push(CmdCode.InsDataBc, { infos: this.plan.record?.(context), data, success: won });
  }

  conclude(context: Context, won: boolean) {
    this.won = won;
    this.plan.verdict?.(context, won, this);
  }
}

// ---- who fights where

const running = new WeakMap<Player, Battle>();

/** So long a line may be away, or be silent: clients say something every minute, also when their page is hidden. */
const [outage, silence] = [30_000, 70_000];

/** Nobody hurts a player's crew while his client says nothing. So after a while he does not count any more. */
export function isGone({ session }: Player, { realTime }: World): boolean {
  if (!session) return true;
  const { line, lostAt } = session;
  return line ? realTime() - line.heardAt > silence : realTime() - lostAt > outage;
}

/** Where he fights, alone or with others. */
export const battleOf = (player: Player): Battle | null => running.get(player) ?? null;

/** The fight that he has for himself. */
export function fightOf(player: Player): Fight | null {
  const battle = battleOf(player);
  return battle instanceof Fight ? battle : null;
}

/** He fights there from now on, and nowhere else. */
export function joinBattle(context: Context, battle: Battle) {
  battleOf(context.player)?.left(context);
  running.set(context.player, battle);
}

/** Begins a fight in place of any other. Its `describe()` is what the client enters with. */
export function openFight(context: Context, plan: FightPlan): Fight {
  const { tables } = context.world;
  const level = tables.InsLvRef?.find(({ insId, lv }) => insId === plan.insId && lv === plan.lv);
  if (!level) return context.fail(ErrorCode.NotFound);
  const ins = context.row('InsRef', plan.insId);
  const heroes = plan.heroes ?? heroesOf(context, level.sceneId);
  const foes = plan.foes ?? foesOf(context, level);
  const players = plan.players ?? [describeSelf(context.player)];
  const fight = new Fight(context.world.nextUid(), ins, level, plan, heroes, foes, players);
  joinBattle(context, fight);
  if (!startsLater.includes(ins.timeType)) fight.start(context);
  return fight;
}

export function describeSelf(player: Player): net.CmdScenePlayerDescVO {
  const { nickname, personality, serverId } = profile(player);
  return { playerId: player.id, name: nickname, campId: player.id, personality, serverId };
}

/** At the client's word, or at the server's: `fight.start(context)`. */
const startsLater: readonly number[] = [1, 2];

/** He leaves, whatever has become of it. Null when he has fought among others, or not at all. */
export function leaveFight(context: Context): Fight | null {
  const fight = fightOf(context.player);
  battleOf(context.player)?.left(context);
  running.delete(context.player);
  return fight;
}

// ---- instances that are entered by their number

type Planner = (context: Context, level: InsLvRef, ins: InsRef) => Omit<FightPlan, 'insId' | 'lv'>;

const planners = new Map<EInsType, Planner>();

/** How instances of a type are fought that clients enter by `InsEnter`. The plan may refuse. */
export function plansFights(type: EInsType, planner: Planner) {
  planners.set(type, planner);
}

export const plannerOf = (type: EInsType) => planners.get(type);
