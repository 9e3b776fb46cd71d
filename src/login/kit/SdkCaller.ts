/** The kit's account of the player. */
export interface KitAccount {
  /** "0" or 0: the login has failed, and `msg` says why. */
  uid?: string | number;
  msg?: string;
  game_id?: string | number;
  openId?: string;
  wxOpenId?: string;
  /** 1: the reward for downloading the app is to be shown. */
  wxweb?: number;
  sign?: string;
  extra?: string;
  serverSign?: string;
  userType?: string | number;
  timestamp?: number;
  token?: string;
  partner_id?: string;
  [field: string]: unknown;
}

export interface InitResult {
  /** Above 0: the kit is ready. */
  status: number;
  gameSetting?: { game_id?: string | number };
  /** 2: the client comes from its language's mini-game path. */
  hw_switch?: number | string;
}

export type KitRecord = Record<string, unknown>;
/** Kits answer with records or with their JSON. */
export type KitAnswer<T = KitRecord> = T | string | null | undefined;
export type KitCallback<T = KitRecord> = (answer: KitAnswer<T>) => void;

/** One platform's kit. What it lacks is simply not done. */
export interface SdkCaller {
  init(done: (answer: string) => void): void;
  login(done: KitCallback<KitAccount>): void;
  logout(done: (answer?: unknown) => void): void;
  exitGame(done: (answer?: unknown) => void): void;
  recharge(order: KitRecord, done: KitCallback): void;
  submitData?(report: KitRecord): void;
  hideLoadingView?(done?: () => void): void;
  showCustomLoadingView?(): void;
  hideCustomLoadingView?(): void;
  sdkCheckMsg?(done: (passes: boolean) => void, text: string, isChat: boolean): void;
  copy?(text: string): void;
  adInit?(done: KitCallback, unitId: string): void;
  adWatch?(done: KitCallback, unitId: string, codeId: string, codeType: string): void;
  globalCallBack?(tell: (payload: string) => void): void;
  openBrowser?(page: { url: string }): void;
  getWx2AppQrCode?(role: KitRecord, done: (picture: string) => void): void;
  switchServer?(done: (answer?: unknown) => void): void;
}
