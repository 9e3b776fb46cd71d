import { ConditionType } from '#frame/enums/ConditionType';
import { EAttrType } from '#frame/enums/EAttrType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { highestLevelOf } from '../activity/titles';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { guildOf } from '../guild/guilds';
import { pay } from '../items/ledger';
import { readGoods } from '../items/rewardKey';
import { openTimeOf } from '../login/servers';
import type { Player } from '../Player';
import { progress, reach } from '../progress';
import type { World } from '../World';
import { openDueFunctions, openFunctions, opensFunctions } from './functions';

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
  attrs: { [EAttrType.power]: 0 } as Record<number, number>,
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
  const guild = guildOf(world, player.id);
  return {
    ...own,
    guild: guild && { guildId: guild.id, guildName: guild.name },
    playerId: player.id,
    attrs: describeAttrs(attrs),
    funcOpenRefIds: openFunctions(player),
    openServerTime: openTimeOf(world, serverId),
    maxSpyCapacity: 1,
    isReceivePay: false,
    cumulativeChargeDailyVipExp: 0,
    job: 1,
  };
}

const describeAttrs = (attrs: Record<number, number>): net.CmdPlayerAttrVO[] =>
  Object.entries(attrs).map(([type, attrValue]) => ({ attrType: Number(type), attrValue }));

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
  const { serverId } = profile(context.player);
  openDueFunctions(context, dayOf(context.now()) - dayOf(openTimeOf(context.world, serverId)) + 1);
}

function setLevel(context: Context, level: number) {
  const own = profile(context.player);
  own.level = level;
  context.push(CmdCode.PlayerInfoBc, { attrs: [{ key: 'level', type: 'int64', int64Value: level }] });
  reach(context, ConditionType.Level, 0, level);
}

/** All the experience with which somebody leaves a level. */
function experienceOf({ tables }: World, level: number): number {
  const row = tables.PlayerLevelRef?.find(({ lv }) => lv === level);
  return row ? readGoods(row.exp)[0].count : 0;
}

/** Experience for which his title has no room yet. */
const ahead = (player: Player) => player.part('ahead', { exp: 0 });

playerFeature.on('given', (player, context) => {
  const held = context.countOf(EItemRefId.Exp);
  const highest = Math.min(context.world.tables.PlayerLevelRef?.length ?? 0, highestLevelOf(context));
  const before = profile(player).level;
  let level = before;
  while (level < highest && held >= experienceOf(context.world, level)) level++;
  if (level > before) setLevel(context, level);
  // With his title's last level he has no more than all but a point of the next. What he learns waits for another title.
  const learned = ahead(player);
  // Functions that have just opened may have brought goods, and with them it was put by already.
  const surplus = context.countOf(EItemRefId.Exp) - experienceOf(context.world, level) + 1;
  if (level >= highest && surplus > 0) {
    pay(context, [{ refId: EItemRefId.Exp, count: surplus }]);
    learned.exp += surplus;
  } else if (level < highest && learned.exp) {
    const count = learned.exp;
    learned.exp = 0;
    context.give([{ refId: EItemRefId.Exp, count }]);
  }
});

playerFeature.on('left', (player, context) => {
  profile(player).lastOfflineTime = context.now();
});

playerFeature.on('created', (player, context) => {
  reach(context, ConditionType.Level, 0, profile(player).level);
  progress(context, ConditionType.LoginDay);
});

playerFeature.on('daily', player => {
  profile(player).loginDays++;
});

playerFeature.on('progressed', (_, context, type) => {
  // Some functions come with a day of their own.
  if (type === ConditionType.LoginDay || opensFunctions(context.world, type)) openWhatIsDue(context);
});

playerFeature.command('level', (_, argument, context) => {
  const level = Number(argument);
  const highest = context.world.tables.PlayerLevelRef?.length ?? level;
  if (!(Number.isInteger(level) && level > 0 && level <= highest)) return context.fail(ErrorCode.BadRequest);
  // His experience becomes what the level begins with.
  const begins = experienceOf(context.world, level - 1);
  const held = context.countOf(EItemRefId.Exp);
  setLevel(context, level);
  if (held > begins) context.pay([{ refId: EItemRefId.Exp, count: held - begins }]);
  else context.give([{ refId: EItemRefId.Exp, count: begins - held }]);
});
