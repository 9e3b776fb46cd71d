import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { daily, worth } from '../../content/balance/balance';
import { item } from '../../content/tables/ids';
import { ErrorCode } from '../ErrorCode';
import { TestGame, type TestPlayer } from '../testing';

const give = (player: TestPlayer, name: Parameters<typeof item>[0], count: number) =>
  player.ask(CmdCode.GmCommand, { command: 'addItem', arg: `1_${item(name)}_${count}` });
const held = (player: TestPlayer, name: Parameters<typeof item>[0]) =>
  player.ask(CmdCode.ItemCount, { refId: item(name) }).item.count;

test('gifts give what is in them: all that is sure, and one of the things that are drawn', async () => {
  const player = await new TestGame({ random: () => 0.999 }).enter();
  give(player, 'chest-bronze', 3);
  const use = (useCount: number, name: Parameters<typeof item>[0] = 'chest-bronze', extParams = '') =>
    player.refusal(CmdCode.ItemUse, { refId: item(name), useCount, extParams });
  expect([use(4), use(0), use(-1), use(1, 'coconut')]).toEqual([
    ...[ErrorCode.NotEnoughItems, ErrorCode.BadRequest, ErrorCode.BadRequest, ErrorCode.NotAllowed],
  ]);
  const { rewards } = player.ask(CmdCode.ItemUse, { refId: item('chest-bronze'), useCount: 2, extParams: '' });
  expect(rewards).toMatchObject([
    { refId: item('gold'), count: 1200 },
    { refId: item('key'), count: 2 },
  ]);
  expect(held(player, 'chest-bronze')).toBe(1);
  const { records } = player.ask(CmdCode.ItemList);
  expect(records).toEqual([{ refId: item('chest-bronze'), dailyUseCount: 2 }]);

  give(player, 'gift-red', 3);
  const wish = (ice: number, other: number, name: Parameters<typeof item>[0] = 'flame') =>
    use(3, 'gift-red', `${item('ice')}_${ice}#${item(name)}_${other}`);
  expect([wish(2, 2), wish(4, -1), wish(2, 1, 'crown')]).toEqual(Array(3).fill(ErrorCode.BadRequest));
  expect([wish(3, 0), held(player, 'ice'), held(player, 'gift-red')]).toEqual([undefined, 3, 0]);
});

test('a parcel holds what its owner earns in some minutes, so it never ages', async () => {
  const player = await new TestGame().enter();
  const open = (name: 'haul' | 'share' | 'chest-gold') => {
    give(player, name, 1);
    return player.ask(CmdCode.ItemUse, { refId: item(name), useCount: 1, extParams: '' }).rewards[0];
  };
  const newcomer = open('haul');
  expect(newcomer).toMatchObject({ refId: item('meat'), count: worth('meat', daily('parcel', 1), 1) });
  player.ask(CmdCode.GmCommand, { command: 'level', arg: '40' });
  expect(open('haul').count).toBe(worth('meat', 8, 40));
  expect(open('share')).toMatchObject({ refId: item('gold'), count: worth('gold', 8, 40) });
  expect(open('chest-gold')).toMatchObject({ refId: item('gold'), count: 5000 + worth('gold', 8, 40) });
});

test('pieces make a whole, missing things can be bought, and a twin pays for what is lacking', async () => {
  const player = await new TestGame().enter();
  give(player, 'key-piece', 12);
  const make = (count: number) => player.refusal(CmdCode.ItemCompound, { refId: item('key-piece'), count });
  expect([make(3), make(2), held(player, 'key-piece'), held(player, 'key')]).toEqual([
    ...[ErrorCode.NotEnoughItems, undefined, 2, 2],
  ]);
  const diamonds = held(player, 'diamond') + held(player, 'bound-diamond');
  const buy = (count: number) => player.refusal(CmdCode.ItemDirectBuy, { itemId: item('recruit-order'), count });
  expect([buy(1 + Math.floor(diamonds / 100)), buy(0)]).toEqual([ErrorCode.NotEnoughDiamonds, ErrorCode.BadRequest]);
  player.ask(CmdCode.GmCommand, { command: 'subItem', arg: `1_${item('diamond')}_${held(player, 'diamond')}` });
  give(player, 'diamond', 30);
  give(player, 'bound-diamond', 80);
  const bound = held(player, 'bound-diamond');
  expect([buy(1), held(player, 'diamond'), held(player, 'bound-diamond')]).toEqual([undefined, 0, bound - 70]);
  expect(player.refusal(CmdCode.ItemDirectBuy, { itemId: item('crown'), count: 1 })).toBe(ErrorCode.NotAllowed);
  const { capacities } = player.ask(CmdCode.BagCapacity, { type: [net.CmdBagType.BagItem] });
  expect(capacities[0].cur).toBeGreaterThan(0);
});

test('what has a price is sold for it, and nothing else', async () => {
  const player = await new TestGame().enter();
  give(player, 'coconut', 3);
  give(player, 'key', 1);
  const gold = held(player, 'gold');
  const sell = (saleCount: number, name: Parameters<typeof item>[0] = 'coconut') =>
    player.refusal(CmdCode.ItemSale, { refId: item(name), saleCount });
  expect([sell(4), sell(0), sell(1, 'key'), sell(2)]).toEqual([
    ...[ErrorCode.NotEnoughItems, ErrorCode.BadRequest, ErrorCode.NotAllowed, undefined],
  ]);
  expect([held(player, 'coconut'), held(player, 'gold') - gold]).toEqual([1, 40]);
});

test('attempts come back one by one, also to who was away, until there are enough', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const hour = 3_600_000;
  const refId = item('tower-count');
  let now = game.time;
  const skip = (hours: number) => {
    now += hours * hour;
    game.skip(hours * hour);
  };
  const look = () => {
    const { count, attrs } = player.ask(CmdCode.ItemCount, { refId }).item;
    return [count, attrs[0] && (attrs[0].int64Value! - now) / hour];
  };
  expect(look()).toEqual([5, undefined]);
  player.ask(CmdCode.GmCommand, { command: 'subItem', arg: `1_${refId}_5` });
  expect(look()).toEqual([0, 2]);
  expect(player.ask(CmdCode.ItemList).item).toContainEqual(expect.objectContaining({ refId, count: 0 }));
  skip(1.5);
  expect(look()).toEqual([0, 0.5]);
  skip(3);
  expect(look()).toEqual([2, 1.5]);
  skip(100);
  expect(look()).toEqual([5, undefined]);
  give(player, 'tower-token', 1);
  player.ask(CmdCode.ItemUse, { refId: item('tower-token'), useCount: 1, extParams: '' });
  expect(look()).toEqual([6, undefined]);
});
