import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { UrlConfig } from '../account/UrlConfig';
import { ELogEventStatusType, ELogEventType } from '../events/ELogEventType';
import { LogEventMgr } from '../events/LogEventMgr';
import { readAnswer } from '../kit/readAnswer';
import type { KitAccount } from '../kit/SdkCaller';
import { SdkUtil } from '../kit/SdkUtil';

/** Lets the player log in at his platform. In a plain browser our own dialog opens instead, and goes on by itself. */
export function loginByKit() {
  LogEventMgr.sendClientEvent(ELogEventType.SdkLoginPre);
  SdkUtil.it.login(answer => {
    const account = readAnswer<KitAccount>(answer);
    if (account) takeAccount(account);
  });
}

function takeAccount(account: KitAccount) {
  const { uid, msg = '', game_id } = account;
  if (uid === 0 || uid === '0') {
    SdkUtil.it.account = null; // nobody is logged in now, so a tap may ask again
    LogEventMgr.sendClientEvent(ELogEventType.SdkLoginCompleted, { msg }, ELogEventStatusType.Failed);
    UIUtil.showTips(msg);
    return;
  }
  if (game_id) UrlConfig.url.game_id = String(game_id);
  SdkUtil.it.account = { ...account, game_id: UrlConfig.url.game_id };
  PlayerProxy.re.showGetWx2AppRewardFlag = account.wxweb === 1;
  const { token, sign, serverSign, ...told } = SdkUtil.it.account;
  LogEventMgr.sendClientEvent(ELogEventType.SdkLoginCompleted, told);
  AppFacade.it.sendNotification(NotifyName.SdkLoginEnd);
}
