import { expect, test } from 'vitest';
import { EAttrType } from '#frame/enums/EAttrType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { item } from '../../content/tables/ids';
import { ErrorCode } from '../ErrorCode';
import { TestGame, type TestPlayer } from '../testing';

const [turtle, tiger] = [item('mount/daogui'), item('mount/liehu')];
const [captain, mate] = [item('hero/beilu'), item('hero/xiaodouzi')];

async function start(goods: string) {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('addGeneral', `${mate}`);
  game.backend.command('addItem', goods);
  return { game, player };
}

const powers = (player: TestPlayer) => {
  const { generals = [] } = player.ask(CmdCode.GeneralList);
  return [captain, mate].map(id => {
    const { attrs = [] } = generals.find(({ generalId }) => generalId === id)!;
    return attrs.find(({ key }) => Number(key) === EAttrType.power)!.doubleValue!;
  });
};

test('a mount strengthens its rider alone, and each has one of the other', async () => {
  const { player } = await start(`1_${turtle}_1#1_${tiger}_1`);
  expect(player.refusal(CmdCode.MountUp, { generalId: captain, refId: turtle })).toBe(ErrorCode.Explained);
  for (const refId of [turtle, tiger]) player.ask(CmdCode.MountActive, { refId });
  const before = powers(player);
  const ride = (generalId: number, refId: number) =>
    player.ask(CmdCode.MountUp, { generalId, refId }).mounts!.map(({ refId, generalId }) => [refId, generalId]);
  expect(ride(captain, turtle)).toEqual([[turtle, captain]]);
  const after = powers(player);
  expect([after[0] > before[0], after[1]]).toEqual([true, before[1]]);
  expect(ride(mate, tiger)).toEqual([[tiger, mate]]);
  expect(ride(captain, tiger)).toEqual([
    [tiger, captain],
    [turtle, 0],
  ]);
  expect(powers(player)[1]).toBe(before[1]);
  expect(player.ask(CmdCode.MountUse, { generalId: captain }).mount.use).toBe(false);
  expect(player.ask(CmdCode.MountDown, { generalId: captain }).mount).toMatchObject({ generalId: 0, use: false });
  expect(player.refusal(CmdCode.MountUse, { generalId: captain })).toBe(ErrorCode.NotFound);
});

test('steps cost what the next row says, until there is none', async () => {
  const { player } = await start(`1_${turtle}_11#1_${EItemRefId.MountExp}_1000000`);
  expect(player.refusal(CmdCode.MountLevelUp, { refId: turtle })).toBe(ErrorCode.Explained);
  expect(player.refusal(CmdCode.MountActive, { refId: turtle })).toBeUndefined();
  expect(player.refusal(CmdCode.MountActive, { refId: turtle })).toBe(ErrorCode.AlreadyTaken);
  const climb = (code: typeof CmdCode.MountLevelUp | typeof CmdCode.MountStarUp) => {
    let steps = 1;
    while (player.refusal(code, { refId: turtle }) === undefined) steps++;
    return steps;
  };
  expect([climb(CmdCode.MountLevelUp), climb(CmdCode.MountStarUp)]).toEqual([200, 5]);
  const { item: items = [] } = player.ask(CmdCode.ItemList);
  expect(items.some(({ refId }) => refId === turtle)).toBe(false);
});

test('reins take no more than they need, and a gift of experience lifts them too', async () => {
  const large = item('feed-large');
  const { game, player } = await start(`1_${large}_100#1_${item('feed-small')}_3`);
  const feed = (itemId: number, itemCount: number) =>
    player.ask(CmdCode.MountStageUp, { itemId, itemCount }).mountStage;
  expect([feed(item('feed-small'), 1), feed(item('feed-small'), 1)]).toEqual([1, 2]);
  game.give(EItemRefId.MountReinExp, 210);
  expect(player.heard(CmdCode.MountStageBc)).toEqual([{ mountStage: 3 }]);
  expect(feed(large, 100)).toBe(100);
  const left = player.ask(CmdCode.ItemList).item!.find(({ refId }) => refId === large)!.count;
  expect(left).toBeGreaterThan(60);
  expect(player.refusal(CmdCode.MountStageUp, { itemId: large, itemCount: 1 })).toBe(ErrorCode.Explained);
  expect(player.refusal(CmdCode.MountStageUp, { itemId: large, itemCount: -1 })).toBe(ErrorCode.BadRequest);
});
