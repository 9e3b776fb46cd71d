import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { NpcRef } from '#world/scene/sceneRefs';
import { allTables } from '../../content/tables/all';
import { ErrorCode } from '../ErrorCode';
import { TestGame, TestPlayer } from '../testing';

const at = (x: number, y: number) => ({ x, y, dir: 0 });
const sprite = (uid: number) => ({
  uid,
  labile: { uid, pos: at(0, 0) },
  id: 1,
  type: 1,
  campId: 1,
  playerId: 1,
  attrs: [],
  skillList: [],
});

test('the back end follows the squad and those around it, and forgets them with the scene', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const squad = () => game.backend.command('whereabouts') as { sprites: net.SpriteVO[] };
  expect(player.refusal(CmdCode.SceneEnter, { refId: 999 })).toBe(ErrorCode.NotFound);
  player.ask(CmdCode.SceneEnter, { refId: 2 });
  player.ask(CmdCode.CreateSync, { generals: [sprite(1)], monsters: [{ ...sprite(2), type: 2 }] });
  player.ask(CmdCode.MoveSync, { centerPos: at(50, -7), vos: [{ uid: 1, pos: at(9, 9) }, { uid: 77 }] });
  player.ask(CmdCode.DeadSync, { vos: [{ uid: 2 }], centerPos: at(51, -7) });
  expect(squad()).toMatchObject({ sceneId: 2, x: 51, y: -7, isInside: true, dead: [2] });
  player.line.closed();
  const back = new TestPlayer(game.backend);
  back.reconnect(player);
  expect(squad().sprites.map(({ uid, labile }) => [uid, labile.pos?.x])).toEqual([[1, 9]]);
  back.ask(CmdCode.SceneLeave);
  expect(squad()).toMatchObject({ sceneId: 2, isInside: false, sprites: [], dead: [] });
});

test('what dies leaves its goods once, and again when it has come back; who was not announced leaves nothing', async () => {
  const tables = allTables();
  const crab = tables.MonsterRef!.find(({ refId }) => refId === tables.RefreshMonsterRef![0].monsterId)!;
  const game = new TestGame({ tables });
  const player = await game.enter();
  player.ask(CmdCode.SceneEnter, { refId: tables.RefreshMonsterRef![0].sceneId });
  const stranger = tables.MonsterRef!.find(({ level }) => level === 100)!;
  const monsters = [
    { ...sprite(1), type: 2, id: crab.refId },
    { ...sprite(2), type: 2, id: stranger.refId },
  ];
  player.ask(CmdCode.CreateSync, { monsters });
  const die = (uid: number) => player.ask(CmdCode.DeadSync, { vos: [{ uid }], centerPos: at(0, 0) }).ops;
  const goods = die(1).map(({ uid, itemRefId, number }) => [uid, `1_${itemRefId}_${number}`] as const);
  expect(goods.map(([, key]) => key).join('#')).toContain(crab.reward);
  expect([die(1), die(2), die(3)]).toEqual([[], [], []]);
  game.pass(crab.rebirth * 1000);
  expect(die(1).length).toBeGreaterThan(0);
  player.ask(CmdCode.SceneLeave);
  player.ask(CmdCode.SceneEnter, { refId: tables.RefreshMonsterRef![0].sceneId });
  expect(die(1)).toEqual([]);
  game.pass(crab.rebirth * 1000);
  expect(die(1).length, 'who was dead when the squad came back').toBeGreaterThan(0);
});

test('who dies while the line is away stands up again for the server as he does for the player', async () => {
  const tables = allTables();
  const { monsterId, sceneId } = tables.RefreshMonsterRef![0];
  const { rebirth } = tables.MonsterRef!.find(({ refId }) => refId === monsterId)!;
  const game = new TestGame({ tables });
  const player = await game.enter();
  player.ask(CmdCode.SceneEnter, { refId: sceneId });
  player.ask(CmdCode.CreateSync, { monsters: [{ ...sprite(1), type: 2, id: monsterId }] });
  player.line.closed();
  game.pass((rebirth + 5) * 1000);
  const back = new TestPlayer(game.backend);
  back.reconnect(player);
  const dies = () => back.ask(CmdCode.DeadSync, { vos: [{ uid: 1 }], centerPos: at(0, 0) }).ops.length > 0;
  expect([dies(), dies(), dies()], 'at the beginning, and once more since').toEqual([true, true, false]);
  game.pass((rebirth - 5) * 1000);
  expect([dies(), dies()]).toEqual([true, false]);
});

