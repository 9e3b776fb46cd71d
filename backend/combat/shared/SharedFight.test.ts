import { expect, test } from 'vitest';
import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { battleground } from '../../../content/maps/battleground';
import type { Context } from '../../Context';
import { captainsOf } from '../../captains/captains';
import { doneOf } from '../../progress';
import { TestGame, TestPlayer } from '../../testing';
import { monsterOf } from '../fighters';
import { distance } from './Point';
import { SharedFight } from './SharedFight';
import type { SharedPlan } from './SharedPlan';

const at = { x: 768, y: 900 };
const isLand = battleground(91)!;

async function begin(plan: Partial<SharedPlan> = {}) {
  const game = new TestGame({ random: () => 0.5 });
  const players = [await game.enter('anne'), await game.enter('mary')];
  const { world } = game.backend;
  const as = <T>(who: TestPlayer, work: (context: Context) => T) => world.act(world.player(who.playerId)!, work);
  const [anne] = players;
  const fight = as(anne, context => {
    const [crab] = world.tables.MonsterRef!;
    const boss = monsterOf(context, crab.refId, at);
    Object.assign(boss.labile.hp!, { max: 1e6, cur: 1e6 });
    return new SharedFight(context, { insId: 9997, foes: [boss], ...plan });
  });
  const [boss] = fight.sprites.values();
  const join = (who: TestPlayer) => as(who, context => fight.join(context));
  const heroOf = (who: { playerId: number }) => fight.crews.get(who.playerId)!.heroes[0];
  const hit = (who: TestPlayer, by: net.SpriteVO, target: net.SpriteVO, damage: number) =>
    who.ask(CmdCode.DamageApply, {
      vo: [{ ...blow, atkSpriteId: by.uid, tarSpriteId: target.uid, damage }],
    });
  const pass = (ms: number) => {
    for (let passed = 0; passed < ms; passed += 100) game.pass(100);
  };
  return { game, players, as, fight, boss, join, heroOf, hit, pass, world };
}
const blow = { leech: 0, miss: false, crit: false, block: false, baseAtk: 0, atk: 0 };

test('many strike one boss: each hit counts once, all see his life, and each hears of the end', async () => {
  const ends: [number, boolean][] = [];
  const over = (_: Context, { id }: { id: number }, won: boolean) => void ends.push([id, won]);
  const { players, fight, boss, join, heroOf, hit, pass, as } = await begin({ over });
  const [anne, mary] = players;
  expect(join(anne).sprites.map(({ playerId }) => playerId)).toEqual([0, anne.playerId]);
  join(mary);
  pass(600);
  expect(anne.heard(CmdCode.InsPlayerDescBc).at(-1)!.players).toHaveLength(2);
  expect(anne.heard(CmdCode.SceneAoiBc)[0].addSprites.map(({ playerId }) => playerId)).toEqual([mary.playerId]);

  hit(mary, heroOf(mary), boss, 300_000);
  hit(anne, heroOf(mary), boss, 300_000); // it is Mary's to tell
  hit(anne, heroOf(anne), boss, 100_000);
  pass(600);
  const lifeFor = (who: TestPlayer) => who.heard(CmdCode.SceneAoiBc).at(-1)!.updateLabile.at(-1)!.hp!.cur;
  expect([boss.labile.hp!.cur, lifeFor(anne), lifeFor(mary)]).toEqual([600_000, 600_000, 600_000]);
  expect(fight.board(fight.crews.get(anne.playerId)!.player!)).toMatchObject({
    myRank: { myRank: 2, myScore: 100_000 },
    rankInfos: [{ playerScore: 300_000 }, { playerScore: 100_000 }],
  });

  as(mary, context => fight.leave(context));
  hit(anne, heroOf(anne), boss, 1e9);
  expect(anne.heard(CmdCode.DamageBc).at(-1)!.vo[0].labile.hp!.cur).toBe(0);
  expect(ends).toEqual([
    [anne.playerId, true],
    [mary.playerId, true],
  ]);
});

