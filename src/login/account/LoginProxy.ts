import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { BaseProxy } from '#frame/BaseProxy';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { ClientVerCode } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { proxyOf } from '#mvc/instances';
import { Http } from '#net/Http';
import { ENOTICE_TYPE } from '#player/notice/ENOTICE_TYPE';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { ELogEventStatusType, ELogEventType } from '../events/ELogEventType';
import { LogEventMgr } from '../events/LogEventMgr';
import { SdkUtil } from '../kit/SdkUtil';
import { accountNames } from './accountNames';
import type { ConfigRecord, ExtConfig, GameConfig, LoginCheck, OwnAccount, RoleRecord } from './GameConfig';
import { ServersVO } from './ServersVO';
import type { ServerRecord } from './ServerVO';
import { UrlConfig } from './UrlConfig';

const configKey = 'ub_game_config';
const serverKey = 'server_record';
const retryDelay = 1000;
const refused = -100;
/** What the log never tells of a login check. */
const secrets = ['sign', 'serverSign', 'token'];

/** All that the web services say before the game session starts: configuration, account, login check, servers, roles. */
export class LoginProxy extends BaseProxy {
  static readonly NAME = 'LoginProxy';

  private _allConfig: ConfigRecord | null = null;
  private _account: OwnAccount | null = null;
  private _serverList: ServerRecord[] | null = null;
  private _playerList: RoleRecord[] | null = null;
  private _loginCheck: LoginCheck | null = null;
  /** User names on this device, the last one last. */
  private _records: string[] = [];
  private _latestServerId = -1;
  /** The configuration on its way, asked for before anybody waits for it. */
  private coming: Promise<ConfigRecord | null> | null = null;
  /** The game has entered a server by itself once; it does so no more. */
  isAutoEnterServer = false;

  static get re(): LoginProxy {
    return proxyOf(this);
  }

  override onRegister() {
    this._records = accountNames.read();
    this._latestServerId = Number(host.storage.get(serverKey) ?? -1);
  }

  clear() {
    this._playerList = null;
    this._loginCheck = null;
    ServersVO.clear();
  }

  // ---- the game configuration

  get allConfig(): ConfigRecord | null {
    return this._allConfig;
  }

  set allConfig(value: ConfigRecord | null) {
    this._allConfig = value;
  }

  /** The copy of the very first step serves until the configuration is there. */
  get gameConfig(): GameConfig | undefined {
    return (this._allConfig ?? (GameSetting.allConfig as ConfigRecord | null))?.gameConfig;
  }

  get updateConfig(): ConfigRecord['resourcesUpdateConfig'] {
    return this._allConfig?.resourcesUpdateConfig;
  }

  get extConfig(): ExtConfig | undefined {
    return this.gameConfig?.channelJsonConfigs;
  }

  /** It comes while the first files do. */
  askForConfig() {
    if (!this._allConfig) this.coming ??= this.fetchConfig();
  }

  /** Resolves once there is a configuration: a fresh one, else the last that came to this device. It never gives up. */
  async reqGameConfig(): Promise<void> {
    for (;;) {
      SysLog.log('Login请求游戏配置文件');
      LogEventMgr.sendClientEvent(ELogEventType.GetGameCfgPre);
      if (this._allConfig) return;
      const config = await (this.coming ?? this.fetchConfig());
      this.coming = null;
      if (config) {
        host.storage.set(configKey, JSON.stringify(config));
        LogEventMgr.sendClientEvent(ELogEventType.GetGameCfgCompleted);
      }
      this._allConfig = config ?? storedConfig() ?? (GameSetting.allConfig as ConfigRecord | null);
      if (this._allConfig) return;
      await new Promise<void>(resolve => clock.after(retryDelay, resolve));
    }
  }

  private async fetchConfig(): Promise<ConfigRecord | null> {
    try {
      const reply = await Http.post<{ resourcesUpdateConfigV3?: ConfigRecord }>(UrlConfig.gameConfigUrl);
      const config = reply?.resourcesUpdateConfigV3;
      return config?.gameConfig ? config : null;
    } catch {
      return null;
    }
  }

  // ---- accounts of our own

  get account(): OwnAccount | null {
    return this._account;
  }

  get records(): readonly string[] {
    return this._records;
  }

  /** Resolves with what to tell the player; empty when he is in. */
  async reqRegAccount(userName: string, password: string): Promise<string> {
    SysLog.log('Login请求注册并登录账号');
    const config = this.gameConfig;
    const reply = await Http.post<OwnAccount>(`${config?.bridgeUrl}${config?.registerUrl}`, {
      userName,
      password,
      userType: config?.userType,
      channelName: config?.channelPackCode,
      bigChannel: config?.partitionKey,
      smallChannel: config?.smallChannelSimpleName,
      mobileKey: 'windows',
      openId: userName,
      status: 1,
    });
    return this.setAccount(userName, reply);
  }

  async reqLoginAccount(userName: string, password: string): Promise<string> {
    SysLog.log('Login请求登录账号');
    const config = this.gameConfig;
    const fields = { userName, password, userType: config?.userType };
    return this.setAccount(userName, await Http.post<OwnAccount>(`${config?.bridgeUrl}${config?.loginUrl}`, fields));
  }

  private setAccount(userName: string, reply: OwnAccount | null): string {
    if (!reply) throw new Error('The account service has said nothing');
    if (reply.code === refused) return String(reply.desc);
    this._account = reply;
    this._records = [...this._records.filter(name => name !== userName), userName];
    accountNames.write(this._records);
    return '';
  }

  get hasOpenId(): boolean {
    const uid = SdkUtil.it.account?.uid;
    return !!uid && uid !== '0';
  }

