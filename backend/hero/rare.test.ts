import { expect, test } from 'vitest';
import { random, seedRandom } from '#engine/random';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { item } from '../../content/tables/ids';
import { dayLength } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { readGoods } from '../items/rewardKey';
import { TestGame } from '../testing';

const { Rare_Type_Pet: Pet, Rare_Type_Mount: Mount } = net.CmdRareType;
const { One_Times: One, Ten_Times: Ten } = net.CmdBuyType;

async function start(goods: string) {
  seedRandom(5);
  const game = new TestGame({ random });
  const player = await game.enter();
  game.backend.command('addItem', goods);
  return { game, player, tables: game.backend.world.tables };
}

test('10,000 draws of each kind fall as the table says', async () => {
  const { player, tables } = await start(`1_${item('egg')}_10000#1_${item('carrot')}_10000`);
  for (const rareType of [Pet, Mount]) {
    const prizes = tables.RareItemGroupRef!.filter(({ group }) => group === rareType);
    const keyOf = ({ refId, count }: { refId: number; count: number }) => `${refId}_${count}`;
    const drawn = new Map<string, number>();
    for (let times = 0; times < 1000; times++) {
      const { reward } = player.ask(CmdCode.RareDigs, { buyType: Ten, rareType });
      for (const prize of reward!) drawn.set(keyOf(prize), (drawn.get(keyOf(prize)) ?? 0) + 1);
      player.envelopes.length = player.pushes.length = 0;
    }
    const total = prizes.reduce((sum, { weight }) => sum + weight, 0);
    expect([...drawn.values()].reduce((sum, count) => sum + count, 0)).toBe(10_000);
    for (const { reward, weight } of prizes) {
      const expected = (10_000 * weight) / total;
      const seen = drawn.get(keyOf(readGoods(reward)[0])) ?? 0;
      expect(Math.abs(seen - expected), `${reward}: ${seen} of ${expected}`).toBeLessThan(4 * Math.sqrt(expected) + 1);
    }
  }
});

test('one draw a day is free; tickets pay before diamonds, and only for the whole price', async () => {
  const { game, player, tables } = await start(`1_${item('carrot')}_9#1_${EItemRefId.Diamond}_3000`);
  const { cost, tenCost } = tables.RareConfigRef!.find(({ refId }) => refId === Mount)!;
  const [one, ten] = [cost, tenCost].map(price => readGoods(price)[0].count);
  const held = () => {
    const items = player.ask(CmdCode.ItemList).item!;
    return [item('carrot'), EItemRefId.Diamond].map(id => items.find(({ refId }) => refId === id)?.count ?? 0);
  };
  const draw = (buyType: net.CmdBuyType) => player.ask(CmdCode.RareDigs, { buyType, rareType: Mount }).rareInfo;
  expect([draw(One), held()]).toMatchObject([{ dailyFreeCount: 1, continueCount: 1 }, [9, 3000]]);
  draw(Ten);
  expect(held()).toEqual([9, 3000 - ten]);
  draw(One);
  expect(held()).toEqual([8, 3000 - ten]);
  game.backend.command('subItem', `1_${item('carrot')}_8`);
  draw(One);
  expect(held()).toEqual([0, 3000 - ten - one]);
  game.backend.command('subItem', `1_${EItemRefId.Diamond}_${held()[1]}`);
  const refused = player.refusal(CmdCode.RareDigs, { buyType: One, rareType: Mount });
  expect([refused, player.refusal(CmdCode.RareDigs, { buyType: 5, rareType: Mount })]).toEqual([
    ErrorCode.NotEnoughDiamonds,
    ErrorCode.BadRequest,
  ]);
  game.skip(dayLength);
  expect(draw(One)).toMatchObject({ dailyFreeCount: 1, continueCount: 14 });
});

test('rewards for many draws come once each, when there have been enough', async () => {
  const { player, tables } = await start(`1_${item('egg')}_10`);
  const [first, second] = tables.RareCountRewardRef!.filter(({ configId }) => configId === Pet);
  const take = (refId: number, rareType: net.CmdRareType = Pet) =>
    player.refusal(CmdCode.RareCountReward, { rareType, refId });
  expect(take(first.refId)).toBe(ErrorCode.NotAllowed);
  player.ask(CmdCode.RareDigs, { buyType: Ten, rareType: Pet });
  expect([take(first.refId, Mount), take(first.refId), take(first.refId), take(second.refId)]).toEqual([
    ...[ErrorCode.NotAllowed, undefined],
    ...[ErrorCode.AlreadyTaken, ErrorCode.NotAllowed],
  ]);
});
