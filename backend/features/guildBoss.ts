import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { Feature } from '../Feature';
import { ownGuild } from './guild';

/** The beast that a guild hunts. None has been seen yet. */
export const guildBossFeature = new Feature('guildBoss');

guildBossFeature.handle(CmdCode.GuildBossInfo, (_, _request, context) => {
  ownGuild(context);
  const status = net.CmdGuildBossStatus.GUILD_BOSS_INIT;
  return { summonBossCount: 0, bossInfo: { groupId: 0, startSummonTime: 0, lessHp: 0, status } };
});
