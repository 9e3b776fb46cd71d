import { EAttrType } from '#frame/enums/EAttrType';
import type { net } from '#protocol';
import { guildOf } from '../guild/guilds';
import { crewOfPlayer, lineUpOf } from '../hero/crew';
import type { Player } from '../Player';
import { describeOther } from '../player/player';
import type { World } from '../World';
import { type Captain, captainsOf } from './captains';

// What clients are told of captains; the same records describe players.

export function describeCaptain(captain: Captain): net.CmdPlayerDescVO {
  const { id, isOnline, generals, heroes, desc, ...same } = captain;
  return {
    ...same,
    playerId: id,
    guildName: '',
    generals: [...generals],
    maxPowerGeneral: generals[0] ?? 0,
    online: isOnline,
  };
}

/** With his line-up, the strongest first. */
export function describePlayer(player: Player): net.CmdPlayerDescVO {
  const crew = crewOfPlayer(player);
  const powerOf = (id: number) => crew.heroes[id].attrs[EAttrType.power] ?? 0;
  const byPower = (ids: number[]) => ids.sort((one, other) => powerOf(other) - powerOf(one));
  const [strongest = 0] = byPower(Object.keys(crew.heroes).map(Number));
  return { ...describeOther(player), generals: byPower(lineUpOf(crew)), maxPowerGeneral: strongest };
}

/** A player or a captain by his number. */
export function describeAnybody(world: World, id: number): net.CmdPlayerDescVO | null {
  const captain = captainsOf(world).byId(id);
  const player = world.player(id);
  const who = captain ? describeCaptain(captain) : player && describePlayer(player);
  const guild = who && guildOf(world, id);
  return guild ? { ...who, guild: { guildId: guild.id, guildName: guild.name }, guildName: guild.name } : who;
}

/** His row in a list of ranks. */
export const rankRow = (who: net.CmdPlayerDescVO, playerScore: number, reportTime = 0): net.CmdRankDataVO => ({
  playerId: who.playerId,
  playerName: who.nickname,
  personality: who.personality,
  playerScore,
  level: who.level,
  vipLevel: who.vipLevel,
  serverId: who.serverId,
  reportTime,
  power: who.power,
  generalId: who.maxPowerGeneral,
  extInfo: '',
});
