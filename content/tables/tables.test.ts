import { expect, test, vi } from 'vitest';
import { buffKinds } from '#combat/buff/kinds';
import { EMonsterType, ENpcType, ESkillTriggerType } from '#combat/enums';
import { activeEffects } from '#combat/skill/effects/active';
import { passiveEffects } from '#combat/skill/effects/passive';
import { finders } from '#combat/skill/FindMgr';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { EFnType } from '#frame/enums/shared';
import type { Feature } from '#frame/Feature';
import { SysLog } from '#frame/log/loggers';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { unpackTable } from '#frame/tables/packed';
import { RefLoader } from '#frame/tables/RefLoader';
import { resetInstances } from '#mvc/instances';
import { getCondIsMeet } from '#player/fn/conditions';
import * as features from '../../src/features';
import { allTables } from './all';
import { packTables } from './pack';

const { FnRef = [], GeneralFightRef = [], ItemRef = [] } = allTables();

test('functions: one row for each, and children in the order in which they are shown', () => {
  const ids = new Set(FnRef.map(row => row.refId));
  const named = Object.values(EFnId).filter((id): id is EFnId => typeof id === 'number' && id >= 100);
  expect(named.filter(id => !ids.has(id))).toEqual([]);

  const children = (parent: number) =>
    FnRef.filter(row => row.parentId === parent)
      .sort((one, other) => one.sort - other.sort || one.order - other.order)
      .map(row => row.refId);
  expect(children(EFnId.ActivityMain)).toEqual([1200, 2000, 2100, 4400, 1101, 1000, 4500, 500, 5200, 1105]);
  expect(children(EFnId.WorldBossMain)).toEqual([3101, 3105, 3102, 3106, 3103, 3107, 3104]);
  expect([2, 5, 7].map(position => FnRef.filter(row => row.position === position).length)).toEqual([19, 5, 4]);
  expect(FnRef.filter(row => row.openDay === 3)).toHaveLength(6);
});

test('where items come from or are used is marked if it comes and goes, so that whoever is led there too late is told', () => {
  const passing = Object.values(features as Record<string, Feature>).flatMap(({ openRules = [], activities = {} }) => [
    ...openRules.flatMap(([, ...fnIds]) => fnIds),
    ...Object.values(activities),
  ]);
  const ways = new Set(
    ItemRef.flatMap(row => [row.eventId, ...row.obtainId.split('#').map(way => Number(way.split('_')[1]))]),
  );
  const passingWays = FnRef.filter(row => ways.has(row.refId) && passing.includes(row.refId));
  expect(passingWays.length).toBeGreaterThan(0);
  expect(passingWays.filter(row => row.type !== EFnType.Activity).map(row => row.name)).toEqual([]);
});

test('items: one for each that the client knows by number', () => {
  const ids = new Set(ItemRef.map(row => row.refId));
  const known = Object.values(EItemRefId).filter((id): id is EItemRefId => typeof id === 'number');
  expect(known.filter(id => !ids.has(id))).toEqual([]);
});

test('each way to come by something is told in words', () => {
  const ways = ItemRef.flatMap(({ name, obtainId }) =>
    obtainId.split('#').flatMap(way => (way ? [{ name, fnId: Number(way.split('_')[1]) }] : [])),
  );
  const wordless = ways.filter(({ fnId }) => !FnRef.find(({ refId }) => refId === fnId)!.desc);
  expect(wordless.map(({ name, fnId }) => `${name}: ${EFnId[fnId]}`)).toEqual([]);
});

test('a task that names a monster counts each of that name on the islands, whatever its level', () => {
  const { MonsterRef = [], RefreshMonsterRef = [], TaskMainRef = [], TaskMapRef = [] } = allTables();
  const nameOf = (id: number) => MonsterRef.find(({ refId }) => refId === id)!.name;
  const kinds = [...new Set(RefreshMonsterRef.map(({ monsterId }) => monsterId))].filter(
    id => MonsterRef.find(({ refId }) => refId === id)!.type !== EMonsterType.BOSS,
  );
  const missing = [...TaskMainRef, ...TaskMapRef].flatMap(({ name, finishCondition }) => {
    const [type, , ...subjects] = finishCondition.split('_').map(Number);
    if (type !== ConditionType.Beat || !subjects.length) return [];
    return kinds.filter(id => nameOf(id) === nameOf(subjects[0]) && !subjects.includes(id)).map(id => `${name}: ${id}`);
  });
  expect(missing).toEqual([]);
});

