import { ESpriteType } from '#combat/enums';
import { EAttrType } from '#frame/enums/EAttrType';
import type { net } from '#protocol';
import { tempo } from '../../../content/balance/balance';
import { battleground } from '../../../content/maps/battleground';
import type { Context } from '../../Context';
import type { Captain } from '../../captains/captains';
import { chance } from '../../captains/chance';
import { heroesOf } from '../fighters';
import { Crew } from './Crew';
import { distance, type Point } from './Point';
import type { SharedFight } from './SharedFight';

/** How the other captains fight. */
export interface GuestRules {
  /** What a captain goes for, and then strikes or holds; if nothing is said, the nearest monster, or else hero. */
  aimOf?(crew: Crew): net.SpriteVO | Point | null;
  /** The client of a player who is struck by them judges that itself, as in arenas and battles of camps. */
  isJudgedByClients?: boolean;
  /** How far from the middle of a place they stand that they go for; pixels. Many at one place need more. */
  room?: number;
  /** Whoever has fallen is out of it. */
  isFinal?: boolean;
  /** Beside what they do to monsters; heroes have little life for their strength. */
  harmToHeroes?: number;
  /** So many of each crew come along, the strongest; all of them, if nothing is said. */
  heroesOfGuest?: number;
}

const second = 1000;
/** They arrive within this time, and stand again after that. */
const [arrival, rest] = [20 * second, 10 * second];
/** What a squad walks in a second; pixels. */
const stride = 240;
/** A third of them come late, stand at the wrong place or think long. */
const careless = 1 / 3;
/** How often they look for somebody else to strike. */
const reconsiders = 3 * second;
/** Nobody stands closer to a hero, or to a beast. */
const near = { hero: 90, beast: 150 };
/** Two crews that are so close fight each other. */
const face = 230;
/** From the middle of a place where nobody else is. */
const narrow = 40;
/** So much of their reach they keep at least, and so much more some of them. */
const [usual, spread] = [0.75, 0.3];
/** Nobody goes to the very end of it: his target moves. */
const enough = 0.88;
/** They leave the side free from which one comes: whoever arrives sees what he is going to fight. Radians. */
const free = 3.3;
/** Where he has no room he goes round his target, radians, or comes nearer. */
const turns = [0, 0.5, -0.5, 1, -1, 1.5, -1.5, 2, -2, 2.5, -2.5, 3];
const shares = [1, 0.8, 0.6];
/** And so near where it is not sure that there is any: at least somebody stands in the middle of it. */
const close = 0.25;
/** So much room each hero has among others, or a whole crew would look like one of them. Around beasts there is none. */
const elbow = 45;

interface Guest {
  crew: Crew;
  captain: Captain;
  comesAt: number;
  /** Where he stands around his target, from 0 to 1: each has a side of his own. */
  side: number;
  /** Where he has landed. */
  home: Point;
  aim: net.SpriteVO | Point | null;
  aimedAt: number;
  /** Where he is going, and when he will be there. */
  to: Point;
  arrivesAt: number;
}

const isSprite = (aim: net.SpriteVO | Point): aim is net.SpriteVO => 'labile' in aim;
const angleFrom = (one: Point, other: Point) => Math.atan2(other.y - one.y, other.x - one.x);
const placeOf = (aim: net.SpriteVO | Point): Point => (isSprite(aim) ? (aim.labile.pos ?? { x: 0, y: 0 }) : aim);

/**
 * The other captains in a fight of many. They come a few at a time, stand where their clients would, strike as hard as their
 * crews are strong, fall, and come back.
 */
export class Guests {
  private readonly list: Guest[] = [];
  /** Each monster strikes one crew until that has fallen. */
  private readonly victims = new Map<number, Crew>();
  private readonly isFree: ((place: Point) => boolean) | null;

  constructor(
    private readonly fight: SharedFight,
    private readonly rules: GuestRules,
  ) {
    this.isFree = battleground(fight.level.sceneId);
  }

  invite(captains: readonly Captain[], now: number, within = arrival) {
    for (const captain of captains) {
      if (this.fight.crews.has(captain.id)) continue;
      const { id, nickname: name, personality, serverId } = captain;
      const who = this.fight.sided({ playerId: id, name, campId: id, personality, serverId });
      const crew = new Crew(id, who, null, captain);
      this.fight.crews.set(id, crew);
      const late = chance(id, 3) < careless ? 1.5 : 1;
      this.list.push({
        ...{ crew, captain, home: crew.at, aim: null, aimedAt: 0, to: crew.at, arrivesAt: 0 },
        comesAt: now + within * late * chance(id, this.fight.uid),
        side: (this.list.length * 0.618) % 1, // neighbours do not come one after the other
      });
    }
  }

