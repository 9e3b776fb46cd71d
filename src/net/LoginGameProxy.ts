import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { Second } from '#frame/settings/ClientConst';
import { BeKickedDesc } from '#frame/texts/captions';
import { TimeUtil } from '#frame/util/TimeUtil';
import { proxyOf } from '#mvc/instances';
import type { net, Replies } from '#protocol';
import { CmdCode } from './CmdCode';
import { clientDescription } from './clientDescription';
import { ENetStatus } from './ENetStatus';
import type { GameSession } from './GameSession';
import { requestInitialData } from './initialData';
import { NetMgr } from './NetMgr';

const notKicked = -1;
const heartBeat = 30 * Second;

type LoginReply = net.CmdPlayerLoginRspMsg | net.CmdPlayerRegRspMsg;

/** The player's session on the chosen game server: login, server time, initial data, the hourly push. */
export class LoginGameProxy extends BaseProxy implements GameSession {
  static readonly NAME = 'LoginGameProxy';

  sessionId: string | null = null;
  /** As the server told them at login; log records carry them. */
  serverVersion = '';
  serverSvnVersion = '';
  todayFirstLogin = false;
  private beKickedType = notKicked;
  private stopHeartBeat: (() => void) | null = null;

  static get re(): LoginGameProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.setSession(this);
    NetMgr.it.on(CmdCode.PlayerKickBc, this, ({ type }) => {
      this.beKickedType = type;
    });
    // Also told unasked, when the server's clock was moved.
    NetMgr.it.on(CmdCode.HeartBeat, this, ({ systemStamp }) => TimeUtil.syncServerTime(systemStamp));
    NetMgr.it.on(CmdCode.HourRefreshBc, this, ({ hour }) => {
      TimeUtil.beginHour();
      this.sendNotification(CmdCode.HourRefreshBc, hour);
    });
  }

  get serverTimeInterval(): number {
    return TimeUtil.serverTimeInterval;
  }

  get openServerTime(): number {
    return TimeUtil.openServerTime;
  }

  get beKickedDesc(): string {
    return BeKickedDesc[this.beKickedType] ?? '';
  }

  clear() {
    this.stopSyncServerTime();
    this.sessionId = null;
    this.serverVersion = this.serverSvnVersion = '';
    this.beKickedType = notKicked;
    TimeUtil.serverTimeInterval = 0;
    TimeUtil.openServerTime = 0;
  }

  clearSessionId() {
    this.sessionId = null;
  }

  // ---- login

  async connectSocket(): Promise<void> {
    const server = services.login.curServer();
    if (!server) throw new Error('No server is chosen');
    services.events.sendClientEvent('connect_socket_pre');
    await NetMgr.it.connect(server.address, server.port);
  }

  /** False when the account has no role on this server yet. */
  async sendPlayerLogin(): Promise<boolean> {
    services.events.sendClientEvent('login_server_pre');
    const reply = await NetMgr.it.send(CmdCode.PlayerLogin, { clientVO: clientDescription() });
    const hasRole = this.enter(reply);
    this.todayFirstLogin = !TimeUtil.isSameDay(Number(host.storage.get('LoginTime') ?? 0));
    host.storage.set('LoginTime', String(reply.serverTime));
    return hasRole;
  }

  async sendPlayerReg(nickname: string, gender: number, avatarRefId: number): Promise<void> {
    const clientVO = clientDescription();
    this.enter(await NetMgr.it.send(CmdCode.PlayerReg, { clientVO, nickname, gender, avatarRefId }));
    this.sendNotification(NotifyName.SDK_Submit_Player_Data, 2);
  }

  sendPlayerReconnect(serverIndex: number): Promise<Replies[typeof CmdCode.PlayerReconnect]> {
    return NetMgr.it.send(CmdCode.PlayerReconnect, {
      serverIndex,
      playerId: services.player.playerId(),
      sessionId: this.sessionId ?? '',
      clientVO: clientDescription(),
    });
  }

  private enter(reply: LoginReply): boolean {
    this.sessionId = reply.sessionId;
    TimeUtil.syncServerTime(reply.serverTime);
    this.serverVersion = reply.serverVersion;
    this.serverSvnVersion = reply.serverSvnVersion;
    const { player } = reply;
    if (!player) return false;
    SysLog.log('playerId:', player.playerId);
    services.player.login(player);
    services.player.setOpenFunctions(player.funcOpenRefIds);
    TimeUtil.openServerTime = player.openServerTime;
    TimeUtil.serverTimeZone = services.config.extConfig()?.serverTimeZone || reply.timeZone;
    return true;
  }

  /** Asks every proxy for what it wants to know before the game is entered. */
  sendPlayerAllData(): Promise<void> {
    return requestInitialData(AppFacade.it.allProxies as BaseProxy[]);
  }

  // ---- server time

  startSyncServerTime() {
    this.stopSyncServerTime();
    this.stopHeartBeat = clock.every(heartBeat, () => this.beat());
  }

  stopSyncServerTime() {
    this.stopHeartBeat?.();
    this.stopHeartBeat = null;
  }

  private beat() {
    if (NetMgr.it.netStatus === ENetStatus.Idle) return this.stopSyncServerTime();
    const before = TimeUtil.serverTimeInterval;
    NetMgr.it.send(CmdCode.HeartBeat, null, true).then(
      ({ systemStamp }) => {
        // What has been told unasked meanwhile is newer.
        if (TimeUtil.serverTimeInterval === before) TimeUtil.syncServerTime(systemStamp);
      },
      () => {}, // the next beat will do
    );
  }
}
