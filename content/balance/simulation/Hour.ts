// A captain who plays the first hour.
import * as balance from '../balance';
import { firstHour, lengthOf, type MainTask } from '../firstHour';
import { Captain, goods, materials } from './Captain';
import { type Fighter, fight, group, guard } from './fight';

export const clock = (minutes: number): string =>
  `${Math.floor(minutes)}:${String(Math.floor((minutes % 1) * 60)).padStart(2, '0')}`.padStart(5);

const levelOf = (monster: string) => Number(/\d+/.exec(monster)![0]);

/** Plays the main tasks of the first hour, in one go or over some days. */
export class Hour {
  readonly me = new Captain();
  now = 0;
  /** Seconds of all fights with groups, and of each boss; below 0 when lost. */
  readonly groups: number[] = [];
  readonly bosses = new Map<string, number[]>();
  /** When each level was reached, the longest hunt for a level, and the longest time without anything new. */
  readonly reached = [0, 0];
  waited = 0;
  quiet = 0;
  private lastNews = 0;
  private done = 0;
  private readonly seen = new Set<number>();

  /** `pace` 1.5 reads and walks half as slowly again; `care` 3 looks after the crew only every third task. */
  constructor(
    private readonly pace = 1,
    private readonly care = 1,
  ) {}

  /** Until so many minutes have passed, or to the end. `print` writes a line for each task. */
  play(print = false, until = Number.POSITIVE_INFINITY): this {
    for (; this.done < firstHour.length && this.now < until; this.done++) this.next(print);
    return this;
  }

  private next(print: boolean) {
    const task = firstHour[this.done];
    const notes = this.do(task);
    const missing = this.lacks(task) && 'NOT YET';
    this.reward(task, this.done);
    if (task.news || task.joins || task.gives || task.boss || task.meets || !this.seen.has(task.scene)) {
      this.quiet = Math.max(this.quiet, this.now - this.lastNews);
      this.lastNews = this.now;
    }
    this.seen.add(task.scene);
    if (!print) return;
    const crew = this.me.line.map(({ level, star }) => level + '*'.repeat(star - 1)).join(' ');
    const what = [notes, missing, task.joins && `+ ${task.joins}`, task.news].filter(Boolean).join('; ');
    console.log(
      `${clock(this.now)}  ${this.me.level}  ${this.me.power}  [${crew}]  ${task.refId} ${task.name}  ${what}`,
    );
  }

  /** The main task that waits for him. */
  get task(): MainTask | undefined {
    return firstHour[this.done];
  }

  private spend(seconds: number) {
    this.now += (seconds * this.pace) / 60;
  }

  private do(task: MainTask): string {
    const { me } = this;
    const before = this.now;
    for (; task.level && me.level < task.level; me.improve()) this.hunt(me.level - 1, 3);
    this.waited = Math.max(this.waited, this.now - before);
    this.spend(task.seconds);
    if (task.kill) {
      const [name, count] = task.kill;
      return this.hunt(levelOf(name), count, name.endsWith('!') ? 'elite' : 'minion');
    }
    if (task.boss || task.meets) return this.face(task.boss ?? task.meets!, !!task.boss);
    if (task.instance) {
      this.now += 1.2;
      me.earn(balance.daily('instance', me.level), task.instance);
    }
    const floors = Array.from({ length: task.floors ?? 0 }, (_, index) => balance.tower(index + 1));
    return floors.map(({ level, guards }) => this.meet(guards.map(kind => guard(level, kind)))).join(', ');
  }

  private lacks({ grown }: MainTask): boolean {
    if (!grown) return false;
    const [heroes, least, stars] = grown;
    this.me.improve();
    return this.me.line.filter(({ level, star }) => level >= least && star >= stars).length < heroes;
  }

  private meet(foes: readonly Fighter[]): string {
    const { won, seconds } = fight(this.me.fighters, foes);
    this.now += (seconds + 4) / 60;
    this.groups.push(seconds);
    return `${won ? 'won' : 'LOST'} ${seconds.toFixed(0)} s`;
  }

  /** In groups of three or four. */
  private hunt(level: number, count: number, first: balance.Kind = 'minion'): string {
    const size = count % 4 ? 3 : 4;
    const results: string[] = [];
    for (let left = count; left > 0; left -= size) {
      results.push(this.meet(group(Math.max(1, level), size, first)));
      for (let each = 0; each < size; each++) this.me.beat(level, each ? 'minion' : first);
    }
    return results.join(', ');
  }

  /** A boss who must fall is faced until he does, with some hunting in between. */
  private face(name: string, mustWin: boolean): string {
    const results: string[] = [];
    for (let tries = 0; tries < 9; tries++) {
      const { won, seconds, left } = fight(this.me.fighters, [guard(levelOf(name), 'boss')]);
      this.now += seconds / 60;
      const key = `${name} ${mustWin ? 'fought' : 'met'}`;
      this.bosses.set(key, [...(this.bosses.get(key) ?? []), won ? seconds : -seconds]);
      results.push(
        won ? `WON ${seconds.toFixed(0)} s with ${(100 * left).toFixed(0)}% left` : `lost ${seconds.toFixed(0)} s`,
      );
      if (won) this.me.beat(levelOf(name), 'boss');
      if (won || !mustWin) break;
      this.hunt(this.me.level - 1, 9);
      this.spend(50);
      this.me.improve();
    }
    return results.join(', ');
  }

  private reward(task: MainTask, index: number) {
    const { me } = this;
    if (task.joins) me.join(task.joins);
    if (task.gives === 'place') me.places++;
    else if (task.gives) me.ways.set(task.gives, 1);
    me.draw(task.draws ?? 0);
    me.choose(task.shards ?? 0);
    me.earn(balance.sources.mainTask * lengthOf(task), ...goods);
    // Daily tasks fill up on the way.
    if (index > 7) me.earn(balance.daily('dailyTasks', me.level) / (firstHour.length - 8), ...goods, ...materials);
    me.earn(0.5, 'talent-leaf', 'pet-feed', 'mount-feed');
    if (me.level > 15) me.earn(3.4, 'star-stone');
    me.open();
    // The heroes' window opens with the fourth task.
    if (index >= 3 && index % this.care === 0) {
      this.spend(8);
      me.improve();
    }
    while (this.reached.length <= me.level) this.reached.push(this.now);
  }
}