test('the story closes no house after the first day: levels come overnight, tasks do not', () => {
  const { NpcRef = [], TaskMainRef = [] } = allTables();
  const firstDay = TaskMainRef.findIndex(({ name }) => name === '孵出第一只宠物');
  const closed = NpcRef.filter(({ type, mainTaskId }) => type === ENpcType.FuncOpen && mainTaskId);
  expect(closed.length).toBeGreaterThan(0);
  const late = closed.filter(npc => TaskMainRef.findIndex(({ refId }) => refId === npc.mainTaskId) > firstDay);
  expect(late.map(({ name }) => name)).toEqual([]);
});

test('nobody on the islands asks for what the client cannot judge', () => {
  const warn = vi.spyOn(SysLog, 'warn').mockReturnValue();
  for (const { finishCondition } of allTables().NpcRef!) getCondIsMeet(finishCondition);
  expect(warn).not.toHaveBeenCalled();
  warn.mockRestore();
});

test('no place in the line-up can be paid before the one that is offered', () => {
  const needs = GeneralFightRef.map(({ need }) => Number(need.split('_')[2] ?? 0));
  expect(needs).toEqual([...needs].sort((one, other) => one - other));
});

test('fights know nothing that no table uses', () => {
  const { SkillEffectRef: effects = [], BuffRef = [] } = allTables();
  const kinds = (keys: object, used: readonly number[]) =>
    Object.keys(keys).filter(kind => !used.includes(Number(kind)));
  const cast = effects.filter(({ trigger }) => !trigger);
  const answers = effects.filter(({ trigger }) => trigger);
  expect({
    active: kinds(
      activeEffects,
      cast.map(({ type }) => type),
    ),
    passive: kinds(
      passiveEffects,
      answers.map(({ type }) => type),
    ),
    finders: kinds(
      finders,
      cast.map(({ findType }) => findType),
    ),
    buffs: kinds(
      buffKinds,
      BuffRef.map(({ effectType }) => effectType),
    ),
    // Nothing tells of these.
    triggers: kinds(
      ESkillTriggerType,
      effects.map(({ trigger }) => trigger),
    ).filter(kind => Number(kind) > 0),
  }).toEqual({ active: [], passive: [], finders: [], buffs: [], triggers: ['2', '3', '4'] });
});

test('the client reads from the files what the sources say', () => {
  resetInstances();
  for (const text of Object.values(packTables()))
    for (const [name, table] of Object.entries(JSON.parse(text))) {
      const rows = unpackTable(table as never[]);
      expect(rows, name).toEqual(allTables()[name as 'ItemRef']);
      RefLoader.it.put({ [name]: rows });
    }
  expect(GlobalRefMgr.it.ref.levelStarDesc).toHaveLength(3);
  expect(GlobalRefMgr.it.getCodeDesc('1001')).toBe('PlayerLogin|玩家登录');
  expect(AssetsRefMgr.it.getItemIcon(EItemRefId.Gold)).toBe('icon/itemMin/gold.png');
  const [hero] = GeneralRefMgr.it.getGeneralRefs();
  expect(GeneralRefMgr.it.getMaxLevel(hero.refId)).toBe(100);
  expect(GeneralRefMgr.it.getGeneralSkillGroupRefs(hero.refId).map(stages => stages.length)).toEqual([3, 3, 3]);
});

test('a slip is told by table, row and column', async () => {
  vi.resetModules(); // these rows are for this test alone
  const [{ table }, { asset, item }, { reward }, { checkTables }] = await Promise.all([
    import('./table'),
    import('./ids'),
    import('./values'),
    import('./checkTables'),
  ]);
  const file = asset('icon/item/lost.png');
  table('AssetsRef', [{ refId: file, group: 0, name: 'lost', type: 1 }]);
  const rows = [
    { refId: item('sword'), icon: file, cost: reward(['sworrd', 1]), name: 'a' },
    { refId: item('shield'), icon: 0, cost: '105*3', name: undefined },
    { refId: item('shield'), icon: 0, cost: '', name: 'c' },
  ];
  table('ItemRef', rows as never[], { filled: ['cost'] });
  expect(checkTables(() => false)).toEqual([
    'ItemRef "shield", name: undefined is neither a number nor a text',
    'ItemRef "shield", refId: this row is there twice',
    'ItemRef "shield", cost: is empty',
    'ItemRef "sword", icon: there is no file icon/item/lost.png',
    'ItemRef "sword", cost: ItemRef has no row "sworrd"',
    'ItemRef "shield", cost: "105*3" is not how goods are written',
  ]);
});
