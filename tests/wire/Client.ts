import '#engine/headless';

import { expect, onTestFinished, vi } from 'vitest';
import { clock } from '#engine/clock';
import { onError } from '#engine/errors';
import { host, memoryStorage } from '#engine/host';
import { serveFiles } from '#engine/load/testFiles';
import { freshStage, turn } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import type { ProxyClass } from '#frame/Feature';
import { NetLog, SysLog } from '#frame/log/loggers';
import { services } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import { RefLoader } from '#frame/tables/RefLoader';
import { CommonProxy } from '#frame/values/CommonProxy';
import { LayerMgr } from '#frame/window/LayerMgr';
import { Loading } from '#frame/window/overlays';
import { ViewMgr } from '#frame/window/ViewMgr';
import { resetInstances } from '#mvc/instances';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import { RemoteProxy } from '#net/RemoteProxy';
import { refFiles } from './refFiles';
import { type Peer, Wire } from './Wire';

const files = {
  ...refFiles,
  'single/other/loading.png': { width: 80, height: 80 },
};

/** A whole client without its features, on a wire. There is one at a time; a new one begins from nothing. */
export class Client {
  readonly wire: Wire;
  /** What was told as notifications: name, body, type. */
  readonly told: unknown[][] = [];
  /** Errors of handlers. Who expects some takes them out; the others fail the test. */
  readonly errors: unknown[] = [];

  constructor(peer: Peer, proxies: readonly ProxyClass[] = []) {
    freshStage();
    resetInstances();
    serveFiles(files);
    host.storage = memoryStorage();
    GameSetting.isLocal = false;
    onError(error => this.errors.push(error));
    NetLog.level = SysLog.level = 'silent';
    onTestFinished(() => {
      NetLog.level = SysLog.level = 'trace';
      vi.resetAllMocks(); // what a mock has seen and does is kept for ever
      vi.restoreAllMocks();
      expect(this.errors).toEqual([]);
    });
    this.wire = new Wire(peer);
    LayerMgr.it.init();
    ViewMgr.it.init();
    let playerId = 0;
    vi.spyOn(services.player, 'playerId').mockImplementation(() => playerId);
    vi.spyOn(services.player, 'login').mockImplementation(player => {
      playerId = (player as { playerId: number }).playerId;
    });
    vi.spyOn(services.login, 'curServer').mockReturnValue({ id: 1, name: '一服', address: 'sea', port: 80 });
    const send = AppFacade.it.sendNotification.bind(AppFacade.it);
    vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((...notification) => {
      this.told.push(notification);
      send(...notification);
    });
    for (const type of [LoginGameProxy, CommonProxy, RemoteProxy, ...proxies])
      AppFacade.it.registerProxy(new type(type.NAME));
  }

  /** Lets time pass; messages travel by frames. */
  async pass(ms = 100, frame = 50) {
    for (let left = ms; left > 0; left -= frame) {
      clock.step(frame, frame);
      await turn();
    }
  }

  async finish<T>(promise: Promise<T>): Promise<T> {
    let isSettled = false;
    promise.then(
      () => (isSettled = true),
      () => (isSettled = true),
    );
    for (let tries = 0; !isSettled && tries < 2000; tries++) await this.pass(50);
    if (!isSettled) throw this.errors.shift() ?? new Error('it never settles');
    return promise;
  }

  /** The tables are loaded with the login; without them pushes are not told. */
  async loadTables() {
    await this.finish(RefLoader.it.loadMainRef());
  }

  /** From the server list into the game. */
  async enter() {
    await this.loadTables();
    const session = LoginGameProxy.re;
    await this.finish(session.connectSocket());
    const hasRole = await this.finish(session.sendPlayerLogin());
    if (!hasRole) await this.finish(session.sendPlayerReg('', 1, 0));
    session.startSyncServerTime();
    await this.finish(session.sendPlayerAllData());
    this.told.length = 0;
  }

  /** As a logout does it. */
  leave() {
    NetMgr.it.disconnect();
    AppFacade.it.clearProxyCache();
  }

  get isLoadingShown(): boolean {
    return LayerMgr.it.topLayer.nodes.some(node => node instanceof Loading && node.visible);
  }

  toldOf(name: string): unknown[][] {
    return this.told.filter(([each]) => each === name).map(([, ...rest]) => rest);
  }
}
