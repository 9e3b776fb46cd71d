import { type Control, controls, readPage } from './eyes';
import type { PlayedGame } from './PlayedGame';

export const closers = ['btnClose', 'btnBack', 'btnReturn', 'btnCancel', 'boxClose', 'btnQuit', 'btnWaive'];
/** The purses lead to the shop, and the testers' window is not for him. */
const elsewhere = /^(imgAdd|res\d|btnHelp|btnRule|btnGm|goods#.*)$/;
/** He plays without paying, does not get up for diamonds, runs after nothing that he lacks, and takes nothing back. */
const isDear = ({ name, text, calls }: Control) =>
  /[¥￥]|\d元|^取消/.test(text) || name === 'btnRevive' || (name === 'btnGo' && !calls);
/** There the most is what one stakes. */
const tavern = 'LotteryMainView';
/** After a defeat in the tower he does not try the same floor again until he has forgotten it. */
const isRematch = ({ text }: Control, window: string) =>
  /^(挑战|再战一次)$/.test(text) && /^(Tower|BattleResult)/.test(window);
/** Words that say that something is his for the asking. */
export const invites = ({ name, text }: Control) =>
  /^(使用|打开|领取|免费|激活|可上阵|一键上阵)$/.test(text) || name === 'btnMax';
/** It leads to a talent further down that can be lit. */
const hint = { window: 'TalentMainView', name: 'imgTips' };
/** A free place that calls says so: what belongs there lies below it. */
const choice = { says: /点下面的/, name: /^item\d/ };
/** He gives up what has been in vain so often; what brings something he does more often, and then lets others have a turn. */
const [patience, lesson] = [2, 0.125];
/** After so many minutes he tries it again, and after so many what was too dear. */
const [memory, saving] = [3, 8];
/** It opens when he cannot pay, and tells where to get more. */
const lack = 'GoodsTipMediator';
/** On the pages of the day's and the week's tasks. */
const today = /[日周]常任务每/;
/** Tasks that are not done on the way, and after how many minutes he tries them again. */
const isErrand = ({ name, text, row }: Control) =>
  name === 'btnGoto' && text === '前往' && !/击败|宝箱|砍树|说一句话/.test(row());
const errandEvery = 10;
/** Where a tap sends somebody away. */
const lineUp = /Lineup/;
/** So many taps he stays in a window, and so many he spends there on what asks for nothing. */
const [stay, curiosity] = [150, 6];
/** A window that so many taps do not close holds him for ever. */
const trapped = 260;
/** "Tap beside it to close": where hardly anything stands; pixels. */
const blank = { low: 1250, high: 10 };

/** Of a list from which one chooses: the height of a row, and more pages than it has. */
const [row, longestList] = [100, 6];
/** Once around where a map has been opened. */
const mapDrags = [
  [0, 400],
  [400, 0],
  [0, -400],
  [0, -400],
  [-400, 0],
  [-400, 0],
  [0, 400],
  [0, 400],
] as const;
const needsStar = /星后可升级$/;

const placeOf = ({ name, y }: Control) => `${name} ${Math.round(y)}`;

interface Trial {
  count: number;
  /** Then he has forgotten it. */
  until: number;
}

/** What he does in windows: first what calls, then what is golden, as long as it brings something, then the way out. */
export class Pages {
  /** Where his task has led him he also tries what does not ask for it. */
  isLed = false;
  private readonly trials = new Map<string, Trial>();
  /** How often he has ever tapped something of that name, at that height. */
  private readonly ever = new Map<string, number>();
  /** When he has gone for a task of the day, by what it says: when it has moved on, he goes again. */
  private readonly errands = new Map<string, number>();
  /** Pieces of heroes who need another star to go on. */
  private readonly wishes = new Set<string>();
  private beatenAt = Number.NEGATIVE_INFINITY;
  private guesses = 0;
  private taps = 0;
  private drags = 0;
  /** The hint of a talent further down. */
  private hasFollowed = false;
  private last = '';

  constructor(private readonly game: PlayedGame) {}

  enter(isLed: boolean) {
    this.isLed = isLed;
    this.guesses = 0;
  }

  leave() {
    this.taps = this.drags = 0;
    this.hasFollowed = false;
  }

  /** His task has moved on: what he did last was not in vain. */
  praise() {
    this.trials.delete(this.last);
  }

  lose() {
    this.beatenAt = this.game.minute;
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
    const window = this.game.windows().at(-1)!;
    if (window === lack) return this.goBack(seen);
    const page = readPage();
    const keyOf = ({ name, x, y }: Control) => `${page.words} ${name} ${Math.round(x)} ${Math.round(y)}`;
    const isTired = this.game.minute - this.beatenAt < saving;
    const open = seen.filter(
      each =>
        !closers.includes(each.name) &&
        !isDear(each) &&
        !(isTired && isRematch(each, window)) &&
        !(each.name === 'btnMax' && window === tavern) &&
        this.trialsOf(keyOf(each)) < patience,
    );
    const next = this.taps < stay ? this.choose(open, keyOf) : undefined;
    if (!next) return (await this.dragMap()) || this.goBack(seen);
    this.ever.set(placeOf(next), (this.ever.get(placeOf(next)) ?? 0) + 1);
    this.game.press(next);
    await this.game.settle();
    const after = readPage();
    if (invites(next) || isErrand(next)) this.enter(true); // what has opened by it may want a choice
    if (isErrand(next)) this.guesses = curiosity / 2;
    const isVain = after.words !== page.words || after.numbers === page.numbers;
    const isTooDear = this.game.windows().at(-1) === lack;
    const count = isTooDear ? patience : this.trialsOf(keyOf(next)) + (isVain ? 1 : lesson);
    this.last = keyOf(next);
    this.trials.set(this.last, { count, until: this.game.minute + (isTooDear ? saving : memory) });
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
    return trial && this.game.minute < trial.until ? trial.count : 0;
  }

  private choose(open: Control[], keyOf: (control: Control) => string): Control | undefined {
    const calling = open.filter(({ calls, selected }) => calls && !selected);
    const golden = open.filter(({ isGolden }) => isGolden);
    const both = calling.filter(({ isGolden }) => isGolden);
    const isHinted = this.game.windows().at(-1) === hint.window && !this.hasFollowed;
    const hints = isHinted ? open.filter(({ name }) => name === hint.name) : [];
    if (hints.length) this.hasFollowed = true;
    const place = calling.find(({ row }) => choice.says.test(row()));
    const choices = place ? open.filter(({ name, text, y }) => choice.name.test(name) && !text && y > place.y) : [];
    const offers = [both, open.filter(invites), hints, choices, this.errand(open), calling, golden];
    const next = this.seldom(offers.find(({ length }) => length) ?? []) ?? this.guess(open, keyOf);
    if (next && isErrand(next)) this.errands.set(next.row(), this.game.minute);
    return next;
  }

  /** What today asks for, one after the other. */
  private errand(open: Control[]): Control[] {
    if (!today.test(readPage().words)) return [];
    const isDue = ({ row }: Control) =>
      this.game.minute - (this.errands.get(row()) ?? Number.NEGATIVE_INFINITY) > errandEvery;
    return open.filter(each => isErrand(each) && isDue(each)).slice(0, 1);
  }

  /** Everybody gets his turn; of those who show how strong they are the weakest comes first. */
  private seldom(choice: Control[]): Control | undefined {
    const timesOf = (each: Control) => this.ever.get(placeOf(each)) ?? 0;
    return choice.sort((one, other) => Number(one.text) - Number(other.text) || timesOf(one) - timesOf(other))[0];
  }

  private guess(open: Control[], keyOf: (control: Control) => string): Control | undefined {
    const mayGuess = this.isLed && this.guesses < curiosity && !lineUp.test(this.game.windows().at(-1)!);
    if (!mayGuess) return undefined;
    this.guesses++;
    return open.findLast(each => !elsewhere.test(each.name) && !this.trialsOf(keyOf(each)));
  }

  /** Of all islands he sees some at a time: another one may have called him. */
  private async dragMap(): Promise<boolean> {
    if (!this.game.find('lblWhere')) return false;
    while (this.drags < mapDrags.length) {
      const [width, height] = mapDrags[this.drags++];
      await this.game.swipe({ y: 640 - height / 2 }, height, width);
      if (controls().some(({ calls }) => calls)) return true;
    }
    return false;
  }

  private async goBack(seen: Control[]) {
    const way = seen.find(({ name }) => closers.includes(name));
    if (way) {
      this.game.press(way);
      return this.game.settle();
    }
    const covered = controls().length;
    const beside = this.taps % 2 ? blank.low : blank.high;
    this.game.press({ x: 0, y: 0, width: 720, height: 2 * beside });
    await this.game.pass(200);
    await this.game.settle();
    const others = seen.filter(each => !isDear(each));
    const other = others[this.taps % Math.max(1, others.length)];
    if (!other || controls().length !== covered) return;
    this.game.press(other);
    await this.game.settle();
  }
}
