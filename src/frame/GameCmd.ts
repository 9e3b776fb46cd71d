import { guarded } from '#engine/errors';
import { SimpleCommand } from '#mvc/Command';
import type { AnyNotification } from '#mvc/Notification';
import { AppFacade } from './AppFacade';
import type { BaseProxy } from './BaseProxy';
import { EFnId } from './enums/EFnId';
import { EItemRefId } from './enums/EItemRefId';
import type { JumpFnVO } from './JumpFnVO';
import { NotifyName } from './names/NotifyName';
import { getCloseName, getOpenName } from './names/openNames';
import { services } from './services';
import { GameSetting } from './settings/GameSetting';
import { Lang } from './texts/Lang';
import { tran } from './texts/translate';
import { EGameTipType, type GameTipArgs } from './ui/GameTipArgs';
import { UIUtil } from './ui/UIUtil';
import { TimeUtil } from './util/TimeUtil';
import { CommonProxy } from './values/CommonProxy';
import { openWindow } from './window/openWindow';
import { ViewMgr } from './window/ViewMgr';

/** Dialogs that other features open by function id, server errors, the hourly refresh: what belongs to no one feature. */
export class GameCmd extends SimpleCommand {
  static readonly NAME = 'GameCmd';

  execute({ name, body, type }: AnyNotification) {
    const jump = body as JumpFnVO;
    const actions: Record<string, () => void> = {
      [getOpenName(EFnId.RewardGet)]: () => openWindow('RewardDialog', jump),
      [getOpenName(EFnId.RewardBox)]: () => openWindow('RewardPreview', jump),
      [getOpenName(EFnId.GameTips)]: () => openGameTip(jump.data as GameTipArgs),
      [getOpenName(EFnId.GoodsTip)]: () => services.items.openGoodsTip(jump.data),
      [getCloseName(EFnId.GoodsTip)]: () => ViewMgr.it.popByName('GoodsTipMediator'),
      [getOpenName(EFnId.GoodsCompound)]: () => services.items.openCompound(jump.data),
      [getOpenName(EFnId.GoodsBuy)]: () => openWindow('GoodsBuyTip', jump.data),
      [getOpenName(EFnId.GoodsUseTip)]: () => openWindow('GoodsUseTip2', jump.data),
      [NotifyName.NetError]: () => UIUtil.showTips(type || tran(Lang.x81) + body),
      [NotifyName.GoodsAddScriptClick]: () => {
        if ((body as { refId: number }).refId === EItemRefId.Diamond) AppFacade.it.sendJumpByFnId(EFnId.Pay);
      },
      [NotifyName.SDK_Submit_Player_Data]: () => services.kit.submitData(services.player.report(body as number)),
      [NotifyName.SDK_QrCode_Pay]: () => openWindow('PayQrCode', body),
      [NotifyName.RPInit]: () => services.redPoints.start(),
      [NotifyName.RPClear]: () => void AppFacade.it.removeMediator('RedPointMediator'),
      [NotifyName.GuideInit]: () => GameSetting.enableGuide && services.guide.start(),
      [NotifyName.GuideClear]: () => void AppFacade.it.removeMediator('GuideMediator'),
      [NotifyName.LoginDialogShow]: () => showLoginDialog(body),
      '60009': () => refreshHourly(body as number),
    };
    actions[name]?.();
  }
}

function openGameTip(args: GameTipArgs) {
  const windows: Partial<Record<EGameTipType, string>> = {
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

/** Unless the player has closed it for today. */
function showLoginDialog(id: unknown) {
  if (!id) return;
  const closed = Number(CommonProxy.re.getValue(`LoginDialog#${id}`) ?? 0);
  if (!TimeUtil.isSameDay(closed)) services.popUps.add('LoginDialog', id);
}
