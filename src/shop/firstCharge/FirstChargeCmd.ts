import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { FnMgr } from '#player/fn/FnMgr';
import { TaskRun } from '#player/popup/TaskRun';
import { FirstChargeProxy } from './FirstChargeProxy';

const isForSale = () => FnMgr.it.isShow(EFnId.FirstCharge) && !FirstChargeProxy.re.isPaid();

/** Opens the first charge, also by itself at certain levels. */
export class FirstChargeCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.FirstCharge)]: () => openWindow('FirstChargeDialog'),
    [NotifyName.openFirstCharge]: () =>
      TaskRun.getInstance().addObject('FirstChargeDialog', undefined, true, true, isForSale),
  };
}
