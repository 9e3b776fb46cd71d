import { ESpriteType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFinishType, type InsLvRef, type InsRef } from '#instance/ins/insRefs';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../../Context';
import type { Captain } from '../../captains/captains';
import { ErrorCode } from '../../ErrorCode';
import { progress } from '../../progress';
import type { World } from '../../World';
import { heroesOf } from '../fighters';
import { describeSelf, joinBattle, leaveFight } from '../fights';
import { Crew } from './Crew';
import { Guests } from './Guests';
import { Muster } from './Muster';
import { News } from './News';
import type { Point } from './Point';
import { Seat } from './Seat';
import type { SharedPlan } from './SharedPlan';

const second = 1000;
const beat = second / 2;
/** So long a client may tell of somebody who has just been felled as if he stood. */
const onItsWay = second;
/** Clients let others' heroes strike from so much farther away than their skills say; pixels. */
const longArm = 96;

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
 * Time passes while a player is there, or to the end if the plan says so. Whoever loses his line stays, and hears afterwards
 * what he has missed; his crew leaves when his session ends. All else that happens is a method: `add` brings sprites, `harm`
 * hurts them, `raise` lets a crew stand up, `tell` reaches all players, `end` is the end. What the captains go for is one of
 * the `GuestRules`.
 */
export class SharedFight extends Muster {
  readonly uid: number;
  readonly ins: InsRef;
  readonly level: InsLvRef;
  private readonly guests: Guests;
  startTime: number;
  isOver = false;
  private readonly tables: { skills: World['tables']['SkillRef']; heroes: World['tables']['GeneralRef'] };
  private readonly news = new News();
  private isBeating = false;
  private hasNewRanks = false;
  /** Half seconds that have passed while somebody was there. */
  beats = 0;

  constructor(
    context: Context,
    readonly plan: SharedPlan,
  ) {
    super();
    const { world } = context;
    this.uid = world.nextUid();
    this.ins = context.row('InsRef', plan.insId);
    this.level =
      world.tables.InsLvRef?.find(({ insId, lv }) => insId === plan.insId && lv === 1) ??
      context.fail(ErrorCode.NotFound);
    this.startTime = plan.startsAt ?? context.now();
    this.tables = { skills: world.tables.SkillRef, heroes: world.tables.GeneralRef };
    for (const sprite of plan.foes ?? []) this.sprites.set(sprite.uid, sprite);
    this.guests = new Guests(this, plan);
  }

  // ---- who is there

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
    if (isNew && !this.plan.isPeaceful) progress(context, ConditionType.Instance, this.ins.type);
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

  describe(): net.CmdInsData {
    const sprites = [...this.sprites.values()].filter(({ uid }) => this.isAlive(uid));
    const { uid, ins, level, startTime } = this;
    return { uid, refId: ins.refId, lv: level.lv, sprites, rewards: [], players: this.describeAll(), startTime };
  }

  // ---- lives

  /** Somebody who belongs to no crew comes in the middle of it, or comes back under his number. */
  add(...sprites: net.SpriteVO[]) {
    for (const sprite of sprites) {
      const isBack = this.sprites.has(sprite.uid);
      this.sprites.set(sprite.uid, sprite);
      if (isBack) this.news.rise(sprite.uid);
      else this.news.appear(sprite);
    }
  }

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
    crew.dead.set(target.uid, context.now());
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
  follow(context: Context, crew: Crew, vos: readonly net.SpriteLabileVO[]) {
    for (const { uid, pos, hp } of vos) {
      const sprite = this.sprites.get(uid);
      const owner = this.crewOf(uid);
      if (!sprite || (owner && owner !== crew)) continue;
      if (pos) sprite.labile.pos = pos;
      if (!owner) continue;
      if (hp && hp.cur > 0) this.know(context, owner, sprite, hp.cur);
      this.news.walk(uid);
    }
    this.news.move(crew);
  }

  /** Whoever has fallen and stands again, by a spell or at the start, does so on his client, which only tells. */
  private know(context: Context, crew: Crew, { uid, labile }: net.SpriteVO, life: number) {
    const fallen = crew.dead.get(uid);
    if (fallen !== undefined && context.now() - fallen < onItsWay) return; // he has not heard of it yet
    if (labile.hp) labile.hp.cur = Math.min(life, labile.hp.max);
    if (!crew.dead.delete(uid)) return;
    Object.assign(crew, { downSince: 0, lastFoe: null });
    this.news.rise(uid);
  }

  /** How far a hero strikes: by his own skill, and at most where others' clients lead him. */
  reachOf({ id, skillList: [blow] }: net.SpriteVO): { own: number; most: number } {
    const { skills = [], heroes } = this.tables;
    const own = skills.find(({ skillId }) => skillId === blow)?.atkDis ?? 0;
    const sight = heroes?.find(({ refId }) => refId === id)?.atkDis ?? Number.POSITIVE_INFINITY;
    return { own, most: Math.min(own + longArm, sight) };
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
  private inform(context: Context, isLast = false) {
    const isForRanks = this.hasNewRanks && (isLast || this.beats % 2 === 0);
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

  // ---- the end

  /** Only the first end counts. Players stay until they leave. */
  end(context: Context, won: boolean) {
    if (this.isOver) return;
    this.inform(context, true);
    this.isOver = true;
    for (const crew of this.crews.values()) if (crew.player) this.plan.over?.(context.for(crew.player), crew, won);
    this.plan.ended?.(context, won);
  }
}

const isMonster = ({ type }: net.SpriteVO) => type === ESpriteType.Monster;
