import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { describeAnybody } from '../captains/describe';
import { Feature } from '../Feature';

/** Who has beaten a player's crew where players fight each other, and how often. */
export const rivalsFeature = new Feature('rivals');

const data = rivalsFeature.data({ losses: {} as Record<number, number> });

export function remember(context: Context, victor: number) {
  const { losses } = data(context.player);
  losses[victor] = (losses[victor] ?? 0) + 1;
}

rivalsFeature.handle(CmdCode.HatredInfo, (player, _request, { world }) => ({
  hatered: Object.entries(data(player).losses).flatMap(([id, beKillCount]): net.CmdHatredVO[] => {
    const who = describeAnybody(world, Number(id));
    if (!who) return [];
    const { playerId, nickname: name, personality, serverId } = who;
    return [{ player: { playerId, name, campId: playerId, personality, serverId }, beKillCount }];
  }),
}));
