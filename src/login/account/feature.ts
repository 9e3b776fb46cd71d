/*
 * Plugs the account code into the frame: it lists the login proxy, sets the rule that opens the
 * exclusive service, and provides the `config` and `login` services. Other code can thus ask for
 * the product code, table paths or the current server without importing these classes.
 */
import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { LoginProxy } from './LoginProxy';
import { ServersVO } from './ServersVO';
import { UrlConfig } from './UrlConfig';

export const accountFeature: Feature = {
  proxies: [LoginProxy],
  openRules: [[() => String(LoginProxy.re.extConfig?.exclusiveServiceOpen) !== '0', EFnId.ExclusiveService]],
  install() {
    // The entries are functions, so each call reads the present state; values taken here would
    // freeze what stood at installation.
    provide('config', {
      productCode: () => UrlConfig.productCode,
      extConfig: () => LoginProxy.re?.extConfig as Record<string, string> | undefined,
      testRefUrl: path => UrlConfig.url.testRefUrl(path),
      delTestRefUrl: path => UrlConfig.url.delTestRefUrl(path),
    });
    provide('login', { curServer: () => ServersVO.curServer?.data ?? null, clientFields });
  },
};

/** What the game server is told of the account. */
function clientFields(): Record<string, unknown> {
  const { gameConfig: config, loginCheck, updateConfig } = LoginProxy.re;
  // A falsy id spreads to nothing below, so the field is then absent, whereas the other fields
  // fall back to 0 or empty text.
  const guideConfigId = LoginProxy.re.getGuideConfigId();
  return {
    userType: config?.userType ?? 0,
    openId: LoginProxy.re.getOpenId(),
    sign: loginCheck?.serverSign ?? '',
    loginCheckTime: loginCheck?.loginCheckTime ?? 0,
    curVersion: updateConfig?.verName ?? '',
    bigChannel: config?.partitionKey ?? '',
    smallChannel: config?.smallChannelSimpleName ?? '',
    smallChannelPack: config?.channelPackCode ?? '',
    ...(guideConfigId && { guideConfigId }),
  };
}