  /** Who the player is to the servers. */
  getOpenId(): string {
    return String(SdkUtil.it.account?.uid ?? this._account?.openId ?? '0');
  }

  getAppAccountId(): string {
    return SdkUtil.it.account?.wxOpenId ?? '';
  }

  // ---- the login check, and what comes with it

  get loginCheck(): LoginCheck | null {
    return this._loginCheck;
  }

  async reqLoginCheck(): Promise<boolean> {
    SysLog.log('Login登录检查');
    const fields = this.checkFields();
    LogEventMgr.sendClientEvent(ELogEventType.LoginCheckPre);
    const reply = await Http.post<LoginCheck>(this.gameConfig?.checkUserLoginUrl ?? '', fields);
    if (reply?.resultCode !== 1 || !reply.serverSign || !reply.loginCheckTime) {
      LogEventMgr.sendClientEvent(ELogEventType.LoginCheckComplete, null, ELogEventStatusType.Failed);
      const known = Object.entries(fields).filter(([key]) => !secrets.includes(key));
      SysLog.error(`Login 登录检查 失败:${JSON.stringify(Object.fromEntries(known))}`);
      return false;
    }
    LogEventMgr.sendClientEvent(ELogEventType.LoginCheckComplete, { msg: reply.other ?? '' });
    this._loginCheck = reply;
    PlayerProxy.re.canGetWx2AppRewardFlag = isTransferred(reply.other);
    return true;
  }

  private checkFields(): Record<string, unknown> {
    const config = this.gameConfig;
    const { account } = SdkUtil.it;
    const ofKit = (field: string) => (account ? account[field] : null);
    return {
      bigChannel: config?.partitionKey,
      smallChannel: config?.smallChannelSimpleName,
      smallChannelPack: config?.channelPackCode,
      channel: config?.channelPackCode,
      userType: config?.userType,
      openId: this.getOpenId(),
      sign: ofKit('sign'),
      timestamp: account ? account.timestamp : clock.date(),
      extra: ofKit('extra'),
      clientVersion: ClientVerCode,
      type: ENOTICE_TYPE.LOGIN,
      serverSign: ofKit('serverSign'),
      userNewType: ofKit('userType'),
      v: 1,
      token: ofKit('token'),
      partner_id: ofKit('partner_id'),
      game_id: account ? account.game_id : '',
    };
  }

  reqServerList(serverData: LoginCheck['serverData']) {
    SysLog.log('Login请求服务器列表');
    LogEventMgr.sendClientEvent(ELogEventType.GetServerListPre);
    this._serverList = this.filterAuditServer(serverData?.serverList);
    LogEventMgr.sendClientEvent(ELogEventType.GetServerListCompleted);
    this.sendNotification(NotifyName.ReqServerListEnd);
  }

  /** Servers under review show in builds under review, and nowhere else. */
  filterAuditServer(servers: unknown): ServerRecord[] {
    if (!Array.isArray(servers)) return [];
    const { audit, gameAuditServerIds } = this.gameConfig ?? {};
    if (!gameAuditServerIds) return servers;
    const ids = String(gameAuditServerIds)
      .split(',')
      .map(id => Number.parseInt(id, 10));
    return servers.filter(({ id }) => ids.includes(id) === !!audit);
  }

  reqPlayerList(playerData: LoginCheck['playerData']) {
    LogEventMgr.sendClientEvent(ELogEventType.GetLoginServerPre);
    this._playerList = playerData?.players ?? [];
    ServersVO.init(this._serverList ?? [], this._playerList, this._latestServerId);
    LogEventMgr.sendClientEvent(ELogEventType.GetLoginServerCompleted);
    this.sendNotification(NotifyName.ReqPlayerListEnd);
  }

  isEmptyPlayer(): boolean {
    return !this._playerList?.length;
  }

  getPlayerisMain(playerId: number): boolean {
    return this._playerList?.find(role => role.playerId === playerId)?.isMain ?? false;
  }

  setLatestServerId() {
    if (!ServersVO.curServer) return;
    this._latestServerId = ServersVO.curServer.getId();
    host.storage.set(serverKey, String(this._latestServerId));
  }

  getGuideConfigId(): string {
    return '';
  }

  // ---- other services

  /** True when the platform lets this text pass. */
  reqMsgCheck(text: string, isChat = false): Promise<boolean> {
    return new Promise(resolve => SdkUtil.it.sdkCheckMsg(resolve, text, isChat));
  }

  /** A value that belongs to this device. */
  async reqGet(configKey: string): Promise<unknown> {
    const reply = await this.askForValue('get', { configKey });
    if (reply?.succeed) return reply.content?.[configKey];
    SysLog.warn(`后台保存失败>>get.do>>${reply?.desc}`);
    return undefined;
  }

  async reqAdd(configKey: string, configValue: string): Promise<boolean> {
    return !!(await this.askForValue('add', { configKey, configValue }))?.succeed;
  }

  private askForValue(action: 'get' | 'add', fields: Record<string, string>) {
    return Http.post<{ succeed: boolean; content?: Record<string, unknown>; desc?: string }>(
      `${this.gameConfig?.bridgeUrl}/game_env/client/${action}.do`,
      { productCode: UrlConfig.productCode, deviceId: DeviceMgr.dev.device_id, ...fields },
    );
  }
}

function storedConfig(): ConfigRecord | null {
  try {
    const config: ConfigRecord | null = JSON.parse(host.storage.get(configKey) ?? 'null');
    return config?.gameConfig ? config : null;
  } catch {
    return null;
  }
}

/** The account has moved here from the mini-game. */
function isTransferred(other?: string): boolean {
  try {
    return JSON.parse(other || '{}')?.transfer_user === 1;
  } catch {
    return false;
  }
}
