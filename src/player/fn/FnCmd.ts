import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { TaskRun } from '../popup/TaskRun';
import { FnProxy } from './FnProxy';

/** Announces new functions, one dialog after the other, and opens the preview of those to come. */
export class FnCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.FnPreview)]: () => openWindow('FnPreview'),
    [NotifyName.FnTipsOpen]() {
      const { re } = FnProxy;
      for (const fnId of re.queueTips())
        TaskRun.getInstance().addObject('FnTipOpen', fnId, true, false, () => re.isAnnounced(fnId));
    },
  };
}
