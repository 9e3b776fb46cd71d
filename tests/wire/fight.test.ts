import '#engine/headless';
import { afterEach, expect, test, vi } from 'vitest';
import '#engine/controls';
import type { Sprite } from '#combat/actor/Sprite';
import { displays, type IDisplay } from '#combat/displays';
import { heroesIn, monstersIn } from '#combat/fighters';
import { validTarget } from '#combat/rules/opponents';
import { getNearestTargetByPriority } from '#combat/rules/targets';
import { Battlefield, middle } from '#combat/testing';
import { clock } from '#engine/clock';
import { onError } from '#engine/errors';
import { serveFiles } from '#engine/load/testFiles';
import { logger } from '#engine/log';
import { random, randomInt, randomOf, seedRandom } from '#engine/random';
import { addScenes } from '#engine/scene/scenes';
import { pass } from '#engine/testing';
import { SysLog } from '#frame/log/loggers';
import { SceneTick } from '#frame/settings/ClientConst';
import { DisplayMonster } from '#view/battle/DisplayMonster';
import { showFights } from '#view/battle/showFights';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import battleHp from '../../content/scenes/ui/map/BattleHp';
import { allTables } from '../../content/tables/all';

const tables = allTables();
const heroIds = tables.GeneralRef!.map(({ refId }) => refId);

/** A field with some rocks. */
const field = () => new Battlefield(tables, (column, row) => (row * 7 + column * 13) % 41 === 0);
const somewhere = (far: number) => middle + randomInt(-far, far);

const plain = { ...displays };
afterEach(() => {
  Object.assign(displays, plain);
});

/** Five heroes and a dozen monsters, for 20 seconds. */
async function play(seed: number): Promise<string> {
  const battle = field();
  seedRandom(seed);
  const weak = tables.MonsterRef!.filter(({ level }) => level < 9);
  for (let index = 0; index < 5; index++) battle.hero(heroIds[index], { attack: 60, hp: 900 }, middle + 60 * index);
  for (let index = 0; index < 12; index++)
    battle.monster(weak[index % weak.length].refId, somewhere(400), somewhere(400));
  battle.begin();
  await pass(20_000);
  const { scene } = battle;
  return [...heroesIn(scene), ...monstersIn(scene)]
    .map(sprite => [sprite.id, sprite.x, sprite.y, sprite.hpInfo!.getHp()].join(' '))
    .join('\n');
}

test('a seeded fight ends the same way twice, with pictures and without', async () => {
  const ends = [await play(5), await play(5), await play(6)];
  expect(ends[1]).toBe(ends[0]);
  expect(ends[2]).not.toBe(ends[0]);
  expect(ends[0].split('\n').length).toBeLessThan(17); // not all of them have lived to see it

  vi.spyOn(logger, 'warn').mockReturnValue();
  const figure = ['idle', 'move', 'attack', 'skill1', 'skill2', 'dead', 'play'].map((name, index) => ({
    name,
    duration: 300 + 170 * index,
  }));
  serveFiles(new Proxy({}, { get: () => ({ atlases: [], bones: [{ name: 'root' }], slots: [], animations: figure }) }));
  addScenes({ 'ui/map/BattleHp': battleHp().node });
  showFights();
  vi.spyOn(MapFacade.prototype, 'inMapWindow').mockReturnValue(true); // everybody is in sight
  const made: IDisplay[] = [];
  const { create } = displays;
  displays.create = type => {
    const display = create(type);
    made.push(display);
    return display;
  };
  expect(await play(5)).toBe(ends[0]);
  expect(made.some(display => display instanceof DisplayMonster)).toBe(true);
});

/** How long anybody has done nothing although there is somebody to fight; ms. */
function watchIdlers(scene: Scene) {
  let known = new Map<Sprite, { since: number; mark: string }>();
  let longest = 0;
  return () => {
    // Others' heroes walk where their players' clients say.
    const own = heroesIn(scene).filter(({ selfActor }) => selfActor);
    const now = new Map<Sprite, { since: number; mark: string }>();
    for (const sprite of [...own, ...monstersIn(scene)]) {
      const mark = [sprite.x, sprite.y, sprite.context?.lastAttackTime].join();
      const before = known.get(sprite);
      const isIdle = before?.mark === mark && validTarget(sprite, getNearestTargetByPriority(sprite, true));
      now.set(sprite, isIdle ? before : { since: clock.now, mark });
      if (isIdle) longest = Math.max(longest, clock.now - before.since);
    }
    known = now;
    return longest;
  };
}

/** Another fight: `SEED=17 npx vitest run tests/wire/fight`. */
const seed = Number(process.env.SEED ?? 11);

test('10,000 ticks with all that the tables know end without an error, and nobody is left standing', async () => {
  const battle = field();
  const { scene } = battle;
  seedRandom(seed);
  const errors: unknown[] = [];
  onError(error => errors.push(error));
  const log = vi.spyOn(SysLog, 'error').mockImplementation((...words) => void errors.push(words));
  const strong = { attack: 4000, hp: 60_000 };
  const heroes = heroIds
    .slice(0, 14)
    .map((id, index) => battle.hero(id, strong, somewhere(150), somewhere(150), index < 8 ? undefined : 99));
  const all = tables.MonsterRef!.filter(({ level }) => level < 40);
  for (let index = 0; index < 30; index++) battle.monster(randomOf(all).refId, somewhere(800), somewhere(800));
  for (const { refId } of tables.SceneLootRef!) battle.find(refId, somewhere(300), somewhere(300));
  battle.begin();
  const skills = tables.SkillRef!.map(({ skillId }) => skillId);
  const idlers = watchIdlers(scene);
  for (let round = 0; round < 500; round++) {
    clock.step(20 * SceneTick);
    if (round % 10 === 0) await pass();
    idlers();
    // Everybody learns something new, the dead stand up, and the field changes its rules now and then.
    for (const sprite of heroes) {
      sprite.initSkill([randomOf(skills)]);
      if (sprite.isDead() && random() < 0.3) sprite.onRebirth(scene);
    }
    for (const sprite of monstersIn(scene)) if (random() < 0.02) sprite.initSkill([randomOf(skills)]);
    scene.ref.strategy = Math.floor(round / 100) % 2;
  }
  expect(errors).toEqual([]);
  expect(log).not.toHaveBeenCalled();
  expect(idlers()).toBeLessThan(10_000);
  expect(scene.trajectorys.size).toBeLessThan(60);
});
