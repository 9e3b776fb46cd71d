import { setTimeout as sleep } from 'node:timers/promises';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import type { Sight } from '#engine/inspect';
import { GameServer } from './GameServer';

/** The page's handle for whoever drives it from outside. */
interface Handle {
  find(name: string): Sight | null;
  texts(): string[];
  windows(): string[];
  idle(): Promise<void>;
  backend(command: string, argument?: unknown): Promise<unknown>;
  aids(): Promise<typeof import('../src/gallery/aids')>;
}

declare global {
  var game: Handle;
}

/** A busy machine takes its time; ms. */
const patience = 90_000;

/**
 * A player at the page, 720 x 1280, where pixels are design pixels. Taps are real clicks. What goes wrong in the page
 * gathers in `errors` and fails the test at its end; a test that expects errors takes them out.
 */
export class Player {
  readonly errors: string[] = [];

  constructor(readonly page: Page) {
    page.on('pageerror', error => this.errors.push(String(error.stack ?? error)));
    page.on('console', message => {
      if (message.type() === 'error') this.errors.push(`${message.text()} (${message.location().url})`);
    });
  }

  find(name: string): Promise<Sight | null> {
    return this.page.evaluate(wanted => game.find(wanted), name);
  }

  /** Waits until it can be seen, by variable name, node name or text, nothing is under way any more and it stands still. */
  async see(name: string): Promise<Sight> {
    await this.page
      .waitForFunction(wanted => globalThis.game?.find(wanted), name)
      .catch(async () => {
        throw new Error(`"${name}" did not appear. The screen says: ${(await this.texts()).join(' | ')}`);
      });
    await this.idle();
    const sight = await this.page.evaluate(whenStill, name);
    if (!sight) throw new Error(`"${name}" came and went`);
    return sight;
  }

  async tap(name: string) {
    const { x, y, width, height } = await this.see(name);
    await this.page.mouse.click(x + width / 2, y + height / 2);
    await this.idle();
  }

  /** Where no name leads: beside a dialog, or on the map. */
  async tapAt(x: number, y: number) {
    await this.idle(); // a hasty second tap would not count
    await this.page.mouse.click(x, y);
    await this.idle();
  }

  /** Does what is answered by a text that soon goes again. */
  async hear(answer: string, act: () => Promise<void>) {
    await Promise.all([this.page.waitForFunction(text => game.texts().includes(text), answer), act()]);
  }

  /** Writes into a field, in place of what stands there. */
  async fill(field: string, text: string) {
    await this.tap(field);
    await this.page.keyboard.press('Control+A');
    await this.page.keyboard.type(text);
  }

  async text(name: string): Promise<string> {
    return (await this.see(name)).text;
  }

  texts(): Promise<string[]> {
    return this.page.evaluate(() => game.texts());
  }

  /** Names on the view stack, bottom first. */
  windows(): Promise<string[]> {
    return this.page.evaluate(() => game.windows());
  }

  /** Waits until the window is open, whatever lies over it. */
  async seeWindow(name: string) {
    await this.page.waitForFunction(wanted => game.windows().includes(wanted), name);
  }

  async seeOnTop(name: string) {
    await this.page.waitForFunction(wanted => game.windows().at(-1) === wanted, name);
  }

  async idle() {
    const isIdle = this.page.evaluate(() => game.idle().then(() => true));
    if (!(await Promise.race([isIdle, sleep(patience, false, { ref: false })])))
      throw new Error(`Something is still under way. Windows: ${(await this.windows()).join(' ')}`);
  }

  /** Tells the local back end to do something: move its clock, give things, push events. */
  backend(command: string, argument?: unknown): Promise<unknown> {
    return this.page.evaluate(([name, value]) => game.backend(name as string, value), [command, argument]);
  }

  /** A picture of the page in `screenshots/`, to be looked at. */
  shot(name: string): Promise<Buffer> {
    return this.page.screenshot({ path: `screenshots/${name}.png` });
  }
}

/**
 * In the page: where it stands, once it has not moved for two frames and lies on the page: panels wait beside it before
 * they slide in, and icons fly to their places. What only breathes never rests, and is taken as it is.
 */
async function whenStill(name: string): Promise<Sight | null> {
  const frame = () => new Promise(requestAnimationFrame);
  const isOutside = ({ x, y, width, height }: Sight) =>
    x + width / 2 < 0 || x + width / 2 > innerWidth || y + height / 2 < 0 || y + height / 2 > innerHeight;
  const first = game.find(name);
  const travels = ({ x, y, width }: Sight) => !!first && Math.hypot(x - first.x, y - first.y) > width / 2;
  let sight = first;
  for (let looks = 0; looks < (sight && (isOutside(sight) || travels(sight)) ? 100 : 20); looks++) {
    await frame();
    await frame();
    const before = sight;
    sight = game.find(name);
    if (before && before.x === sight?.x && before.y === sight.y && !isOutside(sight)) break;
  }
  return sight;
}

interface Start {
  /** Whom to play with; without one the test has a server of its own. */
  server?: GameServer;
  page?: string;
  /** The tutorial is left out, unless `guide` is "0". */
  query?: Record<string, string>;
}

let browser: Promise<Browser> | undefined;

/** A page in a session of its own, closed with the test. */
export async function openPage(options: BrowserContextOptions = {}): Promise<Page> {
  browser ??= chromium.connect(inject('browser'));
  const context = await (await browser).newContext({
    viewport: { width: 720, height: 1280 },
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    ...options,
  });
  context.setDefaultTimeout(patience);
  onTestFinished(() => context.close());
  return context.newPage();
}

/** Opens the game for one test. A second player of the same test names the first one's server. */
export async function openGame({ server, page: path = '', query }: Start = {}): Promise<Player> {
  if (!server) {
    const own = await GameServer.start();
    onTestFinished(() => own.close());
    server = own;
  }
  const player = new Player(await openPage());
  const number = player.page.context().browser()?.contexts().length; // two players of a test are told apart
  onTestFinished(async ({ task }) => {
    if (task.result?.state === 'fail' && !player.page.isClosed())
      await player.shot(`failed/${task.name.replace(/[^\w -]/g, '')} ${number}`);
    expect(player.errors, 'errors in the page').toEqual([]);
  });
  await goTo(player, server, path, query);
  return player;
}

/** Another page for the same player, who keeps what his browser has stored. */
export async function goTo({ page }: Player, server: GameServer, path = '', query: Start['query'] = {}) {
  await page.goto(`${server.address}${path}?${new URLSearchParams({ r: 'canvas', guide: '1', ...query })}`);
  await page.waitForFunction(() => globalThis.game ?? globalThis.gallery);
}
