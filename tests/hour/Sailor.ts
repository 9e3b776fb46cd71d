import { Diary } from './Diary';
import { type Control, controls } from './eyes';
import { Legs, type Point } from './Legs';
import type { PlayedGame } from './PlayedGame';

const closers = ['btnClose', 'btnBack', 'btnReturn', 'btnCancel', 'boxClose', 'btnQuit'];
/** The purses lead to the shop, and the testers' window is not for him. */
const elsewhere = /^(imgAdd|res\d|btnHelp|btnRule|btnGm)$/;
/** What may be his he takes more often. */
const gift = /^(领取|打开|免费|一键领取)$/;
const battle = 'InsMainView';
/** He plays without paying. */
const price = /[¥￥]/;
/** So often he tries one thing, so many taps he stays in a window, and so many he spends there on what asks for nothing. */
const [patience, stay, curiosity] = [3, 40, 6];
/** A window that so many taps do not close holds him for ever. */
const trapped = 120;
/** "Tap beside it to close": nothing ever stands so low; pixels. */
const blank = 1250;
/** Between two looks at the same red point, how long he waits for a task to move, and how long he hunts; minutes. */
const [careEvery, waitFor, huntFor] = [2, 0.5, 1];

/**
 * Plays by what the screen offers, like somebody who reads no table: the guiding hand, the tracker, red points, golden
 * buttons.
 */
export class Sailor {
  readonly diary: Diary;
  private readonly legs: Legs;
  private readonly tried = new Map<string, number>();
  private readonly ever = new Map<string, number>();
  private readonly cared = new Map<string, number>();
  private task = '';
  private wish = '';
  private since = 0;
  private goal: Point | null = null;
  private huntsUntil = 0;
  /** How often the tracker has opened a window in which there was nothing to do. */
  private vain = 0;
  private isLed = false;
  private guesses = 0;
  private taps = 0;

  constructor(private readonly game: PlayedGame) {
    this.diary = new Diary(game);
    this.legs = new Legs(game);
  }

  async play(minutes: number) {
    while (this.game.minute < minutes) {
      this.diary.look();
      await this.act(controls());
      await this.game.pass(300);
    }
  }

  private async act(seen: Control[]) {
    if (seen.some(({ name }) => name === 'boxBg')) return this.tap(seen[0]); // the hand points at the topmost
    if (this.game.windows().at(-1) === battle) return this.legs.hunt();
    if (this.game.windows().length > 1) return this.lookAround(seen);
    this.taps = 0;
    return this.sail(seen);
  }

  private async tap(control: Control) {
    this.game.press(control);
    await this.game.settle();
  }

  // ---- in a window

  /** First what calls, then what is golden, then the way out. */
  private async lookAround(seen: Control[]) {
    const window = this.game.windows().at(-1)!;
    if (++this.taps > trapped) throw new Error(`${window} cannot be left: ${this.game.texts().join(' | ')}`);
    const keyOf = ({ name, text, x, y }: Control) => `${window} ${name} ${text} ${Math.round(x)} ${Math.round(y)}`;
    const triesOf = (each: Control) => this.tried.get(keyOf(each)) ?? 0;
    const open = seen.filter(
      each => !closers.includes(each.name) && !price.test(each.text) && triesOf(each) < patience,
    );
    const asks = this.seldom(open.filter(each => each.calls)) ?? this.seldom(open.filter(each => each.isGolden));
    const next = this.taps < stay ? (asks ?? this.guess(open.filter(each => !triesOf(each)))) : undefined;
    if (next) {
      this.ever.set(next.name, (this.ever.get(next.name) ?? 0) + 1);
      this.tried.set(keyOf(next), triesOf(next) + (gift.test(next.text) ? 1 / patience : 1));
      return this.tap(next);
    }
    const way = seen.find(({ name }) => closers.includes(name));
    if (way) return this.tap(way);
    const covered = controls().length;
    this.game.press({ x: 0, y: 0, width: 720, height: 2 * blank });
    await this.game.pass(1000);
    const other = seen[this.taps % Math.max(1, seen.length)];
    if (other && controls().length === covered) await this.tap(other);
  }

  /** Everybody gets his turn. */
  private seldom(choice: Control[]): Control | undefined {
    const timesOf = ({ name }: Control) => this.ever.get(name) ?? 0;
    return choice.sort((one, other) => timesOf(one) - timesOf(other))[0];
  }

  /** Where his task has led him he also tries what does not ask for it. */
  private guess(fresh: Control[]): Control | undefined {
    if (!this.isLed || this.guesses >= curiosity) return undefined;
    this.guesses++;
    return fresh.findLast(({ name }) => !elsewhere.test(name));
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
    const call = seen.find(each => each !== tracker && each.calls && this.isDue(each));
    if (call) return this.tap(call);
    if (this.game.minute < this.huntsUntil) return this.legs.hunt(this.diary.level + 2);
    if (tracker.calls || !this.goal || this.game.minute - this.since > waitFor) return this.follow(tracker);
    const person = this.legs.signAt(this.goal, seen);
    if (!person) return this.legs.goTo(this.goal, seen);
    await this.tap(person);
    await this.game.pass(2000);
  }

  /** The tracker says "赶走3只红钳蟹 (1/3)". */
  private readTask() {
    const wish = this.game.texts().find(text => /\(\d+\/\d+\)/.test(text)) ?? '';
    if (!wish || wish === this.wish) return;
    this.wish = wish;
    this.since = this.game.minute;
    const [task] = wish.split('(');
    if (task === this.task) return;
    this.task = task;
    this.tried.clear();
    this.goal = null;
    this.diary.tell(task.trim());
  }

  /** Asks the tracker where to go, or what to do; when that was in vain, he wants more than he has. */
  private async follow(tracker: Control) {
    this.since = this.game.minute;
    await this.tap(tracker);
    this.isLed = this.game.windows().length > 1;
    this.vain = this.isLed ? this.vain + 1 : 0;
    this.guesses = 0;
    if (this.vain < patience) return;
    this.vain = 0;
    this.tried.clear();
    this.huntsUntil = this.game.minute + huntFor;
  }

  /** Something lies over the tracker: a defeat, or goods that offer themselves. */
  private async uncover(seen: Control[]) {
    const way = seen.find(each => each.isGolden) ?? seen.find(({ name }) => closers.includes(name)) ?? seen[0];
    if (way) await this.tap(way);
    else await this.game.pass(1000);
  }

  private isDue({ name }: Control): boolean {
    if (this.game.minute - (this.cared.get(name) ?? Number.NEGATIVE_INFINITY) < careEvery) return false;
    this.cared.set(name, this.game.minute);
    this.tried.clear();
    this.isLed = false;
    return true;
  }
}
