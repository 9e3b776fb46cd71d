import { expect, onTestFinished, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { allTables } from '../../content/tables/all';
import { ErrorCode } from '../ErrorCode';
import { readGoods } from '../items/rewardKey';
import { TestGame } from '../testing';
import { doubles } from './boxes';

const tables = allTables();
const onIsland = (sceneId: number) => (box: net.BoxVO) => box.sceneId === sceneId;

async function land() {
  const game = new TestGame({ tables });
  const player = await game.enter();
  const list = () => player.ask(CmdCode.BoxInfo);
  const task = (refId: number) => {
    game.backend.command('mainTask', String(refId));
    return () => player.ask(CmdCode.TaskInfoList).taskInfos.find(each => each.refId === refId)?.state;
  };
  const open = ({ uid, sceneId }: net.BoxVO, rate = 1) => player.ask(CmdCode.BoxOpen, { uid, sceneId, rate });
  const refusal = ({ uid, sceneId }: net.BoxVO, rate = 1) => player.refusal(CmdCode.BoxOpen, { uid, sceneId, rate });
  return { game, player, list, task, open, refusal };
}

test('a chest is opened once, counts for the story, and after a while another lies there', async () => {
  const { game, player, list, task, open, refusal } = await land();
  const state = task(100270);
  const [box] = list().vos.filter(onIsland(2));
  const { reward } = tables.BoxRef!.find(({ refId }) => refId === box.refId)!;
  const { rewards, sceneCount } = open(box);
  expect(rewards.map(({ refId, count }) => ({ refId, count }))).toEqual(readGoods(reward));
  expect([sceneCount, state()]).toEqual([1, net.TaskState.Achieved]);
  expect([refusal(box), refusal({ ...list().vos[0], sceneId: 5 })]).toEqual([ErrorCode.NotFound, ErrorCode.NotFound]);
  const at = ({ vos }: { vos: net.BoxVO[] }) => vos.filter(each => each.x === box.x && each.y === box.y);
  expect(at(list())).toEqual([]);
  game.skip(5 * 60_000);
  const later = at(player.heard(CmdCode.BoxRefreshBc).at(-1)!);
  expect(later).toHaveLength(1);
  game.skip(3_600_000);
  expect(refusal(later[0]), 'it waits for whoever finds it').toBeUndefined();
});

test('a day has only so many, but the story goes on; twice the reward is for whoever may have it', async () => {
  const { game, list, task, open, refusal } = await land();
  const most = tables.BoxConfigRef![0].initCount;
  const boxes = list().vos;
  expect(refusal(boxes[0], 2)).toBe(ErrorCode.NotAllowed);
  const { isOpen } = doubles;
  onTestFinished(() => void (doubles.isOpen = isOpen));
  doubles.isOpen = () => true;
  const { reward } = tables.BoxRef!.find(({ refId }) => refId === boxes[0].refId)!;
  expect(open(boxes[0], 2).rewards[0].count).toBe(2 * readGoods(reward)[0].count);
  for (const box of boxes.slice(1, most)) open(box);
  expect(refusal(boxes[most])).toBe(ErrorCode.Explained);
  task(100270);
  expect(refusal(boxes[most])).toBeUndefined();
  expect(refusal(boxes[most + 1])).toBe(ErrorCode.Explained);
  game.skip(24 * 3_600_000);
  expect(list().sceneCount).toBe(0);
});

test('where none may be opened none is seen', async () => {
  const { game, player, list, task, open } = await land();
  const seen = (vos: net.BoxVO[]) => vos.filter(({ expire }) => !expire).length;
  const news = () => seen(player.heard(CmdCode.BoxRefreshBc).at(-1)!.vos);
  const all = list().vos;
  for (const box of all.slice(0, tables.BoxConfigRef![0].initCount)) open(box);
  expect([news(), seen(list().vos)]).toEqual([0, 0]);
  task(100270);
  expect(news()).toBeGreaterThan(0);
  open(all.at(-1)!);
  expect(news()).toBe(0);
  game.skip(24 * 3_600_000);
  expect(news()).toBe(all.length);
});

test('a boss leaves a chest where it falls; what is gathered counts for the story', async () => {
  const { player, task, open } = await land();
  const boss = tables.RefreshMonsterRef!.find(({ type, sceneId }) => type === 2 && sceneId === 2)!;
  const labile = (uid: number) => ({ uid, pos: { x: 70, y: 90, dir: 0 } });
  const sprite = (uid: number, type: number, id: number) => ({
    ...{ uid, type, id, labile: labile(uid), campId: 2, playerId: 0 },
    ...{ attrs: [], skillList: [] },
  });
  player.ask(CmdCode.SceneEnter, { refId: 2 });
  const loots = [1, 2, 3, 4, 5, 6].map(uid => sprite(uid, 3, 1));
  player.ask(CmdCode.CreateSync, { monsters: [sprite(9, 2, boss.monsterId)], loots });
  const die = (uid: number) => player.ask(CmdCode.DeadSync, { vos: [labile(uid)], centerPos: labile(0).pos });
  const [box] = die(9).bxs;
  expect(box).toMatchObject({ x: 70, y: 90, sceneId: 2 });
  expect(open(box).sceneCount).toBe(0); // it is no find
  player.ask(CmdCode.CreateSync, { monsters: [sprite(10, 2, boss.monsterId)] }); // a page that has been loaded anew
  expect(die(10)).toMatchObject({ bxs: [], ops: [] });
  const state = task(100550);
  for (const { uid } of loots.slice(1)) die(uid);
  expect(state()).toBe(net.TaskState.Accepted);
  die(1);
  expect(state()).toBe(net.TaskState.Achieved);
});
