import { afterEach, expect, test, vi } from 'vitest';
import '#engine/controls';
import { SkillEffectMgr } from '#combat/skill/SkillEffectMgr';
import { Battlefield, middle } from '#combat/testing';
import { seedRandom } from '#engine/random';
import { pass } from '#engine/testing';
import { SysLog } from '#frame/log/loggers';
import { allTables } from '../../content/tables/all';

const tables = allTables();
const highest = tables.PetSkillStageRef!.filter(({ level }) => level === 4);

afterEach(() => vi.restoreAllMocks());

test.each(highest.map(row => [row.name, row] as const))('in a fight "%s" works time and again', async (_, row) => {
  const battle = new Battlefield(tables);
  seedRandom(3);
  const errors = vi.spyOn(SysLog, 'error').mockReturnValue();
  const work = vi.spyOn(SkillEffectMgr, 'effectPassive');
  for (let index = 0; index < 5; index++) {
    const { refId } = tables.GeneralRef![index];
    battle.hero(refId, { attack: 20, hp: 3000 }, middle + 60 * index).initSkill([row.skillId]);
  }
  const monster = tables.MonsterRef!.find(({ level }) => level === 12)!;
  for (let index = 0; index < 8; index++) battle.monster(monster.refId, middle + 50 * index, middle + 90);
  battle.begin();
  await pass(20_000);
  const times = work.mock.calls.filter(([, , { ref }]) => ref.skillId === row.skillId).length;
  expect(times).toBeGreaterThan(2);
  expect(times).toBeLessThan(120);
  expect(errors).not.toHaveBeenCalled();
});