test('who falls is raised by the back end, or tells that he stands again; who loses his line misses nothing', async () => {
  const { players, fight, boss, join, heroOf, hit, pass, game } = await begin({ raisesAfter: 8000 });
  const [anne, mary] = players;
  join(anne);
  join(mary);
  const own = heroOf(anne);
  const crew = fight.crews.get(anne.playerId)!;
  const vos = [structuredClone(own.labile)];
  const centerPos = { ...at, dir: 0 };
  const tellThatHeStands = () => anne.ask(CmdCode.MoveSync, { vos, centerPos });
  const fall = () => anne.ask(CmdCode.DeadSync, { vos: [{ uid: own.uid }], centerPos });
  fall();
  tellThatHeStands(); // that word was on its way already
  expect([crew.isStanding, fight.crews.get(mary.playerId)!.isStanding]).toEqual([false, true]);
  pass(1100);
  tellThatHeStands();
  expect(crew.isStanding).toBe(true);
  fall();
  pass(8600);
  expect([crew.isStanding, anne.heard(CmdCode.RebirthBc)[0].vos[0].uid]).toEqual([true, own.uid]);

  anne.line.closed();
  hit(mary, heroOf(mary), boss, 250_000);
  pass(600);
  const back = new TestPlayer(game.backend);
  for (const missed of back.reconnect(anne).messages) back.read(missed);
  pass(1000);
  const lives = back.heard(CmdCode.SceneAoiBc).flatMap(({ updateLabile }) => updateLabile);
  expect(lives.findLast(({ uid }) => uid === boss.uid)?.hp?.cur).toBe(boss.labile.hp!.cur);
  hit(back, own, boss, 50_000);
  expect(boss.labile.hp!.cur).toBe(700_000);
});

test('other captains come, strike as hard as they are, fall to the boss and come back', async () => {
  const { players, fight, boss, join, pass, as, world } = await begin();
  const [anne] = players;
  join(anne);
  as(anne, context => fight.invite(context, captainsOf(world).near({ level: 20 }, 5)));
  pass(30_000);
  const guests = fight.inside.filter(({ captain }) => captain);
  expect([guests.length, guests.every(({ damage }) => damage > 0)]).toEqual([5, true]);
  expect(boss.labile.hp!.cur).toBe(1e6 - guests.reduce((sum, { damage }) => sum + damage, 0));
  for (const attr of boss.attrs) if (attr.value > 0) attr.value *= 1e5;
  pass(4000);
  expect(guests.some(({ losses, isStanding }) => losses && !isStanding)).toBe(true);
  for (const attr of boss.attrs) attr.value = 0;
  pass(11_000);
  expect(guests.every(({ isStanding }) => isStanding)).toBe(true);
});

test('captains stand where they reach whom they strike, also when he goes elsewhere, and none of them in the sea', async () => {
  const { players, fight, boss, join, pass, as, world } = await begin({ startOf: () => ({ x: at.x, y: at.y + 400 }) });
  join(players[0]);
  for (const attr of boss.attrs) attr.value = 0;
  Object.assign(boss.labile.hp!, { max: 1e12, cur: 1e12 });
  as(players[0], context => fight.invite(context, captainsOf(world).near({ level: 60 }, 40)));
  pass(35_000);
  for (const place of [at, { x: at.x, y: at.y + 70 }]) {
    boss.labile.pos = { ...place, dir: 0 };
    pass(4000);
    const heroes = fight.inside.flatMap(({ captain, living }) => (captain ? living : []));
    expect(heroes.length).toBeGreaterThan(150);
    const isIdle = (hero: net.SpriteVO) => distance(hero.labile.pos!, place) > fight.reachOf(hero).most;
    expect(heroes.filter(hero => isIdle(hero) || !isLand(hero.labile.pos!))).toEqual([]);
  }
});

test('a crew that goes after a hero does not stand in one place', async () => {
  const start = { x: at.x, y: at.y + 400 };
  const { players, fight, boss, join, heroOf, pass, as, world } = await begin({
    startOf: () => start,
    aimOf: () => heroOf(players[0]),
    harmToHeroes: 0,
  });
  join(players[0]);
  for (const attr of boss.attrs) attr.value = 0;
  as(players[0], context => fight.invite(context, captainsOf(world).near({ level: 60 }, 2)));
  pass(35_000);
  for (const y of [at.y, at.y - 250, at.y + 250]) {
    heroOf(players[0]).labile.pos = { x: at.x, y, dir: 0 };
    pass(4000);
    const places = fight.inside.flatMap(({ captain, living }) =>
      captain ? living.map(({ labile }) => labile.pos!) : [],
    );
    expect(places.length).toBeGreaterThan(8);
    const gaps = places.flatMap((one, index) => places.slice(index + 1).map(other => distance(one, other)));
    expect(Math.min(...gaps)).toBeGreaterThan(30);
  }
});

test('who comes to a fight has entered one instance more, however often he comes back', async () => {
  const { players, join, as, fight, world } = await begin();
  const [anne] = players;
  const entered = () => doneOf(world.player(anne.playerId)!, `${ConditionType.Instance}_1`);
  const before = entered();
  join(anne);
  as(anne, context => fight.leave(context));
  join(anne);
  expect(entered() - before).toBe(1);
});
