import { EMonsterType, ENpcType, ESpriteType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { monsterOf } from '../combat/fighters';
import { battleOf, fightOf, leaveFight, openFight } from '../combat/fights';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { progress, reach } from '../progress';
import { dropBox } from './boxes';
import { canBeat, deathOf, type Herds, lifeOf, livesAgain, spoilsOf, thinOut } from './spoils';

/** Where each player's squad is, who stands around it, and whom he has won over. */
export const sceneFeature = new Feature('scene');

const data = sceneFeature.data({
  /** The last scene, also while he is between two. */
  sceneId: 0,
  centerPos: { x: 0, y: 0, dir: 0 } as net.CmdPosVO,
  npcIds: [] as number[],
  bossIds: [] as number[],
  /** When each boss of the islands fell last: he does not stand up for a player who comes back. */
  fallen: {} as Record<number, number>,
});

/** What the client has told of the scene in which the squad stands. */
const surroundings = sceneFeature.memory(() => ({
  isInside: false,
  moves: 0,
  sprites: new Map<number, net.SpriteVO>(),
  /** Who has died here, and when last. */
  dead: new Map<number, number>(),
  herds: new Map() as Herds,
  /** When the squad last fought with each boss. */
  met: new Map<number, number>(),
  /** With whom it fights for the first time in a while: what it has told of them, by their numbers. */
  faced: new Map<number, net.SpriteVO>(),
}));

/** Whoever falls so near to a boss has faced him, whoever wins. A fight counts once, however many fall in it. */
const bossReach = 600;
const betweenMeetings = 60_000;

const isNear = ({ pos }: net.SpriteLabileVO, { x, y }: { x: number; y: number }) =>
  !!pos && Math.hypot(pos.x - x, pos.y - y) <= bossReach;

const sceneOf = (context: Context, refId: number) => context.world.tables.SceneRef?.find(ref => ref.refId === refId);

sceneFeature.handle(CmdCode.SceneEnter, (player, { refId }, context) => {
  if (!sceneOf(context, refId)) return context.fail(ErrorCode.NotFound);
  data(player).sceneId = refId;
  surroundings(player).isInside = true;
  battleOf(player)?.enter(refId);
  reach(context, ConditionType.Place, refId, 1);
  // Also where he has been before: what he has done can be rewarded there.
  context.world.registry.tell('progressed', context, ConditionType.Place, refId);
});

/** Whether he can open an island's map, and fetch what waits there: he is on it, or its circle works. */
export function knowsIsland(player: Player, sceneId: number, { world }: Context): boolean {
  const { sceneId: here, npcIds } = data(player);
  const circle = world.tables.SceneTransferRef?.find(row => row.sceneId === sceneId)?.npcId;
  return !circle || here === sceneId || npcIds.includes(circle);
}

sceneFeature.handle(CmdCode.SceneLeave, (player, _, context) => {
  countFaced(player, context);
  leave(player);
  // Whoever has an opponent already only comes from the islands.
  if (battleOf(player)?.isEntered) leaveFight(context);
});

// A client whose line broke goes on where it was, and tells nothing again.
sceneFeature.on('entered', (player, context) => {
  const fight = fightOf(player);
  if (fight?.plan.onIslands) fight.end(context, false);
  surroundings(player).dead.clear();
  countFaced(player, context);
  leave(player);
  leaveFight(context);
});

/** Who comes back is announced anew with all the living; who is dead by then comes to life later, unannounced. */
function leave(player: Player) {
  const around = surroundings(player);
  const { sprites, dead, met } = around;
  around.isInside = false;
  for (const uid of sprites.keys()) if (!dead.has(uid)) sprites.delete(uid);
  for (const uid of dead.keys()) if (!sprites.has(uid)) dead.delete(uid);
  met.clear();
}

sceneFeature.handle(CmdCode.MoveSync, (player, { centerPos, vos }, context) => {
  const around = surroundings(player);
  around.moves++;
  if (centerPos) data(player).centerPos = centerPos;
  battleOf(player)?.moved(context, vos, centerPos);
  for (const labile of vos) {
    const sprite = around.sprites.get(labile.uid);
    if (sprite) sprite.labile = labile;
  }
  if (centerPos) countFaced(player, context, ({ labile }) => !isNear(labile, centerPos));
});

const isBoss = ({ world }: Context, { type, id }: net.SpriteVO) =>
  type === ESpriteType.Monster &&
  world.tables.MonsterRef?.find(({ refId }) => refId === id)?.type === EMonsterType.BOSS;

/** Where somebody was last seen. */
const placeOf = ({ pos }: net.SpriteLabileVO, { labile }: net.SpriteVO) => {
  const { x = 0, y = 0 } = pos ?? labile.pos ?? {};
  return { x, y };
};

/** One of the crew has fallen: to which boss? */
function faceBosses(player: Player, context: Context) {
  const { sprites, dead } = surroundings(player);
  const { centerPos } = data(player);
  for (const sprite of sprites.values()) {
    if (dead.has(sprite.uid) || !isNear(sprite.labile, centerPos)) continue;
    if (isBoss(context, sprite)) faceBoss(player, sprite, context);
  }
}

function faceBoss(player: Player, boss: net.SpriteVO, context: Context) {
  const { met, faced } = surroundings(player);
  if (context.now() - (met.get(boss.uid) ?? 0) >= betweenMeetings) faced.set(boss.uid, boss);
  met.set(boss.uid, context.now());
}

/** It counts when the fight is over: he has fallen, or the squad has left him, on its feet or not. */
function countFaced(player: Player, context: Context, isOver: (boss: net.SpriteVO) => boolean = () => true) {
  const { faced } = surroundings(player);
  for (const boss of [...faced.values()].filter(isOver)) {
    faced.delete(boss.uid);
    progress(context, ConditionType.Challenge, boss.id);
  }
}

sceneFeature.handle(CmdCode.CreateSync, (player, { generals, monsters, loots }) => {
  const { sprites } = surroundings(player);
  // The squad always comes as a whole: who is not named has left it.
  if (generals.length) for (const [uid, { type }] of sprites) if (type === ESpriteType.Actor) sprites.delete(uid);
  for (const sprite of [...generals, ...monsters, ...loots]) sprites.set(sprite.uid, sprite);
});

/** Only who was announced can die, and not before he lives again: then what he leaves is the player's. */
sceneFeature.handle(CmdCode.DeadSync, (player, { vos, centerPos }, context) => {
  const { sprites, dead, herds } = surroundings(player);
  const [now, { sceneId, fallen }] = [context.now(), data(player)];
  const delay = player.session?.delayAt(context.world.realTime()) ?? 0;
  data(player).centerPos = centerPos;
  const fight = battleOf(player);
  const isInFight = ({ uid }: net.SpriteLabileVO) => !!fight?.has(uid);
  const left =
    fight?.die(
      context,
      vos.filter(isInFight).map(({ uid }) => uid),
    ) ?? [];
  const bxs: net.BoxVO[] = [];
  const ops = vos.flatMap((labile): net.OutputVO[] => {
    const { uid } = labile;
    const sprite = sprites.get(uid);
    if (sprite?.type === ESpriteType.Actor) {
      faceBosses(player, context);
      return []; // he stands up again
    }
    const life = sprite && lifeOf(context, sprite, sceneId);
    const isKing = !!sprite && isBoss(context, sprite);
    const diedAt = isKing ? fallen[sprite.id] : dead.get(uid);
    if (!sprite || (life && !livesAgain(diedAt, life.rebirth, now))) return [];
    const diesAt = deathOf(diedAt, life?.rebirth ?? 0, now, delay);
    dead.set(uid, diesAt);
    if (!life) {
      sprites.delete(uid);
      return [];
    }
    if (!canBeat(player, life) || !thinOut(herds, sprite, life, now)) return [];
    if (sprite.type === ESpriteType.Monster) progress(context, ConditionType.Beat, sprite.id);
    if (sprite.type === ESpriteType.Loot) progress(context, ConditionType.Gather, sprite.id);
    if (isKing) {
      fallen[sprite.id] = diesAt;
      faceBoss(player, sprite, context);
      countFaced(player, context, ({ uid }) => uid === sprite.uid);
      bxs.push(...dropBox(context, { sceneId, ...placeOf(labile, sprite) }));
    }
    return spoilsOf(context, sprite).map(({ refId, count }) => ({ uid, itemRefId: refId, number: count }));
  });
  if (ops.length) context.give(ops.map(({ itemRefId, number }) => ({ refId: itemRefId, count: number })));
  return { ops: [...left, ...ops], bxs };
});

/** The crew get up where they fell, for a price. Coming home is free and asks nobody. */
sceneFeature.handle(CmdCode.Rebirth, (player, _request, context) => {
  const { tables } = context.world;
  const { group } = sceneOf(context, data(player).sceneId) ?? {};
  if (!tables.SceneGroupRef?.find(({ refId }) => refId === group)?.canRebirthCurr)
    return context.fail(ErrorCode.NotAllowed);
  const fight = battleOf(player);
  if (fight?.isStanding) return context.fail(ErrorCode.NotAllowed);
  context.pay(tables.GlobalRef?.[0].rebirthCost ?? '');
  fight?.revive(context);
});

// ---- people on the map

sceneFeature.handle(CmdCode.SceneNpcUnlockList, player => {
  const { npcIds, bossIds } = data(player);
  return { npcIds, bossIds };
});

sceneFeature.handle(CmdCode.SceneNpcUnlock, (player, { npcId }, context) => {
  winOver(player, npcId, context, true);
  return { npcId: [npcId] };
});

function winOver(player: Player, npcId: number, context: Context, pays: boolean) {
  const npc = context.world.tables.NpcRef?.find(ref => ref.refId === npcId);
  const { npcIds } = data(player);
  if (!npc) return context.fail(ErrorCode.NotFound);
  if (npcIds.includes(npcId)) return context.fail(ErrorCode.AlreadyTaken);
  if (npc.miwuUnlockCon && !npcIds.includes(npc.miwuUnlockCon)) return context.fail(ErrorCode.NotAllowed);
  if (pays) context.pay(npc.cost);
  npcIds.push(npcId);
  if (npc.type === ENpcType.GeneralGet && npc.data) context.give(npc.data); // he joins the crew
  reach(context, ConditionType.Meet, npcId, 1);
  reach(context, ConditionType.Help, npcId, 1);
}

/** Wins somebody over without his price. */
sceneFeature.command('unlockNpc', (player, argument, context) => {
  winOver(player, Number(argument), context, false);
  const { npcIds, bossIds } = data(player);
  context.push(CmdCode.SceneNpcUnlockBc, { npcIds, bossIds });
});

/** What is known of the squad's whereabouts. */
sceneFeature.command('whereabouts', player => {
  const { isInside, moves, sprites, dead } = surroundings(player);
  const { sceneId, centerPos } = data(player);
  return { sceneId, ...centerPos, isInside, moves, sprites: [...sprites.values()], dead: [...dead.keys()] };
});

// ---- who guards them

/** The instance whose levels are the people that somebody guards. */
const guardIns = 20;

sceneFeature.handle(CmdCode.SceneNpcEnterIns, (player, { npcId, x, y }, context) => {
  const { bossId, sceneId } = context.row('NpcRef', npcId);
  const own = data(player);
  if (!bossId || sceneId !== own.sceneId || ![x, y].every(Number.isFinite)) return context.fail(ErrorCode.NotFound);
  if (own.bossIds.includes(bossId)) return context.fail(ErrorCode.AlreadyTaken);
  const heroes = [...surroundings(player).sprites.values()].filter(({ type }) => type === ESpriteType.Actor);
  const fight = openFight(context, {
    insId: guardIns,
    lv: npcId,
    heroes,
    foes: [monsterOf(context, bossId, { x, y })],
    onIslands: true,
    verdict(inside, isWon, { level }) {
      if (!isWon) return;
      fight.reward(inside, level.reward);
      const { npcIds, bossIds } = data(inside.player);
      bossIds.push(bossId);
      inside.push(CmdCode.SceneNpcUnlockBc, { npcIds, bossIds });
    },
  });
  return { ins: fight.describe() };
});
