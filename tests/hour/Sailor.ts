import type { Sight } from '#engine/inspect';
import { AppFacade } from '#frame/AppFacade';
import { Calls } from './Calls';
import { Diary } from './Diary';
import { type Control, controls, houses } from './eyes';
import { Legs, type Point } from './Legs';
import { invites, Pages } from './Pages';
import type { PlayedGame } from './PlayedGame';

const battle = 'InsMainView';
/** What the main screen shows only while it runs. */
const event = 'mainQuickOpen';
/** The ways out of what lies over the islands: a defeat, or goods that offer themselves and cannot be used. */
const exits = ['btnQuit', 'btnWaive', 'btnClose'];
/**
 * Minutes: how long he waits for a task to move, how long he hunts when there is nothing else to do, and how long he keeps
 * away from whom he has lost to.
 */
const [waitFor, huntFor, healFor] = [0.5, 1, 1];
/** Until the camera has come to the place of a task; ms. Who asks again meanwhile is led there. */
const lookTime = 1500;
/** So many minutes longer he may have looked after other things than after his task. */
const head = 3;
/** So many minutes before he leaves he fetches what has become his meanwhile. */
const lastLook = 1.5;
/** Minutes in which he has been everywhere. */
const longestRound = 15;
/** Between two looks at what offers itself without a red point. */
const offerEvery = 0.2;
/** After so many minutes without a foe there is nothing to fight for. */
const lull = 0.25;
/** Before the next tap, in ms. */
const glance = 600;
/** So long he watches where the camera flies; ms. */
const flight = 1500;
/** The crew is another when it is so much stronger. */
const growth = 1.15;
/** The tracker has opened a window in which there was nothing to do. */
const patience = 3;

const footOf = ({ x, y, width, height }: Sight): Point => ({ x: x + width / 2, y: y + height });

/**
 * Plays by what the screen offers, like somebody who reads no table: the guiding hand, the tracker, red points, golden
 * buttons. Whoever has beaten him meets him again when his crew has grown.
 */
export class Sailor {
  readonly diary: Diary;
  private readonly legs: Legs;
  private readonly pages: Pages;
  private readonly calls = new Calls();
  /** When he has last taken what offered itself. */
  private readonly taken = new Map<string, number>();
  private task = '';
  private wish = '';
  private since = 0;
  private goal: Point | null = null;
  /** A house that calls him, and until when he looks for its door. */
  private house: { place: Point; until: number } | null = null;
  private huntsUntil = 0;
  /** Minutes that he has spent on what calls beside his task, less those on the islands. */
  private aside = 0;
  private isAside = false;
  private isTidying = false;
  private hasJoined = false;
  private foeSeen = 0;
  private vain = 0;
  private defeat: { power: number; until: number } | null = null;

  constructor(private readonly game: PlayedGame) {
    this.diary = new Diary(game);
    this.legs = new Legs(game);
    this.pages = new Pages(game);
  }

  async play(minutes: number) {
    this.calls.renew();
    this.aside = 0;
    this.hasJoined = false;
    let isLeaving = false;
    while (this.game.minute < minutes) {
      const before = this.game.minute;
      if (!isLeaving && before > minutes - lastLook) {
        isLeaving = true;
        this.calls.renew();
        this.aside = 0;
      }
      await this.step();
      this.aside = Math.max(0, this.aside + (this.isAside ? 1 : -1) * (this.game.minute - before));
    }
  }

  private async step() {
    const { defeats } = this.diary;
    this.diary.look();
    if (this.diary.defeats > defeats) this.learn();
    await this.act(controls());
    await this.game.pass(glance);
  }

  /** In the harbour he looks once after all that calls, and behind those doors; his task waits. */
  async tidy(doors: readonly number[]) {
    this.calls.renew();
    this.pages.forget();
    const way = controls().find(({ name }) => name === 'btnBackCity');
    if (way) await this.tap(way);
    await this.game.pass(5000);
    this.aside = 0;
    const end = this.game.minute + longestRound;
    for (const fnId of doors) {
      AppFacade.it.sendJumpByFnId(fnId);
      await this.game.pass(1000);
      this.pages.enter(true);
      while (this.game.windows().length > 1 && this.game.minute < end) await this.step();
    }
    this.isTidying = true;
    while (this.isTidying && this.game.minute < end) await this.step();
    this.isTidying = false;
  }

  /** Next time the crew must be stronger. */
  private learn() {
    this.defeat = { power: this.diary.power, until: this.game.minute + healFor };
    this.pages.lose();
    this.calls.renew();
  }

  private async act(seen: Control[]) {
    if (seen.some(({ name }) => name === 'boxBg')) return this.tap(seen[0]); // the hand points at the topmost
    if (this.game.windows().at(-1) === battle) return this.fight(seen);
    this.foeSeen = this.game.minute;
    if (this.game.windows().length > 1) return this.pages.lookAround(seen);
    this.pages.leave();
    return this.sail(seen);
  }

  private async tap(control: Control) {
    this.game.press(control);
    await this.game.settle();
  }

