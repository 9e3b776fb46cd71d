// A captain who plays the first week by its plan: what comes in, what he makes of it, how strong he is each evening.
import * as balance from '../balance';
import { festivalDays, festivalPacks, festivalPass, festivalRanks, festivalSign, festivalTasks } from '../festivals';
import type { Chance, Gift } from '../gifts';
import { donations, guildBossFor, guildChests } from '../guild';
import {
  capsuleChances,
  dailyTickets,
  firework,
  fireworks,
  wheel,
  wheelRanks,
  wheelSteps,
  wishes,
  wishSteps,
} from '../luck';
import { levelRewards, market, questionnaire, races } from '../occasions';
import { isFree, weeklyPacks } from '../offers';
import { levelsOf, passes } from '../passes';
import { campRewards, dailyAttempts, worldBossRanks } from '../sharedBosses';
import { dayOf, events, type PlannedFn } from '../week';
import { goods, materials } from './Captain';
import { fight, group, guard } from './fight';
import { Hour } from './Hour';

export interface Habit {
  minutes: number;
  /** Part of the daily tasks, entries of each instance, fights in tower and arena, draws that come with the tasks. */
  tasks: number;
  tickets: number;
  fights: number;
  draws: number;
  /** Part of what events ask for. */
  takesPart: number;
  /** What he buys on a day. */
  buys?: (day: number) => readonly Gift[];
}

/** What a day has brought and taken, in pieces. */
export type Flows = Record<string, { came: number; went: number; left: number }>;

/** The gifts of the first days that are there today: seven days' login, signing in, half of the carnival. */
const today: readonly (readonly Gift[])[] = [
  [['recruit-order', 3 + 3]],
  [
    ['star-stone', 10],
    ['recruit-order', 1],
  ],
  [['star-stone', 10]],
  [
    ['bound-diamond', 200],
    ['talent-leaf', 60],
    ['star-stone', 2],
  ],
  [
    ['recruit-order', 5 + 3],
    ['bound-diamond', 60],
  ],
  [['chest-gold', 3]],
  [
    ['recruit-order', 1 + 6],
    ['star-stone', 20],
  ],
];

const roles = ['warrior', 'shield', 'archer', 'support', 'mage'] as const;
const laterHeroes = { 30: 'xiaojin', 40: 'amu' };
const isOn = (fn: PlannedFn, day: number) => dayOf(events.find(event => event.fn === fn)!, day);

export class WeekPlayer {
  private readonly hour = new Hour();
  readonly me = this.hour.me;
  private floor = 0;
  private score = 0;
  private battles = 0;
  private recruits = 0;
  /** Pieces of things that are no growth by themselves. */
  private readonly purse = new Map<string, number>();
  private readonly spent = new Map<string, number>();
  private readonly took = new Map<string, number>();
  private readonly claimed = new Set<string>();
  flows: Flows = {};
  news: string[] = [];

  constructor(private readonly habit: Habit) {}

  day(day: number) {
    const { me, habit } = this;
    const before = this.snapshot();
    this.news = [];
    this.morning(day);
    const story = this.hour.task;
    if (story) this.hour.play(false, this.hour.now + habit.minutes);
    this.floor = Math.max(this.floor, this.hour.task ? 0 : 3);
    const rest = Math.max(0, habit.minutes * day - this.hour.now);
    const free = Math.min(habit.minutes, this.hour.task ? 0 : rest);
    // A third of his time goes to hunting, which brings half a minute a minute, and two fifths to tasks.
    this.earn(day, free * 0.55, ...goods);
    if (day > 1) this.work(day);
    this.together(day);
    this.takePart(day);
    this.gain(day, habit.buys?.(day) ?? []);
    this.claim(day);
    this.shop();
    for (const [level, name] of Object.entries(laterHeroes)) if (me.level >= Number(level)) me.join(name);
    if (!this.hour.task) me.places = Math.max(me.places, balance.crewSize(me.level));
    this.news.push(...me.open().map(way => `+ ${way}`));
    me.improve();
    this.climb();
    if (me.level >= 35) this.arena(day);
    me.improve();
    this.flows = this.since(before);
  }

  /** Whoever is behind the world learns faster. */
  private earn(day: number, minutes: number, ...what: readonly balance.Thing[]) {
    const learns = 1 + balance.catchUp(this.me.level, balance.worldLevel(day)) / 10_000;
    for (const thing of what) this.me.earn(minutes * (thing === 'exp' ? learns : 1), thing);
  }

  /** With VIP 3, which is 68 in money: an hour and a half more away, and instances are swept, so no ticket is left over. */
  private isVip = (day: number) => !!this.habit.buys && day > 3;

  private morning(day: number) {
    const away = this.isVip(day) ? 1.15 : 1;
    if (day > 1) this.earn(day, balance.daily('offline', this.me.level) * away, ...goods);
    this.gain(day, today[day - 1] ?? []);
    this.gain(day, [['bound-diamond', day > 1 ? 100 : 50]]);
    if (day > 1) for (const { gifts } of weeklyPacks.filter(isFree)) this.gain(day, gifts, this.habit.takesPart);
  }