  /** They do what they would do in so many ms. */
  live(context: Context, elapsed: number, now = context.now()) {
    for (const guest of this.list) {
      const { crew } = guest;
      if (!crew.isInside && now >= guest.comesAt) this.arrive(context, guest);
      else if (!this.rules.isFinal && crew.downSince && now - crew.downSince >= rest) this.comeBack(context, guest);
      if (crew.isStanding) this.act(context, guest, elapsed, now);
    }
    for (const each of this.fight.foesOf(-1))
      if (each.type === ESpriteType.Monster) this.suffer(context, each, elapsed);
  }

  private arrive(context: Context, guest: Guest) {
    const { crew, captain: player } = guest;
    const at = this.fight.startOf(context, crew);
    const { heroesOfGuest } = this.rules;
    const ids = heroesOfGuest ? player.generals.slice(0, heroesOfGuest) : undefined;
    const heroes = heroesOf(context, this.fight.level.sceneId, { player, ids, at, camp: crew.camp });
    this.fight.enter(context, crew, heroes, at);
    for (const hero of heroes) this.send(hero, at, angleFrom(at, placeOf(hero)), distance(at, placeOf(hero)));
    this.stay(guest, at);
  }

  private comeBack(context: Context, guest: Guest) {
    const at = this.fight.startOf(context, guest.crew);
    this.fight.raise(context, guest.crew, at);
    this.stay(guest, at);
  }

  private stay(guest: Guest, at: Point) {
    Object.assign(guest, { home: at, aim: null, aimedAt: 0, to: at, arrivesAt: 0 });
  }

  private act(context: Context, guest: Guest, elapsed: number, now: number) {
    const { aim } = guest;
    const isGone = !!aim && isSprite(aim) && !this.fight.isAlive(aim.uid);
    if (!aim || isGone || now - guest.aimedAt >= reconsiders) this.choose(guest, now);
    this.walk(guest, now, elapsed);
    if (guest.aim && isSprite(guest.aim) && now >= guest.arrivesAt) this.strike(context, guest, guest.aim, elapsed);
  }

  private choose(guest: Guest, now: number) {
    const { crew } = guest;
    const aim = this.rules.aimOf ? this.rules.aimOf(crew) : this.nearest(crew);
    Object.assign(guest, { aim, aimedAt: now });
    if (!aim) return;
    if (isSprite(aim) && aim.type !== ESpriteType.Monster) return this.closeIn(guest, aim, now);
    const { x, y } = placeOf(aim);
    const away = isSprite(aim) ? near.beast : (this.rules.room ?? narrow);
    const angle = this.angleOf(guest, { x, y });
    const to = { x: x + Math.cos(angle) * away, y: y + Math.sin(angle) * away };
    if (distance(to, guest.to) > near.hero) this.setOut(guest, to, angle, aim, now);
    else if (isSprite(aim)) this.keepUp(guest, aim);
  }

  /** Heroes move as well: each goes half the way, until they stand face to face. */
  private closeIn(guest: Guest, foe: net.SpriteVO, now: number) {
    const { at } = guest.crew;
    const { x, y } = placeOf(foe);
    const far = distance(at, { x, y });
    if (far <= face) return this.keepUp(guest, foe);
    const angle = Math.atan2(at.y - y, at.x - x);
    const left = Math.max(near.beast, far > 2 * face ? far / 2 : 0);
    const to = { x: x + Math.cos(angle) * left, y: y + Math.sin(angle) * left };
    this.setOut(guest, to, angle, left > near.beast ? to : foe, now);
  }

  private angleOf({ side, home }: Guest, { x, y }: Point): number {
    return Math.atan2(home.y - y, home.x - x) + free / 2 + side * (2 * Math.PI - free);
  }

  private nearest(crew: Crew): net.SpriteVO | null {
    const foes = this.fight.foesOf(crew.camp);
    const monsters = foes.filter(({ type }) => type === ESpriteType.Monster);
    const far = (each: net.SpriteVO) => distance(crew.at, placeOf(each));
    return (monsters.length ? monsters : foes).reduce<net.SpriteVO | null>(
      (best, each) => (best && far(best) <= far(each) ? best : each),
      null,
    );
  }

  /** Their clients walk them: they are told once where each hero is going to stand. */
  private setOut(guest: Guest, to: Point, angle: number, aim: net.SpriteVO | Point, now: number) {
    const { crew } = guest;
    Object.assign(guest, { to, arrivesAt: now + (distance(crew.at, to) / stride) * second });
    for (const [index, hero] of crew.heroes.entries()) {
      const side = angle + (index - (crew.heroes.length - 1) / 2) * 0.16;
      const away = isSprite(aim) ? this.distanceTo(aim, hero, guest) : (this.rules.room ?? narrow) + 14 * index;
      this.send(hero, placeOf(aim), side, away, this.placesBeside(hero, aim));
    }
  }

