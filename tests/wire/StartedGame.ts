import '#engine/headless';

import { expect, onTestFinished, vi } from 'vitest';
import { clock } from '#engine/clock';
import { onError } from '#engine/errors';
import { host, memoryStorage } from '#engine/host';
import { serveFiles } from '#engine/load/testFiles';
import { random } from '#engine/random';
import { View } from '#engine/scene/View';
import { freshStage, turn } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { BgLog, MgLog, NetLog, SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { readHost } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { addViews } from '#frame/start/registry';
import { startGame } from '#frame/start/startGame';
import { RefLoader } from '#frame/tables/RefLoader';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { resetInstances } from '#mvc/instances';
import { http } from '#net/HttpClient';
import { MemoryStore } from '../../backend/store/MemoryStore';
import { TestGame } from '../../backend/testing';
import * as features from '../../src/features';
import { refFiles } from './refFiles';
import { Wire } from './Wire';

const origin = 'http://127.0.0.1:8080';
const files: Record<string, unknown> = {
  'fileconfig.json': {},
  'preui.json': { 'ui/login/LoginMain': { type: 'View' } },
  'ui.json': {},
  'ref/preRef.json': {},
  ...refFiles,
  'font/font.json': {},
  'res/atlas/font/font.atlas': { image: 'res/atlas/font/font.png', resolution: 1, frames: {} },
};

/** A window of which only the opening matters. */
abstract class BareWindow extends BaseMediator {
  init() {
    this.viewComponent = new View();
  }
  onInitUI() {}
}

class LoginSdk extends BareWindow {
  static readonly NAME = 'LoginSdk';
}

class ServerMain extends BareWindow {
  static readonly NAME = 'ServerMain';
}

/** Waits for the loads and for the game server, and enters. */
class LoginMain extends BareWindow {
  static readonly NAME = 'LoginMain';
  private progress = 40;
  private isReady = false;

  override listNotificationInterests() {
    return [NotifyName.LoadingProgress, NotifyName.GameEnterProg];
  }

  override handleNotification({ name, body }: { name: string; body: unknown }) {
    if (name === NotifyName.GameEnterProg) this.isReady = true;
    else this.progress += body as number;
    if (this.isReady && this.progress >= 100) AppFacade.it.sendNotification(NotifyName.GameEnter);
  }
}

interface Start {
  query?: string;
  /** What the device has stored before. */
  stored?: Record<string, string>;
  prepare?: (game: StartedGame) => void;
}

/**
 * The whole client, started as in a page but without its screens, and the local back end: one process, one clock. The
 * test does what the player would do.
 */
export class StartedGame {
  /** Notifications in their order. */
  readonly told: { name: string; body: unknown }[] = [];
  readonly tips: string[] = [];
  readonly errors: unknown[] = [];
  readonly back: TestGame;
  readonly wire: Wire;
  /** Paths of HTTP calls that fail now. */
  deaf: RegExp | null = null;
  /** Paths of files that cannot be had now. */
  missing: RegExp | null = null;
  readonly calls: { path: string; body: string }[] = [];
  /** HTTP answers under way. Passwords are hashed for them, which takes real time: the clock waits. */
  private readonly answers = new Set<Promise<unknown>>();

  static async start({ query = '', stored = {}, prepare }: Start = {}): Promise<StartedGame> {
    const game = new StartedGame(stored);
    host.address = `${origin}/${query}`;
    prepare?.(game);
    readHost();
    startGame(Object.values(features).map(feature => ({ ...feature, views: undefined })));
    Object.assign(services.tips, { showTextTips: (text: string) => void game.tips.push(text) });
    await game.pass(200);
    return game;
  }

  private constructor(stored: Record<string, string>) {
    freshStage();
    resetInstances();
    resetSettings();
    host.storage = memoryStorage(stored);
    onError(error => this.errors.push(error));
    this.back = new TestGame({ store: new MemoryStore(), now: () => clock.date(), random });
    this.wire = new Wire(this.back.backend);
    this.serve();
    keepServices();
    const loggers = [NetLog, SysLog, BgLog, MgLog].map(logger => ({ logger, level: logger.level }));
    for (const { logger } of loggers) logger.level = 'silent';
    addViews({ windows: [LoginMain, LoginSdk, ServerMain] });
    const send = AppFacade.it.sendNotification.bind(AppFacade.it);
    vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((...notification) => {
      this.told.push({ name: notification[0], body: notification[1] });
      send(...notification);
    });
    onTestFinished(() => {
      for (const { logger, level } of loggers) logger.level = level;
      vi.resetAllMocks(); // what a mock has seen and does is kept for ever
      vi.restoreAllMocks();
      resetSettings();
      Object.assign(host, { address: '', native: false, miniGame: '', globals: {} });
      readHost();
      RefLoader.it.clear();
      expect(this.errors).toEqual([]);
    });
  }

  private serve() {
    const contents = new Proxy(files, {
      get: (target, path: string) => {
        if (this.missing?.test(path)) return undefined;
        if (path.startsWith('version.json?')) return {};
        return /^data:|\.png$/.test(path) ? { width: 80, height: 80 } : target[path];
      },
    });
    serveFiles(contents);
    vi.spyOn(http, 'post').mockImplementation(async (url, body) => {
      const { pathname } = new URL(url);
      this.calls.push({ path: pathname, body });
      if (this.deaf?.test(pathname)) throw new Error('No connection');
      const answer = this.back.backend.http(pathname, body, origin);
      this.answers.add(answer);
      const reply = await answer.finally(() => this.answers.delete(answer));
      if (reply?.status !== 200) throw new Error(String(reply?.status));
      return reply.text;
    });
  }

  /** Lets time pass; messages travel by frames. */
  async pass(ms = 100, frame = 25) {
    for (let left = ms; left > 0; left -= frame) {
      clock.step(frame, frame);
      await turn();
      if (this.answers.size) await Promise.allSettled(this.answers);
    }
  }

  /** Lets time pass until it is so. */
  async until(isDone: () => boolean, what = 'it') {
    for (let tries = 0; !isDone(); tries++) {
      if (tries > 4000) throw this.errors.shift() ?? new Error(`${what} does not happen: ${this.names().join(' ')}`);
      await this.pass(25);
    }
  }

  async hears(name: string) {
    const count = this.count(name);
    await this.until(() => this.count(name) > count, name);
  }

  count = (name: string) => this.names().filter(each => each === name).length;
  names = () => this.told.map(({ name }) => name);

  /** As the account dialog does it. */
  async register(userName: string) {
    await this.until(() => ViewMgr.it.names.includes('LoginSdk'), 'the account dialog');
    const registered = LoginProxy.re.reqRegAccount(userName, 'open sesame');
    let refusal: string | undefined;
    void registered.then(text => (refusal = text));
    await this.until(() => refusal !== undefined, 'the registration');
    expect(refusal).toBe('');
    ViewMgr.it.popByName('LoginSdk');
    AppFacade.it.sendNotification(NotifyName.SdkLoginEnd);
    await this.until(() => !!LoginProxy.re.loginCheck, 'the login check');
  }

  async press() {
    AppFacade.it.sendNotification(NotifyName.LoginGameServer);
    await this.until(() => GameSetting.isEnterGame, 'the game');
  }

  /** What the log service has got. */
  get funnel(): string[] {
    return this.records('client_event').map(record => String(record.event_type));
  }

  records(kind?: string): Record<string, unknown>[] {
    return this.back.backend.command('logs', kind) as Record<string, unknown>[];
  }
}

function resetSettings() {
  ServersVO.clear();
  Object.assign(GameSetting, { isEnterGame: false, allConfig: null, hasAd: false, isLocal: false, inLogout: false });
}

/** Features put their own into the services; other tests of this process are to find them as they were. */
function keepServices() {
  const before = Object.entries(services).map(([name, service]) => [name, service, { ...service }] as const);
  onTestFinished(() => {
    for (const [name, service, entries] of before) Object.assign(services, { [name]: Object.assign(service, entries) });
  });
}
