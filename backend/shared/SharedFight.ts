import { ESpriteType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFinishType, type InsLvRef, type InsRef } from '#instance/ins/insRefs';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import type { Captain } from '../captains/captains';
import { describeCaptain, describePlayer, rankRow } from '../captains/describe';
import { ErrorCode } from '../ErrorCode';
import { heroesOf } from '../fighters';
import { type Battle, describeSelf, joinBattle, leaveFight } from '../fights';
import type { Player } from '../Player';
import { progress } from '../progress';
import type { World } from '../World';
import { Crew, type Point } from './Crew';
import { type GuestRules, Guests } from './Guests';
import { News } from './News';

/** What is particular about a fight of many. `context` is always that of one of its players. */
export interface SharedPlan extends GuestRules {
  insId: number;
  /** Everybody who belongs to no crew: `foesOf` and `monsterOf` describe them. */
  foes?: readonly net.SpriteVO[];
  /** The side of a player or captain; without it each crew is one of its own, and fights the others where all may. */
  campOf?(id: number): number;
  /** Where a crew begins, and begins anew; the scene's own place, if nothing is said. */
  startOf?(crew: Crew): Point | null;
  /** A player's heroes; his line-up, if nothing is said. */
  heroesOf?(context: Context, at: Point, camp: number): net.SpriteVO[];
  /** Crews fight each other: everybody hears of each hit, not only who strikes and who is struck. */
  isRivalry?: boolean;
  /** Captains fight to the end when the last player has left. Else time stands still until one comes. */
  goesOn?: boolean;
  /** All may gather there before it begins, and nobody strikes until then. */
  startsAt?: number;
  /** How much harder a crew strikes than its heroes' records say. */
  forceOf?(crew: Crew): number;
  /** Fallen crews of players stand up by themselves after so many ms. Without it they pay, or come back from the start. */
  raisesAfter?: number;
  /** Somebody has struck. `target` has lost so much. */
  struck?(context: Context, by: Crew, target: net.SpriteVO, damage: number): void;
  /** Somebody who belongs to no crew has been felled; what he leaves is told by the mode. */
  felled?(context: Context, target: net.SpriteVO, by: Crew | null): void;
  /** The last hero of a crew has fallen. */
  beaten?(context: Context, crew: Crew, by: Crew | null): void;
  /** Twice a second while a player is there: what else happens, such as points that are held. */
  beat?(context: Context): void;
  /** Once a second when somebody has struck, for each player who is there: the place for a board (`fight.board`). */
  ranked?(context: Context): void;
  /** Once for each player who has taken part, also when he has left or lost his line: verdict and prizes. */
  over?(context: Context, crew: Crew, won: boolean): void;
  /** Once, after that. */
  ended?(context: Context, won: boolean): void;
}

const second = 1000;
const beat = second / 2;

/**
 * One fight of many: players and other captains in one place. Its hit points are the back end's. Each client reports what
 * its own heroes do and suffer at others' hands; everybody else walks there and strikes for show.
 *
 *     const hunt = new SharedFight(context, {
 *       insId: 3101,
 *       foes: [monsterOf(context, whale, { x: 768, y: 600 })],
 *       ranked: each => each.push(CmdCode.WorldBossRankBc, { subActivityId, ...hunt.board(each.player) }),
 *       over: (each, crew) => each.push(CmdCode.WorldBossEndBc, { rank: hunt.placeOf(crew), ... }),
 *     });
 *     hunt.invite(context, captainsOf(world).near({ level: 30 }, 19));
 *     feature.handle(CmdCode.WorldBossEnter, (_player, _request, context) => ({ data: hunt.join(context) }));
 *     feature.handle(CmdCode.WorldBossLeave, (_player, _request, context) => hunt.leave(context));
 *
 * Time passes while a player is there, or to the end if the plan says so. Whoever loses his line stays, and hears afterwards what he has missed; his crew
 * leaves when his session ends. All else that happens is a method: `add` brings sprites, `harm` hurts them, `raise` lets a
 * crew stand up, `tell` reaches all players, `end` is the end. What the captains go for is one of the `GuestRules`.
 */
export class SharedFight {
  readonly uid: number;
  readonly ins: InsRef;
  readonly level: InsLvRef;
  readonly sprites = new Map<number, net.SpriteVO>();
  /** Whoever has ever come, by his number. */
  readonly crews = new Map<number, Crew>();
  private readonly guests: Guests;
  startTime: number;
  isOver = false;
  private readonly skills: World['tables']['SkillRef'];
  private readonly owners = new Map<number, Crew>();
  private readonly news = new News();
  private isBeating = false;
  private hasNewRanks = false;
  /** Half seconds that have passed while somebody was there. */
  beats = 0;

