import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { ENpcType } from '#combat/enums';
import type { PointerEvent } from '#engine/Pointer';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { BoxProxy } from '#world/box/BoxProxy';
import type { Scene } from '#world/scene/Scene';
import { SceneProxy } from '#world/scene/SceneProxy';
import type { NpcRef } from '#world/scene/sceneRefs';
import { drawWorld } from '#world/testing';
import { openViews } from '../../testing';
import { enterScene, leaveScene } from '../testing';
import { SceneNpcFactory } from './SceneNpcFactory';

const [wood, mate] = [1, 202];
const tips: string[] = [];
const asked: unknown[] = [];
let scene: Scene;

beforeEach(async () => {
  await openViews(ExpireTimerProxy, ItemProxy, SceneProxy, BoxProxy);
  tips.length = asked.length = 0;
  vi.spyOn(UIUtil, 'showTips').mockImplementation(text => void tips.push(String(text)));
  vi.spyOn(NetMgr.it, 'send').mockImplementation((async (code: string, body: unknown) => {
    if (code === CmdCode.SceneNpcUnlock) asked.push(body);
    return { npcId: [] };
  }) as never);
  drawWorld([{ sceneId: 2, group: 2, map: ['....'] }], { NpcRef: [{ refId: mate, sceneId: 2, name: '采药人' }] });
  RefLoader.it.put({ GlobalRef: [{ NpcMonsterDist: 250 }], ItemRef: [{ refId: wood, name: '木材' }] } as never);
  const land = enterScene(2, 300, 300);
  scene = land.scene;
  onTestFinished(() => {
    leaveScene(land.view);
    vi.restoreAllMocks();
  });
});

/** Somebody who asks for two pieces of wood. */
async function meet(more: Partial<NpcRef> = {}) {
  const ref = { refId: 201, sceneId: 2, type: ENpcType.GeneralGet, name: '村长', posX: 300, posY: 300, cost: '1_1_2' };
  const npc = SceneNpcFactory.createNpc({ size: '1_1', action: '', finishCondition: '', ...ref, ...more } as NpcRef)!;
  await pass(100);
  return { npc, tap: () => npc.onClickUI({ stopPropagation() {} } as PointerEvent) };
}

/** Where it stands keeps people from talking. */
const lurk = (x: number) => {
  const monster = { x, y: 300, isDead: () => false, isHideAndStop: () => false };
  vi.spyOn(scene, 'monsters', 'get').mockReturnValue({ values: [monster] } as never);
};

interface Case {
  held?: number;
  more?: Partial<NpcRef>;
  monsterAt?: number;
}

test.each<[string, Case, string]>([
  ['the player lacks it', { held: 1 }, '道具数量不足'],
  ['somebody else must be helped first', { more: { miwuUnlockCon: mate } }, '请先解锁采药人'],
  ['a monster is near', { monsterAt: 549 }, '请先消灭附近的怪物'],
  ['it is far enough', { monsterAt: 550 }, ''],
])('what is asked for is handed in, but not while %s', async (_, { held = 2, more = {}, monsterAt = 0 }, tip) => {
  hold(wood, held);
  const { tap } = await meet(more);
  if (monsterAt) lurk(monsterAt);
  tap();
  await pass(1600);
  expect([tips.join(), asked.length]).toEqual([tip, tip ? 0 : 1]);
});

test('taps in a hurry hand it in once; after five seconds one may ask again', async () => {
  hold(wood, 2);
  const { tap } = await meet();
  tap();
  await pass(3000);
  tap();
  await pass(1900);
  expect(asked).toHaveLength(1);
  await pass(200);
  tap();
  await pass(1600);
  expect(asked).toHaveLength(2);
});

test('who is guarded has his guard fought first, whatever the player holds; then he tells what he wants', async () => {
  const heard = vi.fn();
  AppFacade.dsp.on(NotifyName.MapNpcBossDialog, heard, heard);
  const { npc, tap } = await meet({ bossId: 9 });
  tap();
  expect([heard.mock.calls[0][0].slice(1), tips]).toEqual([[300, 300], []]);
  NetMgr.it.event(CmdCode.SceneNpcUnlockBc, { npcIds: [], bossIds: [9] });
  tap();
  expect([npc.showBossUI, tips]).toEqual([false, ['道具数量不足']]);
});

test('where his sign has stepped aside one may set out', async () => {
  const { npc } = await meet({ type: ENpcType.FuncOpen, cost: '' });
  const { boxDetail, btnDetail } = npc;
  boxDetail.visible = true;
  btnDetail.x = 160;
  const [free, sign] = [20, 180].map(x => boxDetail.toGlobal({ x, y: 40 }));
  expect([npc.checkClick(free.x, free.y), npc.checkClick(sign.x, sign.y)]).toEqual([false, true]);
});