  /** Where nobody fights, as in his guild's hall, he looks after what calls, and leaves. */
  private async fight(seen: Control[]) {
    if (!this.legs.isPeaceful) this.foeSeen = this.game.minute;
    else if (this.seesHouse()) return this.visit(seen);
    const way = this.game.minute - this.foeSeen > lull && seen.find(({ name }) => exits.includes(name));
    return way ? this.tap(way) : this.legs.hunt();
  }

  // ---- on the islands

  private async sail(seen: Control[]) {
    this.readTask();
    this.isAside = false;
    const named = (name: string) => seen.find(each => each.name === name);
    const [mark, tracker] = [named('uiMapGuide'), named('mainTask')];
    const place = mark && this.game.find('boxTips');
    if (place) {
      this.goal = this.legs.placeOf(place);
      return this.tap(mark);
    }
    if (!tracker) return this.uncover(seen);
    for (const { name, calls } of seen) if (!calls) this.calls.isOut(name);
    const now = this.game.minute;
    const isFree = this.aside < head;
    const calling = isFree ? seen.filter(each => each !== tracker && each.calls) : [];
    const call = this.offer(seen) ?? this.joinEvent(seen) ?? this.calls.follow(calling, now);
    if (call) {
      this.isAside = call.calls;
      this.pages.enter(false);
      return this.tap(call);
    }
    if (tracker.calls) return this.follow(tracker);
    if (isFree && this.seesHouse()) return this.visit(seen);
    if (this.isTidying) {
      this.isTidying = false;
      return;
    }
    if (this.isHealing || this.game.minute < this.huntsUntil) return this.legs.hunt(this.diary.level + 1);
    if (!this.goal || this.game.minute - this.since > waitFor) return this.follow(tracker);
    const person = this.legs.signAt(this.goal, seen);
    if (!person) return this.legs.goTo(this.goal);
    await this.tap(person);
    await this.game.pass(2000);
  }

  private seesHouse(): boolean {
    if (this.house && this.game.minute > this.house.until) this.house = null;
    const next = this.house ? undefined : this.calls.follow(houses(), this.game.minute);
    if (next) this.house = { place: this.legs.placeOf(footOf(next)), until: this.game.minute + waitFor };
    return !!this.house;
  }

  /** Through the door of the house that calls. */
  private async visit(seen: Control[]) {
    const { place } = this.house!;
    const door = this.legs.signAt(place, seen);
    if (!door) return this.legs.goTo(place);
    this.house = null;
    this.isAside = true;
    this.pages.enter(true);
    await this.tap(door);
  }

  private get isHealing(): boolean {
    const { defeat } = this;
    if (defeat && (this.game.minute > defeat.until || this.diary.power > defeat.power * growth)) this.defeat = null;
    return !!this.defeat;
  }

  /** The tracker says "赶走3只红钳蟹 (1/3)". */
  private readTask() {
    const wish = this.game.texts().find(text => /\(\d+\/\d+\)/.test(text)) ?? '';
    if (!wish || wish === this.wish) return;
    this.wish = wish;
    this.since = this.game.minute;
    this.pages.praise();
    const [task] = wish.split('(');
    if (task === this.task) return;
    this.task = task;
    this.pages.forget();
    this.goal = null;
    this.defeat = null;
    this.diary.goal = task.trim();
    this.diary.tell(this.diary.goal);
  }

  /** Asks the tracker where to go, or what to do; when that was in vain, he wants more than he has. */
  private async follow(tracker: Control) {
    this.since = this.game.minute;
    await this.tap(tracker);
    const isLed = this.game.windows().length > 1;
    if (!isLed) await this.game.pass(lookTime);
    this.vain = isLed ? this.vain + 1 : 0;
    this.pages.enter(isLed);
    if (!isLed) await this.game.pass(flight);
    if (this.vain < patience) return;
    this.vain = 0;
    this.pages.forget();
    this.huntsUntil = this.game.minute + huntFor;
  }

  /** Something lies over the tracker; or his story is over, and he goes on as he likes. */
  private async uncover(seen: Control[]) {
    const way = seen.find(invites) ?? seen.find(({ name }) => exits.includes(name)) ?? seen.find(each => each.isGolden);
    const isFree = seen.some(({ name }) => name.startsWith('fn#'));
    const calling = seen.filter(({ calls }) => calls);
    const next = way ?? (isFree ? this.calls.follow(calling, this.game.minute) : seen[0]);
    if (next) return this.tap(next);
    if (isFree) return this.legs.hunt(this.diary.level + 1);
    await this.game.pass(1000);
  }

  /** Once each time he plays, when it has begun. */
  private joinEvent(seen: Control[]): Control | undefined {
    const next = this.hasJoined ? undefined : seen.find(({ name, text }) => name === event && /结束/.test(text));
    if (next) this.hasJoined = true;
    return next;
  }

  /** What is his for the asking. */
  private offer(seen: Control[]): Control | undefined {
    const { minute } = this.game;
    const isDue = ({ name }: Control) => minute - (this.taken.get(name) ?? Number.NEGATIVE_INFINITY) > offerEvery;
    const next = seen.find(each => !each.calls && invites(each) && isDue(each));
    if (next) this.taken.set(next.name, minute);
    return next;
  }
}