  private work(day: number) {
    const { me, habit } = this;
    for (const source of ['dailyTasks', 'weeklyTasks'] as const)
      this.earn(day, balance.daily(source, me.level) * habit.tasks, ...goods, ...materials);
    this.gain(day, [['recruit-order', habit.draws]]);
    const tickets = (this.isVip(day) ? 2 : habit.tickets) * balance.daily('instance', me.level);
    this.earn(day, tickets, 'exp', 'gold');
    if (me.level >= 30) this.earn(day, tickets, 'wood', 'stone', 'gem-dust');
  }

  /** Guild, bosses, camps: from the day on which their level is there. */
  private together(day: number) {
    const { me, habit } = this;
    if (day > 1 && me.level >= 15) {
      const [free, wood, dear] = donations;
      this.gain(day, [free.reward], free.count);
      for (let count = 0; count < wood.count && me.pay({ wood: wood.cost[1] }); count++) this.gain(day, [wood.reward]);
      if ((habit.buys || habit.minutes > 60) && this.has('bound-diamond') >= dear.cost[1]) {
        this.put('bound-diamond', -dear.cost[1]);
        this.gain(day, [dear.reward]);
      }
      for (const { reward } of guildChests.slice(0, 4)) this.gain(day, reward);
      if (day % 2) this.gain(day, guildBossFor(me.level).dropReward);
    }
    if (me.level >= 45) for (let count = 0; count < 5 && me.pay({ wood: 4000 }); count++);
    if (me.level >= 30) this.gain(day, worldBossRanks[3].dropReward, dailyAttempts * habit.takesPart);
    if (me.level >= 45) this.gain(day, [...campRewards.winReward, ...campRewards.ranks[2].showReward], habit.takesPart);
  }

  private takePart(day: number) {
    const part = this.habit.takesPart;
    const place = part < 1 ? 3 : 2;
    const draws = (chances: readonly Chance[], count: number) => {
      for (const { gifts, of10000 } of chances) this.gain(day, gifts, (count * of10000) / 10_000);
    };
    for (const fn of ['ModuleActivity', 'XCQD'] as const) {
      const festival = isOn(fn, day);
      if (!festival) continue;
      const shells = festivalTasks[festival - 1].reduce((all, { reward }) => all + reward[1], 0) * part;
      const sign = festivalSign[festival - 1];
      this.gain(day, sign);
      for (const { gifts } of festivalPacks.filter(isFree)) this.gain(day, gifts, part);
      draws(wishes, 1 + shells + (sign[0][0] === 'wish-shell' ? sign[0][1] : 0));
      this.gain(
        day,
        [
          ['star-stone', 3],
          ['haul', 2],
        ],
        part,
      );
      if (festival < festivalDays) continue;
      this.gain(day, festivalRanks[place].reward);
      this.gain(day, [['recruit-order', 3]], part);
      this.gain(
        day,
        wishSteps.filter(({ needCount }) => needCount <= 10 + 15 * part).map(({ reward }) => reward),
      );
      this.gain(
        day,
        festivalPass.levels.flatMap(({ reward }) => reward),
        part,
      );
    }
    if (isOn('LuckyTurn', day)) draws(wheel, 1 + dailyTickets * part);
    if (isOn('LuckyTurn', day) === 2)
      this.gain(day, [...wheelSteps.slice(0, 2).map(({ reward }) => reward), ...wheelRanks[place].reward]);
    if (isOn('EggMachine', day)) draws(capsuleChances, dailyTickets * part);
    if (isOn('Fireworks', day)) draws(fireworks, firework.freeCount);
    if (isOn('NewQuestionnaire', day) === 1) this.gain(day, questionnaire);
    if (day === 7) this.gain(day, races.BusterRankPower[place + 1].reward);
    if (day === 5) this.gain(day, races.BusterRankLottery[place + 1].reward);
    if (day === 6) this.gain(day, races.BusterRankTower[place + 1].reward);
  }

  /** What waits until one has come so far: levels, passes, the stops of the market. */
  private claim(day: number) {
    const { me } = this;
    const once = (key: string, gifts: readonly Gift[]) => {
      if (this.claimed.has(key)) return;
      this.claimed.add(key);
      this.gain(day, gifts);
    };
    const counts: Partial<Record<PlannedFn, number>> = {
      ZhanLingLevel: me.level,
      ZhanLingTower: this.floor,
      ZhanLingArena: this.battles,
    };
    for (let level = 0; level < me.level; ) {
      level = me.level; // a logbook may open the next one
      for (const row of levelRewards) if (row.level <= me.level) once(`level ${row.level}`, row.reward);
    }
    for (const pass of passes)
      for (const { process, reward, superReward } of levelsOf(pass)) {
        if ((counts[pass.fn] ?? 0) < process) continue;
        once(`${pass.fn} ${process}`, reward);
        if (this.habit.buys && pass.fn === 'ZhanLingLevel' && day >= 4) once(`${pass.fn}+ ${process}`, superReward);
      }
    const stops = market.flat().filter(({ type }) => type !== 'Pay');
    const open = isOn('Market', day) ? Math.round((stops.length * (day - 1)) / 7) : 0;
    for (const stop of stops.slice(0, open)) once(stop.says, stop.reward);
  }

