import { GuildProxy } from '#guild/guild/GuildProxy';

/** What newcomers lack would keep windows closed or empty: functions, events, and a guild to lead. */
export async function openDoors() {
  const { backend } = globalThis.game;
  for (const favour of ['openAllFunc', 'activities', 'guildGather']) await backend(favour);
  if (!GuildProxy.re.isPresident()) await backend('guildRole', '1');
}
