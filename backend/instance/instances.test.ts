import { expect, test } from 'vitest';
import { ESpriteType } from '#combat/enums';
import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { TestGame } from '../testing';

const ticket = 1061;
const dungeon = 3004;

async function enter(tickets = 2) {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('openAllFunc');
  game.backend.command('crew');
  if (tickets > 2) game.give(ticket, tickets - 2);
  if (tickets < 2) game.backend.command('subItem', `1_${ticket}_${2 - tickets}`);
  const held = (refId = ticket) => player.ask(CmdCode.ItemList).item.find(item => item.refId === refId)?.count ?? 0;
  const open = (lv = 1) => {
    const { data } = player.ask(CmdCode.InsEnter, { refId: dungeon, generals: [], lv });
    player.ask(CmdCode.InsStart, { uid: data.uid });
    const of = (type: ESpriteType) => data.sprites.filter(sprite => sprite.type === type).map(({ uid }) => uid);
    return { data, heroes: of(ESpriteType.Actor), foes: of(ESpriteType.Monster) };
  };
  const die = (uids: number[]) =>
    player.ask(CmdCode.DeadSync, { vos: uids.map(uid => ({ uid })), centerPos: { x: 0, y: 0, dir: 0 } }).ops;
  const verdicts = () => player.heard(CmdCode.InsDataBc).map(({ success }) => success);
  return { game, player, held, open, die, verdicts };
}

test('whoever beats all has won, with all that lay there, and the next level is open', async () => {
  const { player, held, open, die, verdicts } = await enter();
  const { heroes, foes } = open();
  expect([heroes.length, foes.length]).toEqual([5, 10]);
  expect(held()).toBe(2);
  expect(die(foes.slice(1))).toHaveLength(9);
  expect([held(), verdicts()]).toEqual([1, []]);
  expect(die(foes)).toHaveLength(1);
  expect(verdicts()).toEqual([true]);
  const [{ data, infos }] = player.heard(CmdCode.InsDataBc);
  expect(data!.rewards.length).toBeGreaterThan(0);
  expect(infos).toMatchObject({ refId: dungeon, lv: 2 });
  expect(die(foes)).toEqual([]);
  expect(player.ask(CmdCode.InsInfo).infos).toContainEqual(infos);
});

test('the crew may get up and go on: the clock has waited for it', async () => {
  const { game, player, open, die, verdicts } = await enter();
  const { heroes, foes } = open();
  player.ask(CmdCode.SceneEnter, { refId: 91 });
  game.pass(100_000);
  die(heroes);
  game.pass(170_000);
  expect(verdicts()).toEqual([]);
  game.backend.command('addItem', '1_101_500');
  player.ask(CmdCode.Rebirth);
  expect(player.refusal(CmdCode.Rebirth)).toBe(ErrorCode.NotAllowed);
  game.pass(70_000);
  expect(verdicts()).toEqual([]);
  game.pass(15_000);
  expect(verdicts()).toEqual([false]);
  expect(die(foes)).toEqual([]);
});

test('nobody enters without a ticket, or a level that is not open, and the door costs nothing', async () => {
  const { game, player, held, open } = await enter(0);
  const ask = (lv: number) => player.refusal(CmdCode.InsEnter, { refId: dungeon, generals: [], lv });
  expect(ask(1)).toBe(ErrorCode.NotEnoughItems);
  game.give(ticket, 1);
  expect(ask(2)).toBe(ErrorCode.Explained);
  const { data } = open();
  expect(player.ask(CmdCode.InsSettlement, { uid: data.uid, active: true })).toMatchObject({ success: false });
  expect(held()).toBe(1);
  expect(player.refusal(CmdCode.InsStart, { uid: data.uid })).toBe(ErrorCode.NotFound);
});

test('a day begins with two tickets for each instance, whatever was used before', async () => {
  const { game, held, open, die } = await enter();
  const mine = 1022;
  die(open().foes);
  expect([held(), held(mine)]).toEqual([1, 2]);
  game.backend.command('clock', 86_400_000);
  game.pass(200);
  expect([held(), held(mine)]).toEqual([2, 2]);
});

test('a sweep gives what the best victory did, to guests of honour', async () => {
  const { game, player, held, open, die } = await enter(5);
  const sweep = (count = 1) => player.refusal(CmdCode.InsSwitch, { refId: dungeon, count });
  expect(sweep()).toBe(ErrorCode.NotAllowed);
  die(open().foes);
  expect(sweep()).toBe(ErrorCode.NotAllowed);
  game.backend.command('addItem', '1_110_1000000');
  expect([sweep(-3), sweep(9), sweep(2)]).toEqual([ErrorCode.NotAllowed, ErrorCode.NotEnoughItems, undefined]);
  expect(held()).toBe(2);
});

test('what no table knows any more costs nobody his crew', async () => {
  const { game, player, open } = await enter();
  const gone = 42;
  const own = game.backend.world.player(player.playerId)!;
  const { heroes } = own.part('crew', { heroes: {} as Record<number, object> });
  const [hero] = Object.keys(heroes);
  heroes[gone] = heroes[Number(hero)];
  Object.assign(own.part('treasures', {}), { owned: { [gone]: { star: 1, fed: {} } } });
  Object.assign(own.part('gems', {}), { slots: { [hero]: { 1: gone } } });
  game.backend.command('level', 30); // all are summed up anew
  expect(player.ask(CmdCode.GeneralList).generals).toHaveLength(6);
  expect(open().heroes).toHaveLength(5);
});
