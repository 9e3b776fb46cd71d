import { expect, test } from 'vitest';
import { EMonsterType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import { power } from '../../content/balance/balance';
import { Context } from '../Context';
import { dayLength, dayOf, midnightOf } from '../calendar';
import { heroesOf } from '../combat/fighters';
import { Post } from '../Post';
import { progress } from '../progress';
import { TestGame } from '../testing';
import { captainsOf } from './captains';
import { describeAnybody, rankRow } from './describe';

test('captains are the same for every back end, grow with its clock, and come and go', () => {
  const game = new TestGame();
  const { world } = game.backend;
  const captains = captainsOf(world);
  const before = captains.all;
  expect(captainsOf(new TestGame().backend.world).all).toEqual(before);
  expect(new Set(before.map(({ nickname }) => nickname)).size).toBe(200);
  const here = before.filter(({ isOnline }) => isOnline).length;
  expect(here).toBeGreaterThan(10);
  expect(here).toBeLessThan(70);
  for (const { isOnline, offlineTime } of before) if (!isOnline) expect(offlineTime).toBeLessThanOrEqual(world.now());

  game.skip(20 * dayLength);
  const levels = captains.all.map(({ level }, index) => level - before[index].level);
  expect(Math.min(...levels)).toBeGreaterThanOrEqual(0);
  expect(Math.max(...levels)).toBeGreaterThan(5);
  expect(captains.all.map(({ isOnline }) => isOnline)).not.toEqual(before.map(({ isOnline }) => isOnline));
});

test('there are equals at every level, about as strong as players', () => {
  const captains = captainsOf(new TestGame().backend.world);
  for (const level of [5, 15, 30, 50, 70]) {
    const [nearest] = captains.near({ level }, 3);
    expect(Math.abs(nearest.level - level)).toBeLessThan(4);
    expect(nearest.power / power(nearest.level)).toBeGreaterThan(0.5);
    expect(nearest.power / power(nearest.level)).toBeLessThan(1.6);
    expect(captains.near({ power: nearest.power }, 1)).toEqual([nearest]);
  }
});

test('a captain is described, ranked and fought like a player', async () => {
  const game = new TestGame();
  const { world } = game.backend;
  const [captain] = captainsOf(world).near({ level: 40 }, 1);
  const card = describeAnybody(world, captain.id)!;
  expect(card).toMatchObject({ playerId: captain.id, nickname: captain.nickname, online: captain.isOnline });
  expect(rankRow(card, 7)).toMatchObject({ playerName: captain.nickname, playerScore: 7, power: captain.power });
  expect(describeAnybody(world, 5)).toBeNull();

  const player = await game.enter();
  const context = new Context(world, world.player(player.playerId)!, new Post());
  const line = heroesOf(context, world.tables.SceneRef![0].refId, { player: captain, camp: 2 });
  expect(line.map(({ id }) => id).sort()).toEqual([...captain.generals].sort());
  expect(line[0]).toMatchObject({ playerId: captain.id, campId: 2 });
  expect(line[0].labile.hp!.max).toBe(captain.heroes[line[0].id].attrs[EAttrType.hp]);
});

test('a beaten boss is news, and somebody has a word for it; nobody speaks to an empty sea', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const boss = game.backend.world.tables.MonsterRef!.find(({ type }) => type === EMonsterType.BOSS)!;
  game.backend.world.act(game.backend.world.player(player.playerId)!, context =>
    progress(context, ConditionType.Beat, boss.refId),
  );
  const said = () => player.heard(CmdCode.ChatBc).map(({ chat }) => chat);
  expect(said().map(({ i18nMsg }) => i18nMsg)).toMatchObject([{ refId: 5, params: [expect.any(String), boss.name] }]);
  game.skip(10_000);
  expect(said()).toHaveLength(2);
  expect(said()[1].sender?.playerId).toBeLessThan(1_000_000);
  game.skip(120_000);
  expect(said().length).toBeGreaterThan(2); // small talk
  player.line.closed();
  const { length } = said();
  for (let minute = 0; minute < 10; minute++) game.skip(60_000);
  expect(said()).toHaveLength(length);
});

test('companions grow with the player, whatever the server is worth', () => {
  const game = new TestGame();
  const { world } = game.backend;
  const sailed = world.now();
  const nightOf = (day: number) => {
    game.skip(midnightOf(dayOf(sailed) + day) - world.now());
    return captainsOf(world).companions(1, sailed);
  };
  const levels = [1, 3, 7].map(day => nightOf(day).map(({ level }) => level));
  const placeAt = (level: number, day: number) => levels[day].filter(each => each > level).length + 1;
  expect([0, 1, 2].map(day => placeAt([17, 34, 45][day], day))).toEqual([11, 11, 11]);
  const [first] = captainsOf(world).companions(1, sailed);
  expect(captainsOf(world).byId(first.id)).toEqual(first);
  expect(first.level).toBeGreaterThan(50);
});
