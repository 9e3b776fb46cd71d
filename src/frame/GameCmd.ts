import { guarded } from '#engine/errors';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { AppFacade } from './AppFacade';
import type { BaseProxy } from './BaseProxy';
import { EFnId } from './enums/EFnId';
import { EItemRefId } from './enums/EItemRefId';
import { NotifyName } from './names/NotifyName';
import { getCloseName, getOpenName } from './names/openNames';
import { services } from './services';
import { GameSetting } from './settings/GameSetting';
import { Lang } from './texts/Lang';
import { tran } from './texts/translate';
import { EGameTipType, type GameTipArgs, type GameTipWindow } from './ui/GameTipArgs';
import { soundAnswer } from './ui/refuse';
import { TimeUtil } from './util/TimeUtil';
import { CommonProxy } from './values/CommonProxy';
import { openWindow } from './window/openWindow';
import { ViewMgr } from './window/ViewMgr';

declare module '#frame/JumpData' {
  interface JumpData {
    [EFnId.GameTips]: GameTipArgs;
  }
}

/** Dialogs that other features open by function id, server errors, the hourly refresh: what belongs to no one feature. */
export class GameCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.RewardGet)]: ({ data }) => openWindow('RewardDialog', data),
    [getOpenName(EFnId.RewardBox)]: ({ data }) => openWindow('RewardPreview', data),
    [getOpenName(EFnId.GameTips)]: ({ data }) => openGameTip(data),
    [getOpenName(EFnId.GoodsTip)]: ({ data }) => services.items.openGoodsTip(data),
    [getCloseName(EFnId.GoodsTip)]: () => ViewMgr.it.popByName('GoodsTipMediator'),
    [getOpenName(EFnId.GoodsCompound)]: ({ data }) => services.items.openCompound(data),
    [getOpenName(EFnId.GoodsBuy)]: ({ data }) => openWindow('GoodsBuyTip', data),
    [getOpenName(EFnId.GoodsUseTip)]: ({ data }) => openWindow('GoodsUseTip2', data),
    [NotifyName.NetError]: (code, text) => {
      services.tips.showTextTips(text || tran(Lang.x81) + code);
      soundAnswer('refuse');
    },
    [NotifyName.GoodsAddScriptClick]: item =>
      item?.refId === EItemRefId.Diamond && AppFacade.it.sendJumpByFnId(EFnId.Pay),
    [NotifyName.SDK_Submit_Player_Data]: kind => services.kit.submitData(services.player.report(kind)),
    [NotifyName.SDK_QrCode_Pay]: code => openWindow('PayQrCode', code),
    [NotifyName.RPInit]: () => services.redPoints.start(),
    [NotifyName.RPClear]: () => AppFacade.it.removeMediator('RedPointMediator'),
    [NotifyName.GuideInit]: () => GameSetting.enableGuide && services.guide.start(),
    [NotifyName.GuideClear]: () => AppFacade.it.removeMediator('GuideMediator'),
    [NotifyName.LoginDialogShow]: showLoginDialog,
    [CmdCode.HourRefreshBc]: refreshHourly,
  };
}

function openGameTip(args: GameTipArgs) {
  const windows: Partial<Record<EGameTipType, GameTipWindow>> = {
    [EGameTipType.Text]: 'GameTipCom',
    [EGameTipType.Html]: 'GameTipHtml',
    [EGameTipType.Rule]: 'GameTipRule',
    [EGameTipType.Agreement]: 'AgreementDialog',
  };
  const window = windows[args.type];
  if (!window) return;
  if (args.type === EGameTipType.Text || args.type === EGameTipType.Html) args.hideCloseBtn = true;
  openWindow(window, args);
}

/** Proxy by proxy; at midnight each does its day's work right after its hour's. */
function refreshHourly(hour: number) {
  for (const proxy of AppFacade.it.allProxies as BaseProxy[]) {
    guarded(() => proxy.dealClock());
    if (hour === 0) guarded(() => proxy.dealOClock());
  }
}

/** Unless the player has closed it for today, or could not follow it. */
function showLoginDialog(id: number) {
  const isDue = () => services.popUps.isForPlayer(id);
  if (!id || !isDue()) return;
  const closed = Number(CommonProxy.re.getValue(`LoginDialog#${id}`) ?? 0);
  if (!TimeUtil.isSameDay(closed)) services.popUps.add('LoginDialog', id, isDue);
}
