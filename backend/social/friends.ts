import { ConditionType } from '#frame/enums/ConditionType';
import { EApplyOpera, EFriendOpera, EFriendType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { captainsOf } from '../captains/captains';
import { considerRequest, returnGift } from '../captains/company';
import { describeAnybody, describeCaptain } from '../captains/describe';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import type { Player } from '../Player';
import { describeOther, profile } from '../player/player';
import { progress } from '../progress';

/** Friends, who give each other something every day; who has asked to be one; and who is not to be heard any more. */
export const friendsFeature = new Feature('friends');

interface Gifts {
  /** The player has sent today's. */
  sent: boolean;
  /** One of his waits. */
  waits: boolean;
}

const data = friendsFeature.data({
  friends: {} as Record<number, Gifts>,
  blocked: [] as number[],
  applicants: [] as number[],
  /** Gifts taken today. */
  taken: 0,
});
/** Whom he has asked since he came. */
const asked = friendsFeature.memory(() => new Set<number>());

export const isFriend = (player: Player, id: number): boolean => id in data(player).friends;
export const friendsOf = (player: Player): number[] => Object.keys(data(player).friends).map(Number);
export const isBlocked = (player: Player, id: number): boolean => data(player).blocked.includes(id);

const levelRow = ({ player, world }: Context) =>
  world.tables.PlayerLevelRef?.find(({ lv }) => lv === profile(player).level);
const hasRoom = (context: Context) =>
  Object.keys(data(context.player).friends).length < (levelRow(context)?.friendNum ?? 30);

function describe(context: Context, id: number, type: EFriendType | 0): net.CmdFriendBaseVO[] {
  const baseInfo = describeAnybody(context.world, id);
  if (!baseInfo) return [];
  const gifts = data(context.player).friends[id];
  const canSendGift = type === EFriendType.Friend && !gifts.sent;
  const canRewardGift = type === EFriendType.Friend && gifts.waits;
  return [{ type, baseInfo, canSendGift, canRewardGift, hadApplied: asked(context.player).has(id) }];
}

function list(context: Context, type: EFriendType): net.CmdFriendBaseVO[] {
  const { friends, blocked, applicants } = data(context.player);
  const ids = { [EFriendType.Friend]: Object.keys(friends).map(Number), [EFriendType.Black]: blocked };
  return ({ ...ids, [EFriendType.Apply]: applicants }[type] ?? []).flatMap(id => describe(context, id, type));
}

const everybody = (context: Context) =>
  [EFriendType.Friend, EFriendType.Black, EFriendType.Apply].flatMap(type => list(context, type));

friendsFeature.handle(CmdCode.FriendList, (player, { type }, context) => ({
  friend: type ? list(context, type) : everybody(context),
  rewardGiftCount: data(player).taken,
}));

const drop = (ids: number[], id: number) => {
  if (ids.includes(id)) ids.splice(ids.indexOf(id), 1);
};

// ---- becoming friends, and parting

/** Both are friends from now on, if both have room and the other one has not thought better of it. */
export function befriend(context: Context, id: number): boolean {
  if (isFriend(context.player, id)) return true;
  const other = context.world.player(id);
  if (!hasRoom(context)) return false;
  if (other && (!hasRoom(context.for(other)) || isBlocked(other, context.player.id))) return false;
  addFriend(context, id);
  if (other) addFriend(context.for(other), context.player.id);
  return true;
}

function addFriend(context: Context, id: number) {
  const { friends, applicants, blocked } = data(context.player);
  friends[id] = { sent: false, waits: false };
  drop(applicants, id);
  drop(blocked, id);
  const [info] = describe(context, id, EFriendType.Friend);
  context.push(CmdCode.FriendBecomeBc, { info });
}

/** Somebody asks the player for friendship. */
export function apply(context: Context, id: number) {
  const { applicants } = data(context.player);
  if (applicants.includes(id) || isFriend(context.player, id) || isBlocked(context.player, id)) return;
  applicants.push(id);
  const [each] = describe(context, id, EFriendType.Apply);
  context.push(CmdCode.FriendApplyBc, { apply: each });
}

function part(context: Context, id: number) {
  delete data(context.player).friends[id];
  const other = context.world.player(id);
  if (!other || !isFriend(other, context.player.id)) return;
  delete data(other).friends[context.player.id];
  context.for(other).push(CmdCode.FriendDeleteBc, { playerId: context.player.id });
}

friendsFeature.handle(CmdCode.FriendOpera, (player, { type, players }, context) => {
  if (!(type in EFriendOpera)) return context.fail(ErrorCode.BadRequest);
  const { blocked, applicants } = data(player);
  const most = context.world.tables.GlobalRef?.[0].friendBlackSize ?? 50;
  for (const { playerId } of players) {
    if (type === EFriendOpera.Unblock) drop(blocked, playerId);
    else part(context, playerId);
    if (type !== EFriendOpera.Block || blocked.includes(playerId)) continue;
    if (playerId === player.id || !describeAnybody(context.world, playerId)) return context.fail(ErrorCode.NotFound);
    if (blocked.length >= most) return context.refuse('黑名单已满');
    blocked.push(playerId);
    drop(applicants, playerId);
  }
  return { friend: everybody(context) };
});

friendsFeature.handle(CmdCode.FriendApply, (player, { players }, context) => {
  const ids = new Set(players.map(({ playerId }) => playerId));
  const wanted = [...ids].filter(id => id !== player.id && !isFriend(player, id));
  if (!wanted.every(id => describeAnybody(context.world, id))) return context.fail(ErrorCode.NotFound);
  if (!wanted.length) return context.refuse('你们已经是好友了');
  if (!hasRoom(context)) return context.refuse('好友已满');
  for (const id of wanted) {
    asked(player).add(id);
    const other = context.world.player(id);
    if (other) apply(context.for(other), player.id);
    else considerRequest(context, id);
  }
  return { playerId: wanted };
});

friendsFeature.handle(CmdCode.FriendApplyOpera, (player, { type, playerId }, context) => {
  if (!(type in EApplyOpera)) return context.fail(ErrorCode.BadRequest);
  const { applicants } = data(player);
  const meant = type === EApplyOpera.AcceptAll || type === EApplyOpera.RejectAll ? [...applicants] : [playerId];
  if (!meant.every(id => applicants.includes(id))) return context.fail(ErrorCode.NotFound);
  const failPlayerId: number[] = [];
  for (const id of meant) {
    if (type === EApplyOpera.Reject || type === EApplyOpera.RejectAll) drop(applicants, id);
    else if (!befriend(context, id)) failPlayerId.push(id);
  }
  if (type === EApplyOpera.Accept && failPlayerId.length) return context.refuse('好友已满');
  return { failPlayerId };
});

// ---- finding some

const strangers = (context: Context, people: readonly net.CmdPlayerDescVO[]): net.CmdFriendBaseVO[] =>
  people
    .filter(({ playerId }) => playerId !== context.player.id && !isFriend(context.player, playerId))
    .flatMap(({ playerId }) => describe(context, playerId, 0));

/** Others of about his level, each time others. */
friendsFeature.handle(CmdCode.FriendRecommendList, (player, _request, context) => {
  const { level } = profile(player);
  const near = captainsOf(context.world).near({ level }, 60);
  const free = near.filter(({ id }) => !isFriend(player, id) && !isBlocked(player, id) && !asked(player).has(id));
  const some: typeof free = [];
  const most = context.world.tables.GlobalRef?.[0].friendRandomCount ?? 10;
  while (some.length < most && free.length) some.push(...free.splice(Math.floor(context.random() * free.length), 1));
  return { recommend: strangers(context, some.map(describeCaptain)) };
});

friendsFeature.handle(CmdCode.FriendFind, (player, { search, serverId }, context) => {
  const { world } = context;
  const words = search.trim().toLowerCase();
  const server = serverId || profile(player).serverId;
  const people = [...world.everybody().map(describeOther), ...captainsOf(world).all.map(describeCaptain)];
  const found = people.filter(
    each =>
      words &&
      (String(each.playerId) === words || (each.serverId === server && each.nickname.toLowerCase().includes(words))),
  );
  return { list: strangers(context, found.slice(0, 20)) };
});

friendsFeature.handle(CmdCode.OtherPlayerGeneral, (_, { targetId }, context) => {
  if (!describeAnybody(context.world, targetId)) return context.fail(ErrorCode.NotFound);
});

// ---- gifts

/** A friend has sent something. */
export function receiveGift(context: Context, id: number) {
  const gifts = data(context.player).friends[id];
  if (!gifts || gifts.waits) return;
  gifts.waits = true;
  context.push(CmdCode.FriendRewardGiftBc, { playerId: id });
}

friendsFeature.handle(CmdCode.FriendSendGift, (player, { playerId }, context) => {
  const { friends } = data(player);
  const meant = (playerId ? [playerId] : Object.keys(friends).map(Number)).filter(
    id => friends[id] && !friends[id].sent,
  );
  if (!meant.length) return context.fail(ErrorCode.AlreadyTaken);
  for (const id of meant) {
    friends[id].sent = true;
    const other = context.world.player(id);
    if (other) receiveGift(context.for(other), player.id);
    else returnGift(context, id);
    progress(context, ConditionType.FriendGift, id);
  }
  return { playerId: meant };
});

friendsFeature.handle(CmdCode.FriendRewardGift, (player, { type, playerId }, context) => {
  const kept = data(player);
  const waiting = Object.keys(kept.friends)
    .map(Number)
    .filter(id => kept.friends[id].waits && (type === 2 || id === playerId));
  const room = (levelRow(context)?.dailyFriendGiftLimit || 20) - kept.taken;
  const taken = waiting.slice(0, Math.max(0, room));
  if (!waiting.length) return context.fail(ErrorCode.NothingToTake);
  for (const id of taken) kept.friends[id].waits = false;
  kept.taken += taken.length;
  const gift = readGoods(context.world.tables.GlobalRef?.[0].friendGiftReward ?? '');
  const all = gift.map(({ refId, count }) => ({ refId, count: count * taken.length }));
  return { rewardGiftCount: kept.taken, reward: taken.length ? context.give(all) : [], playerId: taken };
});

friendsFeature.on('daily', player => {
  const kept = data(player);
  kept.taken = 0;
  for (const gifts of Object.values(kept.friends)) gifts.sent = false;
});
