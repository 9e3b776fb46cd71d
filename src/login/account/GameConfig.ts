import type { NoticeReply } from '#player/notice/NoticeProxy';
import type { ServerRecord } from './ServerVO';

/** Switches of one channel. Most are texts, and "1" means on; a missing one has its default. */
export interface ExtConfig {
  clientPath?: string;
  clientAuditPath?: string;
  /** JSON: by language the base paths `client`, `audit` and `mg`. */
  langClientPath?: string;
  gameId?: string;
  miniGameSizeLimit?: string;
  wxTopHeightAll?: string;
  wxTopHeight?: string;
  wxCtrlBtnHeight?: string;
  wxBottomHeight?: string;
  adUnitId?: string;
  adMinAppVer?: string;
  adCodeMap?: string | Record<string, string>;
  needUserAgree?: string;
  userAgreeDialog?: string;
  loginSelect?: string;
  userAgreementRefId?: string;
  privacyPolicyRefId?: string;
  icpText1?: string;
  icpText2?: string;
  icpText3?: string;
  sdkLoginAgain?: string;
  autoEnterSever?: string;
  openLog?: string;
  noPathFind?: string;
  showNpcMonsterLayer?: string;
  limitSpineFb?: string;
  serverTimeZone?: string;
  fnBlackList?: string;
  exclusiveServiceOpen?: string;
  openGM?: string;
  openGMChat?: string;
  deleteAccount?: string;
  customerServiceQQ?: string;
  customerServiceUser?: string;
  rechargeDelay?: string;
  rechargeDelayTips?: string;
  rechargeKey?: string;
  closeExitTips?: string;
  screenAdaptation?: string;
}

export interface GameConfig {
  bridgeUrl: string;
  registerUrl: string;
  loginUrl: string;
  checkUserLoginUrl: string;
  iapProduceIdsUrl: string;
  noticeUrl: string;
  payCheckCallUrl: string;
  userType: number;
  /** The channel's package; `partitionKey` is the large channel, the third one the small channel. */
  channelPackCode: string;
  partitionKey: string;
  smallChannelSimpleName: string;
  productCode: string;
  /** A build under review. */
  audit: boolean;
  gameAuditServerIds: string;
  sandboxEnable: number;
  sandboxAppKey?: string;
  isOpenRecharge: boolean;
  payReason: string;
  screenAdaptation?: unknown;
  channelJsonConfigs?: ExtConfig;
}

export interface ConfigRecord {
  gameConfig: GameConfig;
  resourcesUpdateConfig?: { verName: string };
  [key: string]: unknown;
}

/** The player's role on one server. */
export interface RoleRecord {
  serverId: number;
  playerId: number;
  playerName: string;
  level: number;
  vipLevel: number;
  isMain: boolean;
}

/** An account with a name and a password of our own, as the back end answers. */
export interface OwnAccount {
  openId?: string;
  [key: string]: unknown;
}

export interface LoginCheck {
  resultCode: number;
  serverSign: string;
  loginCheckTime: number;
  /** JSON. */
  other?: string;
  serverData?: { serverList?: ServerRecord[] };
  playerData?: { players?: RoleRecord[] };
  noticeData?: NoticeReply;
}