test('no more monsters can be told dead than live on the islands, however many the client has invented', async () => {
  const tables = allTables();
  const { monsterId, sceneId, count } = tables.RefreshMonsterRef![0];
  const dragon = tables.MonsterRef!.findLast(({ refId, level }) => {
    return level === 50 && tables.RefreshMonsterRef!.some(each => each.monsterId === refId);
  })!;
  const game = new TestGame({ tables });
  const player = await game.enter();
  player.ask(CmdCode.SceneEnter, { refId: sceneId });
  const level = () => player.ask(CmdCode.OtherPlayerInfo, { targetId: player.playerId }).info.level;
  let uid = 0;
  const kill = (many: number, id = monsterId) => {
    const monsters = Array.from({ length: many }, () => ({ ...sprite(++uid), type: 2, id }));
    player.ask(CmdCode.CreateSync, { monsters });
    const { ops } = player.ask(CmdCode.DeadSync, {
      vos: monsters.map(each => ({ uid: each.uid })),
      centerPos: at(0, 0),
    });
    return new Set(ops.map(each => each.uid)).size;
  };
  expect(kill(count), 'an honest blow').toBe(count);
  expect(kill(5000)).toBeLessThan(20);
  expect(kill(5000)).toBe(0);
  expect(level()).toBeLessThan(4);
  player.ask(CmdCode.SceneEnter, { refId: 2 });
  expect(kill(1, dragon.refId), 'a newcomer beats no dragon').toBe(0);
  game.backend.command('crew');
  game.backend.command('generalMax');
  expect(kill(1, dragon.refId), 'a great crew does').toBe(1);
  player.ask(CmdCode.SceneEnter, { refId: sceneId });
  game.pass(60_000);
  expect(kill(count), 'who comes to life again can die again').toBe(count);
});

test('people are won over in their order, once, and for their price', async () => {
  const npc = (refId: number, cost: string, miwuUnlockCon = 0) => ({ refId, cost, miwuUnlockCon }) as NpcRef;
  const game = new TestGame({ tables: { ...allTables(), NpcRef: [npc(1, '1_999_5'), npc(2, '', 1)] } });
  const player = await game.enter();
  const ask = (npcId: number) => player.refusal(CmdCode.SceneNpcUnlock, { npcId });
  expect([ask(1), ask(2), ask(3)]).toEqual([ErrorCode.NotEnoughItems, ErrorCode.NotAllowed, ErrorCode.NotFound]);
  game.backend.command('addItem', '1_999_5');
  expect([ask(1), ask(1), ask(2)]).toEqual([undefined, ErrorCode.AlreadyTaken, undefined]);
  expect(player.ask(CmdCode.SceneNpcUnlockList)).toEqual({ npcIds: [1, 2], bossIds: [] });
});

test('a task that asks to face a boss is done by a fight, also by a lost one', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const tables = allTables();
  const task = tables.TaskMainRef!.find(({ finishCondition }) => finishCondition.startsWith('51_'))!;
  const boss = { ...sprite(5), type: 2, id: Number(task.finishCondition.split('_')[2]) };
  player.ask(CmdCode.SceneEnter, { refId: 2 });
  player.ask(CmdCode.CreateSync, { generals: [sprite(7)], monsters: [boss] });
  game.backend.command('mainTask', String(task.refId));
  const state = () => player.ask(CmdCode.TaskInfoList).taskInfos.find(({ refId }) => refId === task.refId)?.state;
  const fall = (x: number) => player.ask(CmdCode.DeadSync, { centerPos: at(x, 0), vos: [{ uid: 7 }] });
  fall(900);
  expect(state()).toBe(net.TaskState.Accepted);
  fall(300);
  player.ask(CmdCode.MoveSync, { centerPos: at(310, 0), vos: [] });
  expect(state(), 'while the others still fight').toBe(net.TaskState.Accepted);
  player.ask(CmdCode.MoveSync, { centerPos: at(900, 0), vos: [] });
  expect(state()).toBe(net.TaskState.Achieved);
});

test('who is guarded is freed by a fight: won once, lost with the line, for a reward', async () => {
  const tables = allTables();
  const npc = tables.NpcRef!.find(({ bossId }) => bossId)!;
  const game = new TestGame({ tables });
  const player = await game.enter();
  const ask = { npcId: npc.refId, x: 400, y: 500 };
  expect(player.refusal(CmdCode.SceneNpcEnterIns, ask)).toBe(ErrorCode.NotFound); // he is elsewhere
  player.ask(CmdCode.SceneEnter, { refId: npc.sceneId });
  player.ask(CmdCode.CreateSync, { generals: [sprite(1), sprite(2)] });
  const enter = () => player.ask(CmdCode.SceneNpcEnterIns, ask).ins.sprites.find(({ type }) => type === 2)!;
  const die = (...uids: number[]) =>
    player.ask(CmdCode.DeadSync, { vos: uids.map(uid => ({ uid })), centerPos: at(0, 0) });
  const verdict = () => player.heard(CmdCode.InsDataBc).at(-1);

  expect(enter()).toMatchObject({ id: npc.bossId, labile: { pos: { x: 400, y: 500 } } });
  die(1);
  player.ask(CmdCode.MoveSync, { centerPos: at(0, 0), vos: [{ uid: 1, hp: { max: 9, cur: 9, shield: 0 } }] });
  die(2); // the first one has stood up meanwhile
  expect(verdict()).toBeUndefined();
  die(1);
  expect(verdict()).toMatchObject({ success: false });

  const boss = enter();
  expect(die(boss.uid).bxs).toEqual([]);
  expect(verdict()).toMatchObject({ success: true });
  expect(verdict()!.data!.rewards.length).toBeGreaterThan(0);
  expect(player.heard(CmdCode.SceneNpcUnlockBc).at(-1)).toMatchObject({ bossIds: [npc.bossId] });
  expect(player.refusal(CmdCode.SceneNpcEnterIns, ask)).toBe(ErrorCode.AlreadyTaken);
});
