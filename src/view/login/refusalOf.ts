import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { EServerState, type ServerVO } from '#login/account/ServerVO';

/** Why the player cannot enter a server: a text, empty when there is nothing to say, or null when he can. */
export function refusalOf(server: ServerVO | null): string | null {
  if (!server) return tran(Lang.w2);
  const state = server.getState();
  if (state === EServerState.WaitOpen && server.openTime > 0)
    return StrUtil.format(tran(Lang.w4), TimeUtil.timeFormat(server.openTime, 'yyyy-MM-dd hh:mm'));
  if (!server.isOpen()) return server.data.warning ?? '';
  if (!server.playerId && state === EServerState.Full) return tran(Lang.w5);
  return null;
}
