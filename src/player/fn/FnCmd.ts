import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { AnyNotification } from '#mvc/Notification';
import { TaskRun } from '../popup/TaskRun';
import { FnProxy } from './FnProxy';

/** Announces new functions, one dialog after the other, and opens the preview of those to come. */
export class FnCmd extends SimpleCommand {
  static readonly NAME = 'FnCmd';

  execute({ name, body }: AnyNotification) {
    if (name === getOpenName(EFnId.FnPreview)) openWindow('FnPreview', body);
    else if (name === NotifyName.FnTipsOpen)
      for (const fnId of FnProxy.re.queueTips()) TaskRun.getInstance().addObject('FnTipOpen', fnId, false);
  }
}
