import { expect, test } from 'vitest';
import { ESpriteType } from '#combat/enums';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ErrorCode } from '../ErrorCode';
import { TestGame } from '../testing';

const tower = 2800;
const ticket = 112;

async function enter() {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('openAllFunc');
  game.backend.command('crew');
  const tickets = () => player.ask(CmdCode.ItemList).item.find(({ refId }) => refId === ticket)?.count ?? 0;
  const enterFloor = (lv: number) => ({ refId: tower, generals: [], lv });
  const fight = (lv: number, isWin: boolean) => {
    const { data } = player.ask(CmdCode.InsEnter, enterFloor(lv));
    player.ask(CmdCode.InsStart, { uid: data.uid });
    const losers = data.sprites.filter(({ type }) => (type === ESpriteType.Monster) === isWin);
    player.ask(CmdCode.DeadSync, { vos: losers.map(({ uid }) => ({ uid })), centerPos: { x: 0, y: 0, dir: 0 } });
    return player.ask(CmdCode.TowerEnd, { isWin: true }); // whatever the client says
  };
  return { game, player, tickets, enterFloor, fight };
}

test('one floor after the other; only a victory costs a ticket and brings something', async () => {
  const { player, tickets, enterFloor, fight } = await enter();
  expect(player.refusal(CmdCode.InsEnter, enterFloor(2))).toBe(ErrorCode.Explained);
  expect([fight(1, false), tickets()]).toEqual([
    { info: expect.objectContaining({ refId: 0, rankReward: false }), reward: [] },
    5,
  ]);
  const { info, reward } = fight(1, true);
  expect([info.refId, reward.length > 0, tickets()]).toEqual([1, true, 4]);
  expect(player.ask(CmdCode.TowerEnd, { isWin: true }).reward).toEqual([]);
  expect(player.refusal(CmdCode.InsEnter, enterFloor(1))).toBe(ErrorCode.Explained);
  for (const floor of [2, 3, 4, 5]) fight(floor, true);
  expect(player.refusal(CmdCode.InsEnter, enterFloor(6))).toBe(ErrorCode.NotEnoughItems);
});

test('a chest opens once, the reward for the height once a day', async () => {
  const { game, player } = await enter();
  const chest = (processId: number) => player.refusal(CmdCode.TowerProcessReward, { processId });
  const days = () => player.refusal(CmdCode.TowerRankReward);
  expect([chest(10), days()]).toEqual([ErrorCode.Explained, ErrorCode.Explained]);
  game.backend.command('tower', '12');
  expect([chest(10), chest(10), chest(20), chest(11)]).toEqual([
    undefined,
    ErrorCode.AlreadyTaken,
    ErrorCode.Explained,
    ErrorCode.NotFound,
  ]);
  expect([days(), days()]).toEqual([undefined, ErrorCode.AlreadyTaken]);
  game.skip(24 * 3_600_000);
  expect(days()).toBeUndefined();
});

test('the team has as many as there are places, and is found in the ranks among the captains', async () => {
  const { game, player } = await enter();
  const { generals } = player.ask(CmdCode.GeneralList);
  const ids = generals.map(({ generalId }) => generalId);
  const change = (generalIds: number[]) => player.refusal(CmdCode.TowerChangeTeam, { generalIds });
  expect([change([]), change([...ids, 7]), change([ids[1]])]).toEqual([
    ErrorCode.Explained,
    ErrorCode.Explained,
    undefined,
  ]);
  expect(player.ask(CmdCode.TowerInfo).info.generalIds).toEqual([ids[1]]);
  game.backend.command('tower', '3');
  const page = (index: number) => player.ask(CmdCode.RankInfo, { type: net.CmdRankType.rank_tower, index });
  const { myRank, totalSize, rankInfos } = page(1);
  const place = myRank!.myRank;
  expect([rankInfos.length, place > 0, place <= totalSize]).toEqual([20, true, true]);
  const row = page(Math.ceil(place / 20)).rankInfos[(place - 1) % 20];
  expect(row).toMatchObject({ playerScore: 3, playerId: 1_000_001 });
});