  constructor(
    context: Context,
    readonly plan: SharedPlan,
  ) {
    const { world } = context;
    this.uid = world.nextUid();
    this.ins = context.row('InsRef', plan.insId);
    this.level =
      world.tables.InsLvRef?.find(({ insId, lv }) => insId === plan.insId && lv === 1) ??
      context.fail(ErrorCode.NotFound);
    this.startTime = plan.startsAt ?? context.now();
    this.skills = world.tables.SkillRef;
    for (const sprite of plan.foes ?? []) this.sprites.set(sprite.uid, sprite);
    this.guests = new Guests(this, plan);
  }

  // ---- who is there

  get inside(): Crew[] {
    return [...this.crews.values()].filter(({ isInside }) => isInside);
  }

  /** Players who are there, also those whose line is lost. */
  get players(): { crew: Crew; player: Player }[] {
    return this.inside.flatMap(crew => (crew.player ? { crew, player: crew.player } : []));
  }

  crewOf(uid: number): Crew | null {
    return this.owners.get(uid) ?? null;
  }

  /** A player comes, or comes back. The result is what his client enters with. */
  join(context: Context): net.CmdInsData {
    if (this.isOver) return context.refuse('战斗已经结束');
    const { player } = context;
    const who = describeSelf(player);
    const isNew = !this.crews.has(player.id);
    const crew = this.crews.get(player.id) ?? new Crew(player.id, this.sided(who), player, null);
    this.crews.set(player.id, crew);
    joinBattle(context, new Seat(this, crew));
    const at = this.startOf(context, crew);
    const heroes =
      this.plan.heroesOf?.(context, at, crew.camp) ?? heroesOf(context, this.level.sceneId, { at, camp: crew.camp });
    this.enter(context, crew, heroes, at);
    this.begin(context);
    if (isNew) progress(context, ConditionType.Instance, this.ins.type);
    return this.describe();
  }

  /** It begins although no player is there yet, where the plan says that it goes on without them. */
  begin(context: Context) {
    if (!this.isBeating) this.goOn(context);
  }

  /** Other captains are on their way: see `GuestRules`. */
  invite(context: Context, captains: readonly Captain[], within?: number, from = context.now()) {
    this.guests.invite(captains, from, within);
  }

  sided(who: net.CmdScenePlayerDescVO): net.CmdScenePlayerDescVO {
    return { ...who, campId: this.plan.campOf?.(who.playerId) ?? who.playerId };
  }

  startOf(context: Context, crew: Crew): Point {
    const [x, y] = context.row('SceneRef', this.level.sceneId).birthPos.split('_').map(Number);
    return this.plan.startOf?.(crew) ?? { x, y };
  }

  /** A crew stands there from now on, and everybody sees it. */
  enter(context: Context, crew: Crew, heroes: readonly net.SpriteVO[], at: Point) {
    this.withdraw(crew);
    Object.assign(crew, { heroes, at, isInside: true, downSince: 0, lastFoe: null });
    crew.dead.clear();
    for (const hero of heroes) {
      this.sprites.set(hero.uid, hero);
      this.owners.set(hero.uid, crew);
    }
    for (const each of this.players)
      if (each.crew !== crew) context.for(each.player).push(CmdCode.InsPlayerDescBc, { players: this.describeAll() });
    this.news.come(crew);
  }

  /** A player goes; whatever he has done there still counts. */
  leave(context: Context) {
    leaveFight(context);
  }

  withdraw(crew: Crew) {
    for (const { uid } of crew.heroes) {
      this.sprites.delete(uid);
      this.owners.delete(uid);
      this.news.leave(uid);
    }
    Object.assign(crew, { heroes: [], isInside: false, downSince: 0 });
    crew.dead.clear();
  }

  private describeAll = () => this.inside.map(({ who }) => who);

  describe(): net.CmdInsData {
    const sprites = [...this.sprites.values()].filter(({ uid }) => this.isAlive(uid));
    const { uid, ins, level, startTime } = this;
    return { uid, refId: ins.refId, lv: level.lv, sprites, rewards: [], players: this.describeAll(), startTime };
  }

  // ---- lives

  isAlive(uid: number): boolean {
    return (this.sprites.get(uid)?.labile.hp?.cur ?? 0) > 0 && !this.owners.get(uid)?.dead.has(uid);
  }

  /** Somebody who belongs to no crew comes in the middle of it, or comes back under his number. */
  add(...sprites: net.SpriteVO[]) {
    for (const sprite of sprites) {
      const isBack = this.sprites.has(sprite.uid);
      this.sprites.set(sprite.uid, sprite);
      if (isBack) this.news.rise(sprite.uid);
      else this.news.appear(sprite);
    }
  }

