import { EInsType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EAttrType } from '#frame/enums/EAttrType';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { readAttributes } from '#hero/attr/attributes';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { WorldBossInsRef, WorldBossSubRef } from '#pvp/worldBoss/WorldBossRefMgr';
import { besiegers, dailyAttempts, luckyGift, rest } from '../../content/balance/sharedBosses';
import { reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { dayOf, hourLength, midnightOf } from '../calendar';
import { type Captain, captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { monsterOf } from '../combat/fighters';
import { isGone, leaveFight } from '../combat/fights';
import type { Crew } from '../combat/shared/Crew';
import { den } from '../combat/shared/fromAllSides';
import { SharedFight } from '../combat/shared/SharedFight';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { listed } from '../items/ledger';
import { readGoods, writeGoods } from '../items/rewardKey';
import { isServerOpen, openTimeOf, serverIds } from '../login/servers';
import { openFunctions } from '../player/functions';
import { profile } from '../player/player';
import { progress } from '../progress';
import { multipleOf } from '../shop/vip';
import { sendLetter } from '../social/letters';
import type { World } from '../World';
import { remember } from './rivals';

/** Bosses whom all captains of a server hunt together, or of several servers that have joined. */
export const worldBossFeature = new Feature('worldBoss');

/** What lasts of a boss, by server (0 for all that have joined) and boss. */
const newBoss = () => ({ nextRefreshTime: 0, enterIds: [] as number[], records: [] as net.CmdBossRecordVO[] });
type Boss = ReturnType<typeof newBoss>;

const worldData = worldBossFeature.worldData({
  bosses: {} as Record<string, Boss>,
  /** Servers join or part at the midnight that begins this day. */
  joining: { day: 0, from: false, to: false },
});

const data = worldBossFeature.data({
  suppliedOn: 0,
  /** For how many tries he gets the prize of a boss. */
  shares: {} as Record<string, number>,
});

const memory = worldBossFeature.memory(() => ({
  hunts: new Map<string, Hunt>(),
  /** By player: whose return he is going to be told of. */
  expected: new Set<string>(),
}));

const minute = 60_000;
/** The hunt has begun so long before the first player comes; ms. */
const before = 12_000;
/** Neutral ones are fought for by so many. */
const rivals = 8;
const mostRecords = 30;
/** Of several servers. */
const isAfar = (type: number) => type > 3;
const isNeutral = (type: number) => type % 3 === 0;

const areJoined = (world: World): boolean => {
  const { day, from, to } = worldData(world).joining;
  return dayOf(world.now()) >= day ? to : from;
};

// ---- who is there

interface Lair {
  key: string;
  sub: WorldBossSubRef;
  ins: WorldBossInsRef;
  boss: Boss;
}

/** A boss as he concerns this player. */
function lairOf(context: Context, sub: WorldBossSubRef): Lair {
  const { world, player } = context;
  const { serverId } = profile(player);
  const age = 1 + dayOf(context.now()) - dayOf(openTimeOf(world, serverId));
  const rows = world.tables.WorldBossInsRef ?? [];
  const ins = rows.find(
    ({ groupId, startDay, endDay }) => groupId === sub.insGroup && startDay <= age && (endDay < 0 || age <= endDay),
  );
  const key = `${isAfar(sub.type) ? 0 : serverId}/${sub.subId}`;
  const { bosses } = worldData(world);
  bosses[key] ??= newBoss();
  return { key, sub, ins: ins ?? context.fail(ErrorCode.NotFound), boss: bosses[key] };
}

const lairsOf = (context: Context, type = 0): Lair[] =>
  (context.world.tables.WorldBossSubRef ?? [])
    .filter(sub => isAfar(sub.type) === areJoined(context.world) && (!type || sub.type === type))
    .map(sub => lairOf(context, sub));

function lairNamed(context: Context, subActivityId: string): Lair {
  return lairsOf(context).find(({ sub }) => sub.subId === subActivityId) ?? context.fail(ErrorCode.NotFound);
}

/** The captains who are after a boss, with or without a player. */
function hunters(context: Context, { lv, type }: WorldBossSubRef): Captain[] {
  const { serverId } = profile(context.player);
  const near = captainsOf(context.world).near({ level: lv }, 200);
  const own = near.filter(captain => isAfar(type) || captain.serverId === serverId);
  return own.slice(0, (isNeutral(type) ? rivals : besiegers) - 1);
}

function describe(context: Context, { key, sub, boss }: Lair): net.CmdBossVO {
  const { world } = context;
  const hunt = memory(world).hunts.get(key);
  const { cur = 1, max = 1 } = hunt?.beast.labile.hp ?? {};
  const isDead = world.now() < boss.nextRefreshTime;
  return {
    subActivityId: sub.subId,
    nextRefreshTime: isDead ? boss.nextRefreshTime : 0,
    hpRate: isDead ? 0 : Math.ceil((10_000 * cur) / max),
    innerCount: isDead ? 0 : (hunt?.fight.inside.length ?? hunters(context, sub).length),
    enterIds: boss.enterIds,
    holder: isNeutral(sub.type) ? (hunt?.holder ?? 0) : undefined,
  };
}

worldBossFeature.handle(CmdCode.WorldBossInfo, (_player, _request, context) => ({
  serverId: areJoined(context.world) ? serverIds.filter(isServerOpen) : [],
  infos: lairsOf(context).map(lair => describe(context, lair)),
}));

worldBossFeature.handle(CmdCode.WorldBossTypeInfo, (_, { type }, context) => ({
  infos: lairsOf(context, type).map(lair => describe(context, lair)),
}));

/** Everybody who may hunt him hears of it. */
function announce(context: Context, { sub }: Lair) {
  const { world } = context;
  for (const player of world.online()) {
    if (!openFunctions(player).includes(EFnId.WorldBossMain)) continue;
    const own = context.for(player);
    const same = lairsOf(own, sub.type).find(each => each.sub === sub);
    if (same) own.push(CmdCode.WorldBossChangeBc, { info: [describe(own, same)] });
  }
}

/** Each player is told himself when a boss is back: some of them may have come since he fell. */
function expectBack(context: Context) {
  const { expected } = memory(context.player);
  for (const lair of lairsOf(context)) {
    const wait = lair.boss.nextRefreshTime - context.now();
    if (wait <= 0 || expected.has(lair.key)) continue;
    expected.add(lair.key);
    context.later(wait, later => {
      expected.delete(lair.key);
      if (later.player.isOnline) later.push(CmdCode.WorldBossChangeBc, { info: [describe(later, lair)] });
    });
  }
}

worldBossFeature.on('entered', (_player, context) => expectBack(context));

// ---- tries

function supply(context: Context) {
  const own = data(context.player);
  const today = dayOf(context.now());
  if (own.suppliedOn === today || !openFunctions(context.player).includes(EFnId.WorldBoss)) return;
  own.suppliedOn = today;
  const lacking = [EItemRefId.WorldBossNum, EItemRefId.WorldBossVipNum].map(refId => ({
    refId,
    count: Math.max(0, dailyAttempts - context.countOf(refId)),
  }));
  context.give(lacking.filter(({ count }) => count));
}

for (const occasion of ['entered', 'daily', 'opened'] as const)
  worldBossFeature.on(occasion, (_, context) => supply(context));

/** One price for a boss, however often one comes back to him while he lives; a neutral one costs each time. */
function pay(context: Context, { key, sub, boss }: Lair) {
  const { player } = context;
  const isKnown = boss.enterIds.includes(player.id);
  if (isKnown && !isNeutral(sub.type)) return;
  const times = isNeutral(sub.type) ? 1 : multipleOf(player, EInsType.WorldBoss);
  context.pay(readGoods(sub.cost).map(({ refId, count }) => ({ refId, count: count * times })));
  data(player).shares[key] = times;
  if (!isKnown) boss.enterIds.push(player.id);
  progress(context, ConditionType.WorldBoss, 0, times);
}

// ---- the hunt

/** One life of a boss, with everybody who is after him. */
class Hunt {
  readonly fight: SharedFight;
  readonly beast: net.SpriteVO;
  /** Who holds a neutral one: he who struck first, then whoever beats him. */
  holder = 0;
  private lastBlow: Crew | null = null;

  constructor(
    context: Context,
    private readonly lair: Lair,
  ) {
    const { sub, ins } = lair;
    const isRivalry = isNeutral(sub.type);
    this.beast = monsterOf(context, ins.bossMonster, den);
    this.fight = new SharedFight(context, {
      insId: ins.insId,
      foes: [this.beast],
      campOf: isRivalry ? undefined : () => 1,
      isRivalry,
      goesOn: true,
      aimOf: isRivalry ? crew => this.aimOf(crew) : undefined,
      struck: (each, by, target) => {
        if (target === this.beast && !this.holder) this.pass(each, by.id);
      },
      felled: (_each, _target, by) => {
        this.lastBlow = by;
      },
      beaten: (each, crew, by) => this.letGo(each, crew, by),
      beat: each => {
        if (this.holder && !this.fight.crews.get(this.holder)?.isInside) this.pass(each, 0); // he has left
      },
      ranked: each =>
        isRivalry || each.push(CmdCode.WorldBossRankBc, { subActivityId: sub.subId, ...this.fight.board(each.player) }),
      over: (each, crew) => this.settle(each, crew),
      ended: (each, isWon) => this.close(each, isWon),
    });
    this.fight.invite(context, hunters(context, sub), undefined, context.now() - before);
    this.fight.rehearse(context, before);
  }

  // ---- who holds a neutral one

  private letGo(context: Context, crew: Crew, by: Crew | null) {
    if (crew.player && by) remember(context.for(crew.player), by.id);
    if (this.holder === crew.id) this.pass(context, by?.isStanding ? by.id : 0);
  }

  private pass(context: Context, id: number) {
    this.holder = id;
    if (!isNeutral(this.lair.sub.type)) return;
    this.fight.tell(context, each => each.push(CmdCode.WorldBossChangeBc, { info: [describe(each, this.lair)] }));
  }

  /** Some strike the beast, some whoever holds it. Each thinks again after a while. */
  private aimOf(crew: Crew): net.SpriteVO {
    const holder = this.fight.crews.get(this.holder);
    const isBold = chance(crew.id, this.holder, Math.floor(this.fight.beats / 20)) < 0.4;
    return (holder !== crew && isBold && holder?.living[0]) || this.beast;
  }

  // ---- the end

  /** Whoever is not there any more finds his part in a letter. */
  private settle(context: Context, crew: Crew) {
    const { key, sub } = this.lair;
    const { shares } = data(context.player);
    const times = shares[key] ?? 1;
    delete shares[key];
    const isHolder = this.holder === crew.id;
    const place = isNeutral(sub.type) ? Number(isHolder) : Math.max(0, this.fight.placeOf(crew));
    const goods = crew.damage > 0 ? this.prizeFor(context, place, times) : '';
    const winner = this.fight.crews.get(this.holder)?.who;
    const isHere = crew.isInside && !isGone(context.player, context.world);
    const isShown = isHere && (place > 0 || !goods);
    const prize = isShown ? context.earn(goods) : listed(place ? goods : '');
    if (goods && !isShown)
      sendLetter(context, { refId: place ? 5 : 46, text: place ? [sub.name, place] : [sub.name], attachment: goods });
    if (!crew.isInside) return;
    context.push(CmdCode.WorldBossEndBc, {
      subActivityId: sub.subId,
      reward: prize,
      rank: place,
      damage: Math.round(crew.damage),
      desc: isNeutral(sub.type) ? winner : undefined,
    });
  }

  /** As many times as he has paid; and a little luck. */
  private prizeFor({ world }: Context, place: number, times: number): string {
    const rows = world.tables.WorldBossRewardRef?.filter(({ groupId }) => groupId === this.lair.ins.rewardConfig) ?? [];
    const row = rows.find(({ min, max }) => place >= min && (max < 0 || place <= max)) ?? rows.at(-1);
    const isLucky = world.random() * luckyGift.one < 1;
    const all = Array<string>(times).fill(row?.dropReward ?? '');
    return writeGoods([...all, ...(isLucky ? [reward(luckyGift.gift)] : [])].join('#'));
  }

  private close(context: Context, isWon: boolean) {
    const { key, boss } = this.lair;
    const { lastBlow } = this;
    memory(context.world).hunts.delete(key);
    Object.assign(boss, { nextRefreshTime: context.now() + rest * minute, enterIds: [] });
    if (isWon && lastBlow)
      boss.records = [
        { time: context.now(), name: lastBlow.who.name, damage: Math.round(lastBlow.damage) },
        ...boss.records,
      ].slice(0, mostRecords);
    announce(context, this.lair);
    for (const player of context.world.online()) expectBack(context.for(player));
  }
}

worldBossFeature.handle(CmdCode.WorldBossEnter, (player, { subActivityId }, context) => {
  const lair = lairNamed(context, subActivityId);
  const { key, sub, boss } = lair;
  const { level, vipLevel } = profile(player);
  if (level < sub.lv || vipLevel < sub.vip || context.now() < boss.nextRefreshTime) return context.refuse('暂不可挑战');
  const { hunts } = memory(context.world);
  const isFull = sub.maxJoinCount > 0 && (hunts.get(key)?.fight.inside.length ?? 0) >= sub.maxJoinCount;
  if (isFull) return context.refuse('达到参与人数上限');
  pay(context, lair);
  const hunt = hunts.get(key) ?? new Hunt(context, lair);
  hunts.set(key, hunt);
  return { data: hunt.fight.join(context), desc: hunt.fight.crews.get(hunt.holder)?.who };
});

worldBossFeature.handle(CmdCode.WorldBossLeave, (_, { subActivityId }, context) => {
  const lair = lairNamed(context, subActivityId);
  leaveFight(context);
  return { info: describe(context, lair) };
});

// ---- who has struck him down

/** Before anybody looked, captains have hunted here as well: one of them has had the last word now and then. */
function legends({ world }: Context, { key, sub, ins }: Lair): net.CmdBossRecordVO[] {
  const seed = [...key].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 1e6, 7);
  const hunters = captainsOf(world).near({ level: sub.lv + 5 }, 12);
  const life = readAttributes(world.row('MonsterRef', ins.bossMonster)?.attrs ?? '').get(EAttrType.hp) ?? 0;
  const yesterday = dayOf(world.now()) - 1;
  return Array.from({ length: 6 }, (_, index) => {
    const day = yesterday - Math.floor(index / 2);
    const luck = (part: number) => chance(seed, day, index, part);
    const { nickname: name } = hunters[Math.floor(luck(1) * hunters.length)];
    const time = midnightOf(day) + Math.round((9 + 13 * luck(2)) * hourLength);
    const part = (0.7 + 0.7 * luck(3)) / (isNeutral(sub.type) ? rivals : besiegers);
    return { time, name, damage: Math.round(life * part) };
  }).sort((one, other) => other.time - one.time);
}

worldBossFeature.handle(CmdCode.WorldBossRecord, (_, { subActivityId }, context) => {
  const lair = lairNamed(context, subActivityId);
  return { records: [...lair.boss.records, ...legends(context, lair)].slice(0, mostRecords) };
});

// ---- for testers

/** All who are dead come back; or, with a share such as "0.05", so much is left of those who are hunted. */
worldBossFeature.command('bosses', (_, argument, context) => {
  const share = Number(argument);
  for (const lair of lairsOf(context)) {
    const hp = memory(context.world).hunts.get(lair.key)?.beast.labile.hp;
    if (hp && share > 0) hp.cur = Math.max(1, hp.max * Math.min(1, share));
    if (share > 0 || !lair.boss.nextRefreshTime) continue;
    lair.boss.nextRefreshTime = 0;
    announce(context, lair);
  }
});

/** Servers hunt together from the next midnight on, or part again (false). */
worldBossFeature.control('joinServers', (world, to?: boolean) => {
  worldData(world).joining = { day: dayOf(world.now()) + 1, from: areJoined(world), to: to !== false };
});