  /** Diamonds go to star stones when they are short, else to orders, as far as the shops have them. */
  private shop() {
    const buy = (gift: Gift, price: number) => {
      const count = Math.min(gift[1], Math.floor(this.has('bound-diamond') / price));
      this.put('bound-diamond', -count * price);
      this.gain(0, [[gift[0], count]]);
    };
    if (this.me.has('star-stone') < 60) buy(['star-stone', 40], 26);
    buy(['recruit-order', 15], 95);
  }

  private climb() {
    for (let tries = 0; !this.hour.task && tries < this.habit.fights; tries++) {
      const { level, guards, reward } = balance.tower(this.floor + 1);
      const foes = guards.map(kind => guard(level, kind));
      if (!fight(this.me.fighters, foes).won) return;
      this.floor++;
      this.me.takeAll(reward);
      if (this.floor % 10 === 0) this.me.choose(15);
    }
  }

  private arena(day: number) {
    this.score ||= balance.arenaScore(this.me.level);
    for (let bouts = 0; bouts < this.habit.fights / 2; bouts++, this.battles++) {
      const { crew, hero, level } = balance.arena(this.score);
      const foes = Array.from({ length: crew }, (_, index) => ({ ...hero, level, pause: 1.2, role: roles[index % 5] }));
      const { won } = fight(this.me.fighters, foes);
      this.score += won ? 40 : -30;
      if (won) this.earn(day, balance.sources.arenaWin, 'gold', 'stone', 'gem-dust');
    }
  }

  // ---- gifts

  /** Takes gifts at once for what they are good for. */
  private gain(day: number, gifts: readonly Gift[], factor = 1) {
    const { me } = this;
    for (const [item, count] of gifts) {
      const pieces = count * factor;
      const parcels = balance.daily('parcel', me.level) * pieces;
      if (item === 'haul') this.earn(day, parcels, 'meat');
      else if (item === 'logbook') this.earn(day, parcels, 'exp');
      else if (item === 'share') this.earn(day, parcels, 'gold');
      else if (item === 'guild-contribution') me.take('contribution', pieces);
      else if (item === 'chest-gold')
        this.gain(
          day,
          [
            ['bound-diamond', 50],
            ['star-stone', 2],
            ['recruit-order', 1.2],
          ],
          pieces,
        );
      else if ((materials as readonly string[]).includes(item)) me.take(item as balance.Thing, pieces);
      else this.put(item === 'diamond' ? 'bound-diamond' : item, pieces);
    }
    const orders = Math.floor(this.has('recruit-order'));
    this.put('recruit-order', -orders);
    this.recruits += orders;
    me.draw(orders);
    const shards = Math.floor(this.has('hero-choice'));
    this.put('hero-choice', -shards);
    me.choose(shards);
  }

  private has = (item: string) => this.purse.get(item) ?? 0;

  private put(item: string, count: number) {
    this.purse.set(item, this.has(item) + count);
    const book = count < 0 ? this.spent : this.took;
    book.set(item, (book.get(item) ?? 0) + Math.abs(count));
  }

  // ---- what one sees in the evening

  /** Seconds of a fight with a group of his level. */
  get group(): number {
    return fight(this.me.fighters, group(this.me.level, 4)).seconds;
  }

  get tower(): number {
    return this.floor;
  }

  get draws(): number {
    return this.recruits;
  }

  /** The main task at which the day ends. */
  get goal(): string {
    return this.hour.task?.name ?? '';
  }

  private snapshot() {
    const { me, took, spent } = this;
    const things = new Map([...me.received].map(([thing, count]) => [thing, [count, me.has(thing)] as const]));
    return { things, took: new Map(took), spent: new Map(spent) };
  }

  private since({ things, took, spent }: ReturnType<WeekPlayer['snapshot']>): Flows {
    const flows: Flows = {};
    for (const [thing, count] of this.me.received) {
      const [had, held] = things.get(thing) ?? [0, 0];
      const came = count - had;
      const left = this.me.has(thing);
      flows[thing] = { came, went: came + held - left, left };
    }
    for (const [item, count] of this.took) {
      const went = (this.spent.get(item) ?? 0) - (spent.get(item) ?? 0);
      flows[item] = { came: count - (took.get(item) ?? 0), went, left: this.has(item) };
    }
    return flows;
  }
}