  /** Everybody alive who is no friend of a camp. */
  foesOf(camp: number): net.SpriteVO[] {
    return [...this.sprites.values()].filter(each => this.sideOf(each) !== camp && this.isAlive(each.uid));
  }

  private sideOf = ({ uid, campId }: net.SpriteVO) => this.owners.get(uid)?.camp ?? campId;

  /**
   * Somebody loses hit points. Returns how many. Those of a player's heroes are known as well as his client has told them:
   * what monsters do to them it judges itself.
   */
  harm(context: Context, target: net.SpriteVO, amount: number, by: Crew | null): number {
    const { hp } = target.labile;
    if (!hp || this.isOver || context.now() < (this.plan.startsAt ?? 0) || !this.isAlive(target.uid)) return 0;
    const damage = Math.min(hp.cur, Math.max(0, amount || 0));
    hp.cur -= damage;
    this.news.change(target.uid);
    const victim = this.crewOf(target.uid);
    if (victim && by) victim.lastFoe = by;
    if (by) {
      by.damage += damage;
      this.hasNewRanks = true;
      this.plan.struck?.(context, by, target, damage);
    }
    if (!hp.cur) this.fell(context, target, by);
    return damage;
  }

  /** Those who are told of a hit by its numbers; the others see the bar grow shorter. */
  tellOfHits(context: Context, hits: readonly net.CmdDmgPushVO[]) {
    for (const { crew, player } of this.players) {
      const concerns = ({ vo }: net.CmdDmgPushVO) =>
        this.plan.isRivalry || [vo.atkSpriteId, vo.tarSpriteId].some(uid => this.crewOf(uid) === crew);
      const vo = hits.filter(concerns);
      if (vo.length) context.for(player).push(CmdCode.DamageBc, { vo });
    }
  }

  fell(context: Context, target: net.SpriteVO, by: Crew | null) {
    const crew = this.crewOf(target.uid);
    if (target.labile.hp) target.labile.hp.cur = 0;
    this.news.change(target.uid);
    if (!crew) {
      this.plan.felled?.(context, target, by);
      return;
    }
    crew.dead.add(target.uid);
    if (crew.isStanding || crew.downSince) return;
    crew.downSince = context.now();
    crew.losses++;
    if (by) by.wins++;
    this.plan.beaten?.(context, crew, by);
  }

  /** Whoever fells the last monster has won, where that is the rule. To be called when everybody has heard of the blow. */
  judge(context: Context) {
    if (this.isOver || this.ins.finishType !== EFinishType.Monsters) return;
    const isCleared = ![...this.sprites.values()].some(each => isMonster(each) && this.isAlive(each.uid));
    if (isCleared) this.end(context, true);
  }

  /** A fallen crew stands up, where it lies or at a place. Its player is told unless his own client has done it. */
  raise(context: Context, crew: Crew, at: Point | null = null, isKnown = false) {
    if (at) crew.at = at;
    for (const { uid, labile } of crew.heroes) {
      if (labile.hp) labile.hp.cur = labile.hp.max;
      if (at) labile.pos = { x: Math.round(at.x), y: Math.round(at.y), dir: 0 };
      this.news.rise(uid);
    }
    crew.dead.clear();
    Object.assign(crew, { downSince: 0, lastFoe: null });
    if (!crew.player || isKnown) return;
    const centerPos = { x: Math.round(crew.at.x), y: Math.round(crew.at.y), dir: 0 };
    const vos = crew.heroes.map(({ labile }) => ({ ...labile }));
    context.for(crew.player).push(CmdCode.RebirthBc, { vos, centerPos });
  }

  /** One of the heroes whom the back end plays strikes. */
  blow(context: Context, by: net.SpriteVO, target: net.SpriteVO, amount: number) {
    const crew = this.crewOf(by.uid);
    const damage = this.harm(context, target, Math.round(amount * this.forceOf(crew)), crew);
    if (!damage) return;
    const same = { atkSpriteId: by.uid, tarSpriteId: target.uid, damage, leech: 0, baseAtk: 0, atk: 0 };
    const vo = { ...same, miss: false, crit: false, block: false };
    this.tellOfHits(context, [{ vo, labile: { uid: target.uid, hp: { ...target.labile.hp! } } }]);
  }

  forceOf(crew: Crew | null): number {
    return (crew && this.plan.forceOf?.(crew)) ?? 1;
  }

  // ---- places

  /** He goes to where his record says. */
  walk(uid: number) {
    this.news.walk(uid);
  }

  /** A squad is there now. */
  move(crew: Crew, at: Point) {
    crew.at = at;
    this.news.move(crew);
  }

