import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';

/** Whoever has just left a guild must wait, and is told how long. */
export function coolingDown(): boolean {
  const left = GuildProxy.re.getNextCanApplyTime() - TimeUtil.serverTime;
  if (left > 0) UIUtil.showTips(tran('CD冷却中') + TimeUtil.leftTime(left));
  return left > 0;
}
