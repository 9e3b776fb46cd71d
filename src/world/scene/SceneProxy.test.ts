/*
 * Checks the scene proxy without a server: sending is replaced by a function that notes each
 * message in `sent` and answers with `reply`, and notifications are noted in `told`. Every test
 * begins with new proxies and empty lists, then moves the clock by `pass` to let the proxy's
 * timers fire. Covered are the queues of deaths and hits, the choice of the entry scene and the
 * reading of other players' messages.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { freshStage, pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EBehaviorType } from '#frame/enums/shared';
import { services } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import { CommonProxy } from '#frame/values/CommonProxy';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { BoxProxy } from '../box/BoxProxy';
import { drawWorld } from '../testing';
import { readBehavior } from './readBehavior';
import { SceneProxy } from './SceneProxy';

const sent: [code: string, body: Record<string, unknown>][] = [];
const told: [name: string, body: unknown][] = [];
let reply: object = {};

beforeEach(() => {
  freshStage();
  resetInstances();
  // Emptied in place, since the functions below write to these same arrays.
  sent.length = told.length = 0;
  vi.spyOn(NetMgr.it, 'send').mockImplementation((async (code: string, body: Record<string, unknown>) => {
    sent.push([code, body]);
    return reply;
  }) as never);
  for (const type of [CommonProxy, SceneProxy, BoxProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((name, body) => void told.push([name, body]));
  // Without this flag the proxy holds the dead back and sends none.
  GameSetting.isEnterGame = true;
});

const dead = (uid: number, x = 0) => ({ uid, pos: { x, y: 0, dir: 0 } }) as net.SpriteLabileVO;

test('nine dead wait for the next round, the tenth takes them all along; a later record of the same one counts', async () => {
  reply = {
    ops: [
      { uid: 3, itemRefId: 1, number: 5 },
      { uid: 4, itemRefId: 1, number: 0 },
      { uid: 99, itemRefId: 1, number: 1 },
    ],
    bxs: [],
  };
  for (let uid = 1; uid <= 9; uid++) SceneProxy.re.appendDeadSprite(dead(uid));
  // The same uid replaces its record, so there are still nine, and nine are not more than
  // `mostDead`.
  SceneProxy.re.appendDeadSprite(dead(3, 7));
  await pass(100);
  expect(sent).toEqual([]);
  SceneProxy.re.appendDeadSprite(dead(10));
  await pass();
  expect(sent.map(([code, { vos }]) => [code, (vos as []).length])).toEqual([[CmdCode.DeadSync, 10]]);
  // Of the three ops one is left: uid 4 has number 0, and 99 is not among the dead that were sent.
  // The drop carries x 7, from the later record.
  expect(told.find(([name]) => name === 'MapDropItem')?.[1]).toEqual([
    { who: dead(3, 7), item: expect.objectContaining({ uid: 3 }) },
  ]);
  SceneProxy.re.appendDeadSprite(dead(1));
  GameSetting.isEnterGame = false;
  // At least one round of 500 ms falls into this time. It sends nothing but keeps the record,
  // which goes out with the next round.
  await pass(600);
  expect(sent).toHaveLength(1);
  GameSetting.isEnterGame = true;
  await pass(500);
  expect(sent).toHaveLength(2);
});

test('hits travel together, in their order', async () => {
  await pass(100);
  for (const damage of [1, 2, 3]) SceneProxy.re.addDmgQueue({ damage } as net.CmdDmgVO);
  await pass(60);
  expect(sent).toEqual([[CmdCode.DamageApply, { vo: [{ damage: 1 }, { damage: 2 }, { damage: 3 }] }]]);
});

test('where a player enters: rules in their order, then by his first lesson', () => {
  const rule = (sort: number, type: number, unlock: number, sceneId: number) => ({
    refId: sort,
    sort,
    type,
    unlock,
    sceneId,
  });
  // Listed against their order on purpose: rule 1 comes second but is asked first. It needs npc
  // 101, so scene 5 holds until that npc counts as won over.
  drawWorld([], { SceneEnterRef: [rule(2, 0, 0, 5), rule(1, 1, 101, 4)] });
  expect(SceneProxy.re.enterSceneId).toBe(5);
  vi.spyOn(SceneProxy.re, 'isNpcUnlock').mockReturnValue(true);
  expect(SceneProxy.re.enterSceneId).toBe(4);
});

test('what other players write is read as plain numbers, and steers none of our heroes', () => {
  vi.spyOn(services.player, 'playerId').mockReturnValue(7);
  SceneProxy.re.sendBehaviorLockCamp(42, 2);
  expect(JSON.parse(String(sent[0][1].jsonData))).toEqual({ s: 7, wc: 42, c: 2 });
  // Strings go in as they are, so that broken JSON can be tried, too.
  const read = (body: unknown, type = EBehaviorType.LockCamp) =>
    readBehavior(type, typeof body === 'string' ? body : JSON.stringify(body), 7);
  expect(read({ s: 42, wc: 42, c: 3 })).toEqual({ name: 'MapLockCamp', body: { s: 42, wc: 42, c: 3 } });
  expect(read({ b: 1, f: 2, t: 3, at: 4 }, EBehaviorType.AddBuff)?.name).toBe('AddBuffBhv');
  // In turn: broken JSON, null, a list, a lock naming our own player 7, and a camp given as text.
  for (const bad of ['{', 'null', '[]', { s: 42, wc: 7, c: 3 }, { s: 42, wc: 42, c: '3' }])
    expect(read(bad)).toBeNull();
});
