import { GuildProxy } from '#guild/guild/GuildProxy';

/** What comes with weeks of playing, and without which windows would be closed or empty. */
export async function openDoors() {
  const { backend } = globalThis.game;
  for (const favour of ['openAllFunc', 'activities', 'guildGather', 'teamJoin', 'teamLead']) await backend(favour);
  if (!GuildProxy.re.isPresident()) await backend('guildRole', '1');
}