  /** The target has moved: whoever does not reach it any more goes after it. */
  private keepUp(guest: Guest, foe: net.SpriteVO) {
    const at = placeOf(foe);
    for (const hero of guest.crew.living) {
      if (this.reaches(hero, foe)) continue;
      const away = this.distanceTo(foe, hero, guest);
      this.send(hero, at, angleFrom(at, placeOf(hero)), away, this.placesBeside(hero, foe));
    }
  }

  private placesBeside(hero: net.SpriteVO, aim: net.SpriteVO | Point): Point[] {
    if (isSprite(aim) && aim.type === ESpriteType.Monster) return [];
    return this.fight.foesOf(-1).flatMap(each => (each === hero ? [] : [placeOf(each)]));
  }

  private distanceTo(foe: net.SpriteVO, hero: net.SpriteVO, { captain }: Guest): number {
    const reach = this.fight.reachOf(hero);
    const isOff = chance(captain.id, 5) < careless / 2; // he has misjudged the distance
    const least = foe.type === ESpriteType.Monster ? near.beast : near.hero;
    const more = 1 + spread * chance(captain.id, 7);
    return Math.min(enough * reach.most, more * Math.max(least, usual * reach.own) + (isOff ? 50 : 0));
  }

  private reaches = (hero: net.SpriteVO, foe: net.SpriteVO) =>
    distance(placeOf(hero), placeOf(foe)) <= this.fight.reachOf(hero).most;

  private send(hero: net.SpriteVO, { x, y }: Point, angle: number, away: number, others: readonly Point[] = []) {
    const at = (share: number, turn = 0) => ({
      x: Math.round(x + Math.cos(angle + turn) * away * share),
      y: Math.round(y + Math.sin(angle + turn) * away * share),
    });
    const { isFree } = this;
    const places = shares.flatMap(share => turns.map(turn => at(share, turn)));
    const canStand = (place: Point) => !isFree || isFree(place);
    const hasRoom = (place: Point) => canStand(place) && others.every(other => distance(other, place) >= elbow);
    const place = places.find(hasRoom) ?? places.find(canStand) ?? at(close);
    hero.labile.pos = { ...place, dir: 0 };
    this.fight.walk(hero.uid);
  }

  private walk(guest: Guest, now: number, elapsed: number) {
    const { crew, to, arrivesAt } = guest;
    const left = distance(crew.at, to);
    if (!left) return;
    const share = now >= arrivesAt ? 1 : Math.min(1, (stride * elapsed) / second / left);
    this.fight.move(crew, { x: crew.at.x + (to.x - crew.at.x) * share, y: crew.at.y + (to.y - crew.at.y) * share });
  }

  private strike(context: Context, { crew, captain }: Guest, target: net.SpriteVO, elapsed: number) {
    const victim = this.fight.crewOf(target.uid);
    const strikers = crew.living.filter(hero => this.reaches(hero, target));
    if (!strikers.length || (victim?.player && this.rules.isJudgedByClients)) return;
    const attack = strikers.reduce((sum, hero) => sum + attackOf(hero), 0);
    const luck = 0.8 + 0.4 * context.random();
    const mercy = victim ? (this.rules.harmToHeroes ?? 0.3) : 1;
    const damage = Math.round((attack * tempo(captain.level) * luck * mercy * elapsed) / second);
    const by = strikers[Math.floor(context.random() * strikers.length)];
    this.fight.blow(context, by, target, damage);
  }

  /** What players' heroes suffer from monsters their own clients know. */
  private suffer(context: Context, monster: net.SpriteVO, elapsed: number) {
    const ref = context.world.row('MonsterRef', monster.id);
    const before = this.victims.get(monster.uid);
    const standing = this.list.map(({ crew }) => crew).filter(crew => crew.isStanding && crew.camp !== monster.campId);
    if (!ref || !standing.length) return;
    const crew = before?.isStanding ? before : standing[Math.floor(context.random() * standing.length)];
    this.victims.set(monster.uid, crew);
    const damage = (attackOf(monster) * elapsed) / Math.max(500, ref.atkSpeed);
    this.fight.harm(context, crew.living[0], Math.round(damage), null);
  }
}

const attackOf = ({ attrs }: net.SpriteVO): number => attrs.find(({ key }) => key === EAttrType.attack)?.value ?? 0;