  /** What a player's client tells of its heroes, and of monsters that it looks after. */
  follow(crew: Crew, vos: readonly net.SpriteLabileVO[]) {
    for (const { uid, pos, hp } of vos) {
      const sprite = this.sprites.get(uid);
      const owner = this.crewOf(uid);
      if (!sprite || (owner && owner !== crew)) continue;
      if (pos) sprite.labile.pos = pos;
      if (!owner) continue;
      if (hp && hp.cur > 0) this.know(owner, sprite, hp.cur);
      this.news.walk(uid);
    }
    this.news.move(crew);
  }

  /** Whoever has fallen and stands again, by a spell or at the start, does so on his client, which only tells. */
  private know(crew: Crew, { uid, labile }: net.SpriteVO, life: number) {
    if (labile.hp) labile.hp.cur = Math.min(life, labile.hp.max);
    if (!crew.dead.delete(uid)) return;
    Object.assign(crew, { downSince: 0, lastFoe: null });
    this.news.rise(uid);
  }

  /** How far a hero strikes. */
  reachOf({ skillList: [blow] }: net.SpriteVO): number {
    return this.skills?.find(({ skillId }) => skillId === blow)?.atkDis ?? 0;
  }

  // ---- time

  private goOn(context: Context) {
    this.isBeating = true;
    context.later(beat, later => this.live(later));
  }

  /** What the captains have done in the last so many ms, before anybody came to see it. */
  rehearse(context: Context, ms: number) {
    for (let left = ms; left > 0; left -= beat) this.guests.live(context, beat, context.now() - left);
    this.news.clear();
  }

  private live(context: Context) {
    for (const { crew, player } of this.players) if (!player.session) this.withdraw(crew);
    const [first] = this.players;
    this.isBeating = false;
    if (this.isOver || !(first || (this.plan.goesOn && this.crews.size))) return;
    const own = first ? context.for(first.player) : context;
    this.beats++;
    this.guests.live(own, beat);
    this.judge(own);
    const { raisesAfter } = this.plan;
    for (const { crew } of this.players)
      if (raisesAfter && crew.downSince && own.now() - crew.downSince >= raisesAfter)
        this.raise(own, crew, this.startOf(own, crew));
    this.plan.beat?.(own);
    this.inform(own);
    if (this.ins.time >= 0 && own.now() >= this.startTime + this.ins.time * second) this.end(own, false);
    if (!this.isOver) this.goOn(own);
  }

  /** What has happened since the last time, to each who was not the one who did it. */
  private inform(context: Context) {
    const isForRanks = this.hasNewRanks && this.beats % 2 === 0;
    for (const { crew, player } of this.players) {
      const push = this.news.for(crew, this);
      if (push) context.for(player).push(CmdCode.SceneAoiBc, push);
      if (isForRanks) this.plan.ranked?.(context.for(player));
    }
    if (isForRanks) this.hasNewRanks = false;
    this.news.clear();
  }

  /** Does something for each player who is there. */
  tell(context: Context, say: (each: Context, crew: Crew) => void) {
    for (const { crew, player } of this.players) say(context.for(player), crew);
  }

  // ---- ranks, and the end

  /** Who has done most comes first; who has done nothing is in no list. */
  get ranking(): Crew[] {
    return [...this.crews.values()].filter(({ damage }) => damage > 0).sort((one, other) => other.damage - one.damage);
  }

  /** From 1; -1 for who is not in the list. */
  placeOf(crew: Crew): number {
    return this.ranking.indexOf(crew) + 1 || -1;
  }

  /** The list as boards show it, the first ones and one's own place. */
  board(player: Player, most = 10): { myRank: net.CmdMyRankDataVO; rankInfos: net.CmdRankDataVO[] } {
    const own = this.crews.get(player.id);
    return {
      myRank: { myRank: own ? this.placeOf(own) : -1, myScore: Math.round(own?.damage ?? 0) },
      rankInfos: this.ranking
        .slice(0, most)
        .map(({ captain, player: who, damage }) =>
          rankRow(captain ? describeCaptain(captain) : describePlayer(who!), Math.round(damage)),
        ),
    };
  }

  /** Only the first end counts. Players stay until they leave. */
  end(context: Context, won: boolean) {
    if (this.isOver) return;
    this.inform(context);
    this.isOver = true;
    for (const crew of this.crews.values()) if (crew.player) this.plan.over?.(context.for(crew.player), crew, won);
    this.plan.ended?.(context, won);
  }
}

const isMonster = ({ type }: net.SpriteVO) => type === ESpriteType.Monster;

/** A player's place in such a fight. */
class Seat implements Battle {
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

  moved(_context: Context, vos: readonly net.SpriteLabileVO[], centerPos?: net.CmdPosVO | null) {
    const { fight, crew } = this;
    if (centerPos) crew.at = { x: centerPos.x, y: centerPos.y };
    fight.follow(crew, vos);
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
