import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import type { World } from '../World';
import { openDueFunctions, openFunctions } from './functions';
import { openTimeOf } from './servers';

/** Who the player is: what his own client and those of others are told of him. */
export const playerFeature = new Feature('player');

export const profile = playerFeature.data({
  serverId: 1,
  nickname: '',
  desc: '',
  gender: 1,
  level: 1,
  vipLevel: 0,
  personality: { avatarRefId: 0, avatarFrameRefId: 0, title: 0 },
  /** By attribute type. */
  attrs: { [EAttrType.power]: 100 } as Record<number, number>,
  createTime: 0,
  lastLoginTime: 0,
  lastOfflineTime: 0,
  loginDays: 0,
  changeNameCount: 0,
  rewardPreviewIds: [] as number[],
});

/** The player's own record, as the login brings it. */
export function describeSelf(player: Player, world: World): net.CmdPlayerVO {
  const { serverId, attrs, lastLoginTime, ...own } = profile(player);
  return {
    ...own,
    playerId: player.id,
    attrs: Object.entries(attrs).map(([type, attrValue]) => ({ attrType: Number(type), attrValue })),
    funcOpenRefIds: openFunctions(player),
    openServerTime: openTimeOf(world, serverId),
    maxSpyCapacity: 1,
    isReceivePay: false,
    cumulativeChargeDailyVipExp: 0,
    job: 1,
  };
}

/** What lists and cards show of somebody. */
export function describeOther(player: Player): net.CmdPlayerDescVO {
  const { attrs, lastOfflineTime, serverId, nickname, level, vipLevel, personality, gender } = profile(player);
  return {
    playerId: player.id,
    serverId,
    nickname,
    level,
    vipLevel,
    personality,
    gender,
    power: attrs[EAttrType.power],
    guildName: '',
    generals: [],
    maxPowerGeneral: 0,
    online: player.isOnline,
    offlineTime: lastOfflineTime,
  };
}

function openWhatIsDue(context: Context) {
  const { level, serverId } = profile(context.player);
  const day = dayOf(context.now()) - dayOf(openTimeOf(context.world, serverId)) + 1;
  openDueFunctions(context, level, day);
}

export function setLevel(context: Context, level: number) {
  profile(context.player).level = level;
  context.push(CmdCode.PlayerInfoBc, { attrs: [{ key: 'level', type: 'int64', int64Value: level }] });
  openWhatIsDue(context);
}

playerFeature.handle(CmdCode.OtherPlayerInfo, (_, { targetId }, context) => {
  const target = context.world.player(targetId);
  return target ? { info: describeOther(target) } : context.fail(ErrorCode.NotFound);
});

playerFeature.on('left', (player, context) => {
  profile(player).lastOfflineTime = context.now();
});

playerFeature.on('created', (_, context) => openWhatIsDue(context));

playerFeature.on('daily', (player, context) => {
  profile(player).loginDays++;
  openWhatIsDue(context);
});

playerFeature.command('level', (_, argument, context) => {
  const level = Number(argument);
  const highest = context.world.tables.PlayerLevelRef?.length ?? level;
  if (!(Number.isInteger(level) && level > 0 && level <= highest)) return context.fail(ErrorCode.BadRequest);
  setLevel(context, level);
});
