import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { CollectWordProxy } from './CollectWordProxy';

/** Enough letters for an exchange: a point for each function with letters of its own. */
export class RPCollectWordCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPCollectWordCtrl';
  static readonly checks: Checks<RPCollectWordCtrl> = {
    throttle: {
      news: [CmdCode.CollectWordInfo, CmdCode.CollectWordExchange, CmdCode.CollectWordReceiveChip],
      kinds: [net.CmdItemType.collectWordChip],
      activities: [net.CmdEnumActivityType.CollectWord],
    },
  };

  readonly fns = [EFnId.CollectWord, EFnId.ModuleCollect, EFnId.XCQDCollect, EFnId.HSHDCollect].map(
    fnId =>
      new RPCheckFn(this, fnId, check =>
        check.toggle(canExchange(fnId), RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn)),
      ),
  );
}

function canExchange(fnId: number): boolean {
  const { re } = CollectWordProxy;
  const record = re.getVObyFnId(fnId);
  if (!record || !re.getActivityVO(record)?.isAction) return false;
  return record.refMgr.costRewardRefs.some(row => record.canExchange(row));
}
