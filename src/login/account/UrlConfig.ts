/*
 * Reads the launch query once and derives from it the product code, the build kind and the
 * language. `init` fills the shared `_url` and `_productCode`, and the getters then work out hosts
 * and full addresses from them on each read. Hosts come from the build's `servers()` table, picked
 * by product code and, for `hw`, by `verType`.
 */
import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { LangMgr } from '#frame/lang/LangMgr';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { isRelease, servers } from '#frame/settings/build';
import { isMiniGame } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { formText } from '#net/formText';
import { MiniGameMgr } from '../kit/MiniGameMgr';
import { LoginProxy } from './LoginProxy';
import { UrlQueryVO } from './UrlQueryVO';
import { visitQuery } from './visitQuery';

/** The launch query, and where it sends the client: hosts differ by product and kind of build. */
export class UrlConfig {
  private static _url = new UrlQueryVO();
  private static _productCode = '';

  static readonly query = visitQuery;
  static readonly serialize = formText;

  /** First of all steps: everything else asks what stands here. */
  static init() {
    const url = new UrlQueryVO();
    UrlConfig._url = url;
    url.parse(isMiniGame ? MiniGameMgr.it.search : host.address);
    // An empty `verType` becomes "2" in release builds. This has to come before `isLocal` is set,
    // or a release started without a query would count as local.
    if (isRelease) url.verType ||= '2';
    GameSetting.isLocal = url.verType !== '1' && url.verType !== '2';
    const raw = servers().productCode;
    UrlConfig._productCode = raw === 'hw_hk' && url.verType === '1' ? 'hw_hk_test' : raw;
    // `isHk` reads `_productCode`, so that is set first. Coming after `parse`, this also overrules
    // `overseas=false` in the query.
    if (UrlConfig.isHk) url.overseas = true;
    LangMgr.it.saveLangType(url.lang || LangMgr.it.langType);
  }

  static get url(): UrlQueryVO {
    return UrlConfig._url;
  }

  static get productCode(): string {
    // Until `init` has run the field is empty and the build's own code answers, without the
    // `_test` variant.
    return UrlConfig._productCode || servers().productCode;
  }

  static get isHk(): boolean {
    return UrlConfig.productCode === 'hw_hk' || UrlConfig.productCode === 'hw_hk_test';
  }

  /** Where accounts and configuration live, without a slash at the end. */
  static get gmUrl(): string {
    const { api } = servers();
    const { productCode } = UrlConfig;
    if (productCode === 'hw_hk') return api.overseas;
    if (productCode === 'hw_hk_test') return api.overseasTest;
    if (productCode !== 'hw') return api.development;
    return { '1': api.test, '2': api.release }[UrlConfig.url.verType] ?? api.development;
  }

  static get gameConfigUrl(): string {
    const { gmUrl, productCode, url } = UrlConfig;
    // Escaped so that a channel with slashes stays one file name.
    const file = `${encodeURIComponent(url.channelId)}.json`;
    const { versionName } = DeviceMgr.dev;
    const version = versionName ? `?app_ver_name=${encodeURIComponent(versionName)}` : '';
    return UrlConfig.alwaysNewUrl(`${gmUrl}/infocenter/static3/${productCode}/upgrade/json/main/${file}${version}`);
  }

  /** The log service; one of them serves a whole run. */
  static get flumeUrl(): string[] {
    const { log } = servers();
    if (!GameSetting.isLocal && UrlConfig.productCode === 'hw') return [`${log.main}/fj`];
    if (!GameSetting.isLocal && UrlConfig.isHk) return [`${log.overseas}/fj`];
    return [`${log.development}/flume`];
  }

  static get payConfigUrl(): string {
    const config = LoginProxy.re?.gameConfig;
    // Either half may be missing and then counts as empty text.
    return `${config?.bridgeUrl ?? ''}${config?.iapProduceIdsUrl ?? ''}`;
  }

  /** No cache answers for it. */
  static alwaysNewUrl(url: string): string {
    // An address with a query gets `&dt=`, one without gets `?dt=`.
    return `${url}${url.includes('?') ? '&' : '?'}dt=${clock.date()}`;
  }
}
