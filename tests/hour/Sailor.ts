import { Diary } from './Diary';
import { type Control, controls } from './eyes';
import { Legs, type Point } from './Legs';
import { invites, Pages } from './Pages';
import type { PlayedGame } from './PlayedGame';

const battle = 'InsMainView';
/** The ways out of what lies over the islands: a defeat, or goods that offer themselves and cannot be used. */
const exits = ['btnQuit', 'btnWaive', 'btnClose'];
/**
 * Minutes: between two looks at the same red point, how long he waits for a task to move, how long he hunts when there is
 * nothing else to do, and how long he keeps away from whom he has lost to.
 */
const [careEvery, waitFor, huntFor, healFor] = [2, 0.5, 1, 1];
/** Before the next tap, in ms. */
const glance = 600;
/** The crew is another when it is so much stronger. */
const growth = 1.15;
/** The tracker has opened a window in which there was nothing to do. */
const patience = 3;

/**
 * Plays by what the screen offers, like somebody who reads no table: the guiding hand, the tracker, red points, golden
 * buttons. Whoever has beaten him meets him again when his crew has grown.
 */
export class Sailor {
  readonly diary: Diary;
  private readonly legs: Legs;
  private readonly pages: Pages;
  private readonly cared = new Map<string, number>();
  private task = '';
  private wish = '';
  private since = 0;
  private goal: Point | null = null;
  private huntsUntil = 0;
  private vain = 0;
  private defeat: { power: number; until: number } | null = null;

  constructor(private readonly game: PlayedGame) {
    this.diary = new Diary(game);
    this.legs = new Legs(game);
    this.pages = new Pages(game);
  }

  async play(minutes: number) {
    while (this.game.minute < minutes) {
      const { defeats } = this.diary;
      this.diary.look();
      if (this.diary.defeats > defeats) this.learn();
      await this.act(controls());
      await this.game.pass(glance);
    }
  }

  /** Next time the crew must be stronger. */
  private learn() {
    this.defeat = { power: this.diary.power, until: this.game.minute + healFor };
    this.cared.clear();
  }

  private async act(seen: Control[]) {
    if (seen.some(({ name }) => name === 'boxBg')) return this.tap(seen[0]); // the hand points at the topmost
    if (this.game.windows().at(-1) === battle) return this.legs.hunt();
    if (this.game.windows().length > 1) return this.pages.lookAround(seen);
    this.pages.leave();
    return this.sail(seen);
  }

  private async tap(control: Control) {
    this.game.press(control);
    await this.game.settle();
  }

  // ---- on the islands

  private async sail(seen: Control[]) {
    this.readTask();
    const named = (name: string) => seen.find(each => each.name === name);
    const [mark, tracker] = [named('uiMapGuide'), named('mainTask')];
    const place = mark && this.game.find('boxTips');
    if (place) {
      this.goal = this.legs.placeOf(place);
      return this.tap(mark);
    }
    if (!tracker) return this.uncover(seen);
    const call = seen.find(each => each !== tracker && (each.calls || invites(each)) && this.isDue(each));
    if (call) {
      this.pages.enter(false);
      return this.tap(call);
    }
    if (tracker.calls) return this.follow(tracker);
    if (this.isHealing || this.game.minute < this.huntsUntil) return this.legs.hunt(this.diary.level + 1);
    if (!this.goal || this.game.minute - this.since > waitFor) return this.follow(tracker);
    const person = this.legs.signAt(this.goal, seen);
    if (!person) return this.legs.goTo(this.goal);
    await this.tap(person);
    await this.game.pass(2000);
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
    this.vain = isLed ? this.vain + 1 : 0;
    this.pages.enter(isLed);
    if (this.vain < patience) return;
    this.vain = 0;
    this.pages.forget();
    this.huntsUntil = this.game.minute + huntFor;
  }

  /** Something lies over the tracker; or his story is over, and he goes on as he likes. */
  private async uncover(seen: Control[]) {
    const way = seen.find(invites) ?? seen.find(({ name }) => exits.includes(name)) ?? seen.find(each => each.isGolden);
    const isFree = seen.some(({ name }) => name.startsWith('fn#'));
    const next = way ?? (isFree ? seen.find(each => each.calls && this.isDue(each)) : seen[0]);
    if (next) return this.tap(next);
    if (isFree) return this.legs.hunt(this.diary.level + 1);
    await this.game.pass(1000);
  }

  private isDue({ name, calls }: Control): boolean {
    const pause = calls ? careEvery : careEvery / 10;
    if (this.game.minute - (this.cared.get(name) ?? Number.NEGATIVE_INFINITY) < pause) return false;
    this.cared.set(name, this.game.minute);
    return true;
  }
}
