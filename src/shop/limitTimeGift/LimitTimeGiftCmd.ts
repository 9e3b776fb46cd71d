import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { GameSetting } from '#frame/settings/GameSetting';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { TaskRun } from '#player/popup/TaskRun';
import { LimitTimeGiftProxy } from './LimitTimeGiftProxy';

/** Tells the server what a gift may follow, and shows those that are offered. */
export class LimitTimeGiftCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.limitTimeGift)]: () => GameSetting.hideRecharge || openWindow('LimitTimeGiftDialog'),
    [NotifyName.LimitTimeGiftActive]: condition => LimitTimeGiftProxy.re.sendLimitTimeGiftActive(condition),
    [NotifyName.LimitTimeGiftTimeUp]() {
      LimitTimeGiftProxy.re.removeEnded();
      LimitTimeGiftProxy.re.sendNotification(CmdCode.LimitTimeGiftInfo);
    },
    [NotifyName.LimitTimeGiftPop]() {
      const { re } = LimitTimeGiftProxy;
      const refId = re.limitTimeGiftPopRefId;
      re.limitTimeGiftPopRefId = null;
      const isThere = () => re.getLimitTimeGifts().length > 0;
      if (refId && !GameSetting.hideRecharge)
        TaskRun.getInstance().addObject('LimitTimeGiftDialog', refId, true, true, isThere);
    },
  };
}
