import '#engine/headless';
import { onTestFinished, vi } from 'vitest';
import { clock } from '#engine/clock';
import { onError } from '#engine/errors';
import { host, memoryStorage } from '#engine/host';
import { idle } from '#engine/idle';
import { findSight, type Sight, shownTexts } from '#engine/inspect';
import { loader } from '#engine/load/Loader';
import { random, seedRandom } from '#engine/random';
import { stage } from '#engine/Stage';
import { freshStage, turn } from '#engine/testing';
import * as loggers from '#frame/log/loggers';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { readHost } from '#frame/settings/ClientConst';
import { addViews } from '#frame/start/registry';
import { startGame } from '#frame/start/startGame';
import { ViewMgr } from '#frame/window/ViewMgr';
import { resetInstances } from '#mvc/instances';
import { http } from '#net/HttpClient';
import { Surprises } from '#player/popup/Surprises';
import { earlyViews } from '#view/early';
import { MemoryStore } from '../../backend/store/MemoryStore';
import { TestGame } from '../../backend/testing';
import * as earlyFeatures from '../../src/earlyFeatures';
import { signIn } from '../../src/gallery/signIn';
import { Wire } from '../wire/Wire';
import { diskFiles } from './diskFiles';

const origin = 'http://127.0.0.1:8080';
const frame = 1000 / 30;

/**
 * The whole game with all its windows and files, and the back end, in one process: everything is there but the drawing.
 * Its player sees what stands on the screen and taps it. Time passes as fast as the processor allows.
 */
export class PlayedGame {
  readonly errors: unknown[] = [];
  readonly back: TestGame;
  private readonly store = new MemoryStore();
  /** Answers and files under way, which take real time: the clock waits for them. */
  private readonly under = new Set<Promise<unknown>>();

  /** Each seed is another hour, which goes the same way whenever it is played. `saved` is what a back end has stored. */
  static async start(
    seed = 1,
    screen = { width: 720, height: 1280 },
    saved: Iterable<readonly [string, string]> = [],
  ): Promise<PlayedGame> {
    const all = Object.values(await import('../../src/features'));
    await Promise.all(all.map(feature => feature.views?.())); // from now on they are there at once
    const game = new PlayedGame(screen, saved);
    seedRandom(seed);
    for (const views of earlyViews) addViews(views);
    startGame(Object.values(earlyFeatures), async () => all);
    return game;
  }

  private constructor(screen: { width: number; height: number }, saved: Iterable<readonly [string, string]>) {
    freshStage();
    resetInstances();
    Object.assign(host, { storage: memoryStorage(), address: `${origin}/`, ...screen });
    readHost();
    const { width, height } = ScreenAdapter.size();
    stage.size(width, height);
    onError(error => this.errors.push(error));
    for (const logger of Object.values(loggers)) if ('level' in logger) logger.level = 'silent';
    loader.source = (address, kind, signal) => this.waitFor(diskFiles(address, kind, signal));
    for (const [key, text] of saved) this.store.write(key, text);
    this.back = new TestGame({ store: this.store, now: () => clock.date(), random });
    new Wire(this.back.backend);
    vi.spyOn(http, 'post').mockImplementation(async (url, body) => {
      const { pathname } = new URL(url);
      const reply = await this.waitFor(this.back.backend.http(pathname, body, origin));
      if (reply?.status !== 200) throw new Error(`${pathname}: ${reply?.status}`);
      return reply.text;
    });
    onTestFinished(() => ViewMgr.it.popAll());
  }

  private async waitFor<T>(work: Promise<T>): Promise<T> {
    this.under.add(work);
    return work.finally(() => this.under.delete(work));
  }

  async pass(ms = 100) {
    for (let left = ms; left > 1e-6; left -= frame) {
      clock.step(Math.min(left, frame));
      await turn();
      while (this.under.size) {
        await Promise.allSettled(this.under);
        await turn(); // whoever has waited goes on, and may ask for more
      }
    }
  }

  /** Minutes since the start. */
  get minute(): number {
    return clock.now / 60_000;
  }

  /** For another `start`. */
  save(): [string, string][] {
    this.back.backend.save();
    return [...this.store.texts];
  }

  /** Lets time pass while something is under way that ends by itself. */
  async during<T>(work: Promise<T>): Promise<T> {
    let isOver = false;
    const end = () => void (isOver = true);
    work.then(end, end);
    while (!isOver) await this.pass(frame);
    return work;
  }

  async settle() {
    await this.during(idle());
  }

  async enter(name: string, isNew = true) {
    await this.during(signIn(name, 'open sesame', isNew));
    await this.arrive();
  }

  /** After he has left for the login screen, with or without his account. */
  async comeBack(name: string) {
    await this.pass(3000);
    if (this.windows().includes('LoginSdk')) return this.enter(name, false);
    for (const window of this.windows().slice(1)) ViewMgr.it.popByName(window);
    await this.pass(500);
    for (const control of [!this.find('cbSelect')?.selected && 'cbSelect2', 'btnStart']) {
      const sight = control && this.find(control);
      if (sight) this.press(sight);
      await this.pass(500);
    }
    await this.arrive();
  }

  private async arrive() {
    await this.until(
      () => this.windows()[0] === 'MainView' && !this.windows().includes('LoginMain'),
      'the main screen',
    );
    await this.settle();
  }

  async until(isDone: () => boolean, what: string, longest = 60_000) {
    for (const end = clock.now + longest; !isDone(); ) {
      if (clock.now > end) throw new Error(`${what} does not come. The screen says: ${this.texts().join(' | ')}`);
      await this.pass(100);
    }
  }

  /** What testers may order, and a moment for what comes of it. */
  command = async (name: string, argument?: unknown) => {
    const answer = this.back.backend.command(name, argument);
    await this.pass(500);
    return answer;
  };

  /** Back to the main screen. Also what comes up by itself meanwhile is closed, or waits until somebody has spoken. */
  closeAll = async () => {
    for (let quiet = 0; quiet < 5; quiet++) {
      await this.pass(300);
      if (this.windows().length > 1 || Surprises.it.isShown('story')) quiet = 0;
      for (const name of this.windows().slice(1).reverse()) ViewMgr.it.popByName(name);
    }
  };

  windows = () => ViewMgr.it.names;
  texts = shownTexts;
  find = findSight;

  press({ x, y, width, height }: Pick<Sight, 'x' | 'y' | 'width' | 'height'>) {
    stage.input.down(x + width / 2, y + height / 2);
    stage.input.up(x + width / 2, y + height / 2);
  }
  /** Drags what lies there, so that a list or a map shows more. */
  async swipe({ y }: Pick<Sight, 'y'>, height: number, width = 0) {
    const x = (stage.width - width) / 2;
    stage.input.down(x, y);
    for (let part = 1; part <= 5; part++) {
      await this.pass(frame);
      stage.input.move(x + (width * part) / 5, y + (height * part) / 5);
    }
    stage.input.up(x + width, y + height);
    await this.pass(500);
  }
}
