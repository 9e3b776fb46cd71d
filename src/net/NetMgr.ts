import { clock } from '#engine/clock';
import { countAsWork } from '#engine/idle';
import { AppFacade } from '#frame/AppFacade';
import { NetLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { isNative } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { onLetGo } from '#frame/window/letGo';
import { ViewMgr } from '#frame/window/ViewMgr';
import { single } from '#mvc/instances';
import type { Pushes, Replies, Requests } from '#protocol';
import { CmdCode } from './CmdCode';
import { Connection } from './Connection';
import type { SendArguments } from './codec/SendArguments';
import { ENetStatus } from './ENetStatus';
import { mayForget } from './forgotten';
import type { GameSession } from './GameSession';
import { Inbox, noReply } from './Inbox';
import { Outbox } from './Outbox';
import { endRests } from './spend';

/** What subscribers can hear: pushes, and replies that come along with other messages. */
type Bodies = Pushes & Replies;

const mostAttempts = 6;
/** The wait before an attempt to reconnect grows by this with each one. */
const attemptDelay = 500;
/** An attempt that has brought no connection, or not the session back, by then has failed. */
const attemptLimit = 10_000;
/** After a request on which nothing at all has come for so long, the server is asked whether it is there. */
const silence = 6_000;
/** It answers that at once, or the line is dead. */
const pulse = 4_000;
/** A crowded server takes its time to let somebody in. */
const loginPatience = 60_000;
const logins: readonly string[] = [CmdCode.PlayerLogin, CmdCode.PlayerReg];

/**
 * Whoever has waited for a reply has acted on it by then, before the next message is told, as when they come one by one.
 * No other message can come in between.
 */
async function settled() {
  for (let turn = 0; turn < 10; turn++) await null;
}

/**
 * The one connection to the game server. It comes back by itself after an outage: the session goes on, what was missed
 * is told in order, and the requests that still wait are sent again. Only when that fails is the player logged out.
 */
export class NetMgr {
  private status = ENetStatus.Idle;
  private session: GameSession | null = null;
  private opening: { resolve: () => void; reject: (reason: number) => void } | null = null;
  private reconnectCount = 0;
  /** Counts what the server has shown of itself: connections taken, and messages. */
  private signsOfLife = 0;
  /** Until the next attempt begins, and then until it must have succeeded. */
  private cancelTimer: (() => void) | null = null;

  private readonly connection = new Connection({
    onOpen: () => this.onOpen(),
    onMessage: bytes => this.onMessage(bytes),
    onClose: () => this.onClose(),
    onError: () => this.onError(),
  });
  private readonly outbox = new Outbox(bytes => this.connection.send(bytes));
  private readonly inbox = new Inbox(this.outbox.waiting, () => this.onReconnectFail());

  static get it(): NetMgr {
    return single(NetMgr);
  }

  get netStatus(): ENetStatus {
    return this.status;
  }

  /** A connection is being made, or a request that somebody waits for is on its way. */
  get isBusy(): boolean {
    return !!this.opening || !!this.cancelTimer || (this.status === ENetStatus.Connected && this.outbox.isAwaited);
  }

  /** The proxy of the game session names itself when it registers. */
  setSession(session: GameSession) {
    this.session = session;
  }

  // ---- requests and subscribers

  /**
   * Resolves with the reply; fails with the server's error code, after the player has been told, or with -1 when there
   * is no connection. During an outage the request waits. With `hideLoading` nobody waits for it in front of the screen.
   */
  send<C extends keyof Requests>(code: C, ...[body, hideLoading = false]: SendArguments<C>): Promise<Replies[C]> {
    if (this.status === ENetStatus.Idle) return mayForget(Promise.reject(noReply));
    try {
      const reply = this.outbox.send(code, body, hideLoading) as Promise<Replies[C]>;
      this.listen(logins.includes(code));
      return reply;
    } catch (error) {
      return Promise.reject(error);
    }
  }

  private listen(isLogin: boolean) {
    const { signsOfLife } = this;
    const isQuiet = () => this.status === ENetStatus.Connected && this.signsOfLife === signsOfLife;
    const judge = () => isQuiet() && this.breakOff();
    const ask = () => {
      if (!isQuiet()) return;
      if (!isLogin) mayForget(this.outbox.send(CmdCode.HeartBeat, null, true));
      // A page that was busy or asleep first hears what has come meanwhile.
      clock.after(pulse, () => clock.after(1_000, judge));
    };
    clock.after(isLogin ? loginPatience : silence, ask);
  }

  /** Subscribes to a push, and to messages of that code that come along with others. */
  on<C extends keyof Bodies>(code: C, caller: unknown, handler: (body: Bodies[C]) => void) {
    this.inbox.subscribers.add(code, caller, handler);
  }

  off<C extends keyof Bodies>(code: C, caller: unknown, handler: (body: Bodies[C]) => void) {
    this.inbox.subscribers.remove(code, caller, handler);
  }

  /** Drops all subscriptions of somebody who goes. */
  offCaller(caller: unknown) {
    this.inbox.subscribers.removeCaller(caller);
  }

  /** Who has subscribed, for leak checks. */
  listeners(): unknown[] {
    return this.inbox.subscribers.callers();
  }

  event<C extends keyof Bodies>(code: C, body: Bodies[C]) {
    this.inbox.subscribers.tell(code, body);
  }

  // ---- the connection

  /** Resolves when the socket is open. */
  connect(address: string, port: number): Promise<void> {
    if (this.status !== ENetStatus.Reconnecting) {
      this.status = ENetStatus.Idle;
      this.inbox.restart();
      this.outbox.abandon();
      this.limitAttempt();
    }
    const url = `${GameSetting.isLocal ? 'ws' : 'wss'}://${address}:${port}/server`;
    NetLog.debug(`Socket开始连接: ${url}`);
    return mayForget(
      new Promise((resolve, reject) => {
        this.opening = { resolve, reject };
        this.connection.open(url);
      }),
    );
  }

  /** Ends the session, for logout and server switch. Requests that wait are dropped and never settle. */
  disconnect() {
    if (!this.session?.sessionId) return;
    this.hangUp();
    this.outbox.waiting.clear();
    this.session.clearSessionId();
    endRests();
    ViewMgr.it.clearLoading();
  }

  /** Closes the line at once; nothing brings it back. */
  hangUp() {
    this.setTimer(null);
    this.reconnectCount = 0;
    this.opening = null;
    this.outbox.close();
    this.connection.close();
    this.status = ENetStatus.Idle;
  }

  /** Gives up a line that is dead or makes no sense, without waiting for the socket to notice. */
  private breakOff() {
    this.connection.close();
    this.onClose();
  }

  private onOpen() {
    NetLog.debug('Socket连接成功');
    this.signsOfLife++;
    this.opening?.resolve();
    this.opening = null;
    if (this.status === ENetStatus.Reconnecting) {
      void this.onReconnectSuccess();
      return;
    }
    this.setTimer(null);
    this.status = ENetStatus.Connected;
    this.reconnectCount = 0;
    this.outbox.open();
  }

  private onMessage(bytes: Uint8Array) {
    this.signsOfLife++;
    // The server sends again what came after the last message that could be read.
    if (!this.inbox.receive(bytes)) this.breakOff();
  }

  private onError() {
    NetLog.debug(`Socket连接失败: ${this.status}`);
    if (this.status === ENetStatus.Idle) this.failOpening();
    if (isNative && this.reconnectCount >= 1) this.reconnect();
  }

  private onClose() {
    NetLog.debug(`Socket关闭: ${this.status}`);
    this.outbox.close();
    if (this.status === ENetStatus.Idle) {
      this.failOpening();
      return;
    }
    services.events.generateSessionId();
    this.status = ENetStatus.Idle;
    this.reconnect();
  }

  private failOpening() {
    this.setTimer(null);
    this.opening?.reject(noReply);
    this.opening = null;
  }

  // ---- outages

  private reconnect() {
    const { session } = this;
    if (!session || session.sessionId === null || session.beKickedDesc || ++this.reconnectCount > mostAttempts) {
      this.onReconnectFail();
      return;
    }
    this.status = ENetStatus.Reconnecting;
    ViewMgr.it.showLoading(true);
    NetLog.debug(`Socket尝试重连: ${this.reconnectCount}`);
    this.setTimer(this.reconnectCount * attemptDelay, () => {
      this.limitAttempt();
      void session.connectSocket();
    });
  }

  /** The socket is open again: now the session must be. */
  private async onReconnectSuccess() {
    const { session } = this;
    if (!session || session.sessionId === null) return this.onReconnectFail();
    if (session.sessionId === '') return this.reissueMessages([]);
    const reply = await session.sendPlayerReconnect(this.inbox.serverIndex).catch(() => null);
    if (reply?.result) this.reissueMessages(reply.messages);
    else this.onReconnectFail();
  }

  /** First what was missed, in order; then the requests, so that none is sent whose reply was among it. */
  private async reissueMessages(messages: Uint8Array[]) {
    this.setTimer(null);
    this.status = ENetStatus.Connected;
    this.reconnectCount = 0;
    ViewMgr.it.clearLoading();
    NetLog.debug(`Socket处理断线期间广播数据: ${messages.length}`);
    let isDamaged = false;
    for (const message of messages) {
      isDamaged = !this.inbox.receive(message) || isDamaged;
      await settled();
    }
    if (this.status !== ENetStatus.Connected) return; // somebody logged out on hearing one of them
    this.outbox.resume(isDamaged);
    AppFacade.it.sendNotification(NotifyName.ReissueMessages);
  }

  /** Only the login helps now. Nothing may come back meanwhile, or its overlay would cover the dialog that says so. */
  private onReconnectFail() {
    this.hangUp();
    services.events.setOpenFlag(4);
    ViewMgr.it.clearLoading();
    AppFacade.it.sendNotification(NotifyName.GameLogout, tran(Lang.a97));
  }

  private limitAttempt() {
    this.setTimer(attemptLimit, () => this.breakOff());
  }

  private setTimer(ms: number | null, run?: () => void) {
    this.cancelTimer?.();
    this.cancelTimer = ms === null ? null : clock.after(ms, run!);
  }
}

countAsWork(() => NetMgr.it.isBusy);
onLetGo(caller => NetMgr.it.offCaller(caller));
