import { type Control, controls, readPage } from './eyes';
import type { PlayedGame } from './PlayedGame';

export const closers = ['btnClose', 'btnBack', 'btnReturn', 'btnCancel', 'boxClose', 'btnQuit', 'btnWaive'];
/** The purses lead to the shop, and the testers' window is not for him. */
const elsewhere = /^(imgAdd|res\d|btnHelp|btnRule|btnGm|goods#.*)$/;
/** He plays without paying, does not get up for diamonds, and runs after nothing that he lacks. */
const isDear = ({ name, text, calls }: Control) =>
  /[¥￥]/.test(text) || name === 'btnRevive' || (name === 'btnGo' && !calls);
/** Words that say that something is his for the asking. */
export const invites = ({ name, text }: Control) =>
  /^(使用|打开|领取|免费|激活|可上阵)$/.test(text) || name === 'btnMax';
/** He gives up what has been in vain so often; what brings something he does more often, and then lets others have a turn. */
const [patience, lesson] = [2, 0.25];
/** After so many minutes he tries it again. */
const memory = 3;
/** So many taps he stays in a window, and so many he spends there on what asks for nothing. */
const [stay, curiosity] = [90, 6];
/** A window that so many taps do not close holds him for ever. */
const trapped = 200;
/** "Tap beside it to close": nothing ever stands so low; pixels. */
const blank = 1250;

/** Of a list from which one chooses: the height of a row, and more pages than it has. */
const [row, longestList] = [100, 6];
const needsStar = /星后可升级$/;

const placeOf = ({ name, y }: Control) => `${name} ${Math.round(y)}`;

interface Trial {
  count: number;
  at: number;
}

/** What he does in windows: first what calls, then what is golden, as long as it brings something, then the way out. */
export class Pages {
  /** Where his task has led him he also tries what does not ask for it. */
  isLed = false;
  private readonly trials = new Map<string, Trial>();
  /** How often he has ever tapped something of that name, at that height. */
  private readonly ever = new Map<string, number>();
  /** Pieces of heroes who need another star to go on. */
  private readonly wishes = new Set<string>();
  private guesses = 0;
  private taps = 0;
  private last = '';

  constructor(private readonly game: PlayedGame) {}

  enter(isLed: boolean) {
    this.isLed = isLed;
    this.guesses = 0;
  }

  leave() {
    this.taps = 0;
  }

  /** His task has moved on: what he did last was not in vain. */
  praise() {
    this.trials.delete(this.last);
  }

  /** There is a reason to try everything again. */
  forget() {
    this.trials.clear();
  }

  async lookAround(seen: Control[]) {
    if (++this.taps > trapped)
      throw new Error(`No way out of ${this.game.windows()}: ${this.game.texts().join(' | ')}`);
    this.learn();
    if (await this.takeWished()) return;
    const page = readPage();
    const keyOf = ({ name, x, y }: Control) => `${page.words} ${name} ${Math.round(x)} ${Math.round(y)}`;
    const open = seen.filter(
      each => !closers.includes(each.name) && !isDear(each) && this.trialsOf(keyOf(each)) < patience,
    );
    const next = this.taps < stay ? this.choose(open, keyOf) : undefined;
    if (!next) return this.goBack(seen);
    this.ever.set(placeOf(next), (this.ever.get(placeOf(next)) ?? 0) + 1);
    this.game.press(next);
    await this.game.settle();
    const after = readPage();
    if (invites(next)) this.enter(true); // what has opened by it may want a choice
    const isVain = after.words !== page.words || after.numbers === page.numbers;
    const count = this.trialsOf(keyOf(next)) + (isVain ? 1 : lesson);
    this.last = keyOf(next);
    this.trials.set(this.last, { count, at: this.game.minute });
  }

  /** A hero's page says who cannot go on. */
  private learn() {
    if (!this.game.windows().includes('GeneralRole')) return;
    const texts = this.game.texts();
    const isStuck = texts.some(text => needsStar.test(text));
    for (const text of texts) isStuck ? this.wishes.add(`${text}碎片`) : this.wishes.delete(`${text}碎片`);
  }

  /** Where he may choose among heroes, he looks through the whole list for one who needs it, and takes that. */
  private async takeWished(): Promise<boolean> {
    for (let pages = 0; pages < longestList && this.wishes.size; pages++) {
      const choices = controls().filter(({ name }) => name === 'btnMax');
      if (choices.length < 2) return false;
      for (const wish of this.wishes) {
        const sight = this.game.find(wish);
        const choice = sight && choices.find(({ y }) => y > sight.y && y < sight.y + sight.height + row);
        const action = choice && this.game.find('btnAction');
        if (!action) continue;
        this.wishes.delete(wish);
        this.game.press(choice);
        await this.game.settle();
        this.game.press(action);
        await this.game.settle();
        return true;
      }
      await this.game.swipe(choices[0], -2 * row);
    }
    return false;
  }

  private trialsOf(key: string): number {
    const trial = this.trials.get(key);
    return trial && this.game.minute - trial.at < memory ? trial.count : 0;
  }

  private choose(open: Control[], keyOf: (control: Control) => string): Control | undefined {
    const calling = open.filter(({ calls }) => calls);
    const golden = open.filter(({ isGolden }) => isGolden);
    const both = calling.filter(({ isGolden }) => isGolden);
    const offers = [both, calling, open.filter(invites), golden];
    return this.seldom(offers.find(({ length }) => length) ?? []) ?? this.guess(open, keyOf);
  }

  /** Everybody gets his turn; of those who show how strong they are the weakest comes first. */
  private seldom(choice: Control[]): Control | undefined {
    const timesOf = (each: Control) => this.ever.get(placeOf(each)) ?? 0;
    return choice.sort((one, other) => Number(one.text) - Number(other.text) || timesOf(one) - timesOf(other))[0];
  }

  private guess(open: Control[], keyOf: (control: Control) => string): Control | undefined {
    if (!this.isLed || this.guesses >= curiosity) return undefined;
    this.guesses++;
    return open.findLast(each => !elsewhere.test(each.name) && !this.trialsOf(keyOf(each)));
  }

  private async goBack(seen: Control[]) {
    const way = seen.find(({ name }) => closers.includes(name));
    if (way) {
      this.game.press(way);
      return this.game.settle();
    }
    const covered = controls().length;
    this.game.press({ x: 0, y: 0, width: 720, height: 2 * blank });
    await this.game.pass(1000);
    const other = seen[this.taps % Math.max(1, seen.length)];
    if (!other || controls().length !== covered) return;
    this.game.press(other);
    await this.game.settle();
  }
}
