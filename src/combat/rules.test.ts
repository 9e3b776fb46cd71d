import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { random, randomInt, seedRandom } from '#engine/random';
import { pass } from '#engine/testing';
import { EAttrType } from '#frame/enums/EAttrType';
import { CellPixel } from '#frame/settings/ClientConst';
import { installFeatures } from '#frame/start/registry';
import { TimeUtil } from '#frame/util/TimeUtil';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import { ActorManager } from './ActorManager';
import type { Sprite } from './actor/Sprite';
import { BehaviorMgr } from './ai/BehaviorMgr';
import { ParamLockCamp } from './ai/params';
import { displays } from './displays';
import { EActorState, EAtkType, EBuffType, EFindType, EInsType, ESkillEffectType, ESkillTriggerType } from './enums';
import type { Judged } from './FightRules';
import { LayoutMgr } from './layout/LayoutMgr';
import { calcDamage, type Forced } from './rules/damage';
import { calcDistance } from './rules/geometry';
import { canAtk, isServerDamage } from './rules/opponents';
import { findRectangleTargets, findSectorTargets, getNearestTargetByPriority } from './rules/targets';
import { ConditionMgr } from './skill/ConditionMgr';
import { Skill } from './skill/Skill';
import { SkillRefMgr } from './skill/SkillRefMgr';
import type { BuffRef, SkillEffectRef, SkillRef, TrajectoryRef } from './skill/skillRefs';
import { Battlefield, middle } from './testing';

const { Type_Atk, Type_AddBuff, Type_RecHp, Type_Traj, Type_DmgModify, Type_AOE } = ESkillEffectType;
const { OnHit, BeHit, OnCalc, OnCure } = ESkillTriggerType;

let nextId = 0;
const effects: SkillEffectRef[] = [];
/** A skill of these effects; its number. */
function skillOf(...rows: Partial<SkillEffectRef>[]): number {
  const skillId = ++nextId;
  const own = rows.map((row, index) => ({
    ...{ type: Type_Atk, param: '10000', findType: EFindType.Nearest, findParam: '', trigger: 0, probability: 10_000 },
    ...{ delay: 0, playNow: 0, warning: 0, playId: 0, shock: 0, atkType: 0, condition: '', innerCdt: '' },
    ...{ skillEffectId: skillId * 10 + index, sort: index + 1 },
    ...row,
  }));
  effects.push(...own);
  skills.push({
    ...{ skillId, name: `skill${skillId}`, desc: '', base: 1, atkDis: 200, icon: 0, cd: 1000, castingTime: 300 },
    ...{ effect: own.map(each => each.skillEffectId).join('#'), skillAct: 1, actType: 1, playId: 0, skillSound: '' },
  });
  return skillId;
}
const skills: SkillRef[] = [];

const buffOf = (buffId: number, row: Partial<BuffRef>): BuffRef => ({
  ...{ buffId, overlay: 1, group: 0, tier: 1, class: 0, effectType: EBuffType.Attr, effect: '1#0#10', interval: 0 },
  ...{ time: 5000, beneficial: 1, state: 0, stateEffect: 0, place: 2, wh: '' },
  ...row,
});
const buffs = {
  rage: buffOf(1, { overlay: 3, tier: 3 }),
  poison: buffOf(2, { effectType: EBuffType.Dot, effect: '7#10000', interval: 500, time: 2000 }),
  iceShield: buffOf(3, { effectType: EBuffType.Shield, effect: '0#50', state: 2 }),
  calm: buffOf(4, { overlay: 2, group: 9 }),
  fury: buffOf(5, { overlay: 2, group: 9, effect: '1#0#70' }),
};

const blow = skillOf({});
const slow = skillOf({}, { delay: 600 });
const thorns = skillOf({ trigger: BeHit });
const feud = Array.from({ length: 4 }, () => skillOf({ trigger: OnHit }, { trigger: BeHit }));
const revenge = skillOf({ trigger: OnHit }, { trigger: BeHit });
const soft = skillOf({ type: Type_DmgModify, param: '5000', trigger: OnCalc });
const prayer = skillOf({ type: Type_RecHp, param: '1000#0', trigger: OnCure });
const curse = skillOf({ type: Type_AddBuff, param: '2' });
const shot = skillOf({ type: Type_Traj, param: '1#0' });
const broken = skillOf({ type: Type_AddBuff, param: '99' }, {});
const quake = skillOf({
  type: Type_AOE,
  param: '100#10000',
  findType: EFindType.Circle,
  findParam: '100#1',
  delay: 800,
  playNow: 800,
  warning: 1,
});

const arrow: Partial<TrajectoryRef> = {
  ...{ refId: 1, type: 1, speed: 10, atkDis: 20, birthTime: 0, aliveTime: 2000, atkType: 0, attackRate: 10_000 },
  ...{ attackSpeed: 1000, attackCount: 2, attachBuff: 0, hitEffects: 0, collisionSize: '-5#-5#10#10', initSkill: '' },
};

const crab = {
  refId: 5,
  type: 0,
  collisionSize: '-40#-90#80#90',
  attrs: '1_100#2_1000#38_200',
  rebirth: 15,
  skill: '',
};
const hero = { refId: 7, collisionSize: '-45#-180#90#180', speed: 270, rebirth: 15, skill: '' };
const sight = { atkDis: 400, pursue: 600, atkSpeed: 1000, keepDis: 30, walkDis: 0, escapeDis: 0, escapeHpRate: 0 };
const branches = [
  { refId: 'hunt', nodeType: 3, treeId: 'hunter', children: 'CanAct#Find#fight' },
  { refId: 'fight', nodeType: 1, treeId: 'common', children: 'chase#strike' },
  { refId: 'chase', nodeType: 3, treeId: 'common', children: 'Choose#CanMove#Needed#Move' },
  { refId: 'strike', nodeType: 3, treeId: 'common', children: 'CanAtk#Attack' },
];
const tables = {
  MonsterRef: [{ ...crab, ...sight, bhvId: 'hunter' }],
  GeneralRef: [7, 8].map(refId => ({ ...hero, ...sight, refId })),
  GlobalRef: [{ dmgCalcConfig: '1#1#1000#2#25#0.5#1.5#1.5' }],
  SceneLootRef: [{ refId: 9, type: 1, count: 99, intervalTime: 30 }],
  ...{ SkillRef: skills, SkillEffectRef: effects, TrajectoryRef: [arrow], BuffRef: Object.values(buffs) },
  ...{ SkillEffectPlayRef: [], SkillEntryRef: [], SkillEntryGroupRef: [], SpineStyleRef: [] },
  BehaviorTreeRef: ['hunter', 'bhv_player'].map(refId => ({ refId, root: 'hunt', behavior: refId })),
  BehaviorRef: branches,
  BhvConditionRef: [
    { refId: 'CanAct', conditionType: 8, data: '' },
    { refId: 'CanMove', conditionType: 9, data: '' },
    { refId: 'Needed', conditionType: 7, data: '' },
    { refId: 'CanAtk', conditionType: 12, data: '' },
  ],
  BhvActionRef: [
    { refId: 'Find', actionType: 2, data: '' },
    { refId: 'Choose', actionType: 9, data: '' },
    { refId: 'Move', actionType: 5, data: '' },
    { refId: 'Attack', actionType: 1, data: '' },
  ],
};

let battle: Battlefield;
const start = (wallAt?: (column: number, row: number) => boolean) => (battle = new Battlefield(tables, wallAt));
/** Every draw is 0.5: luck is exactly 1. */
const evenLuck = () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  seedRandom();
};
const pair = (mine: object = {}, x = 60) => {
  const fighter = battle.hero(7, { attack: 100, hp: 1000, ...mine });
  return [fighter, battle.monster(5, middle + x)] as const;
};
const hp = (sprite: Sprite) => sprite.hpInfo!.getHp();
const learn = (sprite: Sprite, ...ids: number[]) => sprite.initSkill(ids);
const castOf = (sprite: Sprite, id: number) => sprite.skillComponent.getSkill(id)!;
const now = () => TimeUtil.serverTime;

beforeEach(() => {
  start();
  evenLuck();
});

// ---- a blow

test.each<[string, object, string, Forced | undefined, number]>([
  ['as strong as he is', {}, '', undefined, 100],
  ['a sure critical one half as much again', {}, '', { crit: true }, 150],
  ['what he is better at counts twice', { hit: 30 }, '6_10', undefined, 120],
  ['a block takes a third', {}, '15_6000', undefined, 66.6667],
  ['resistance takes it off', {}, '19_30', undefined, 70],
  ['more resistance than strength heals nobody', {}, '19_500', undefined, 0],
  ['who can dodge anything is missed', {}, '6_900', undefined, 0],
  ['but not by a sure hit, and nobody gains by it', {}, '6_2000', { hit: true }, 0],
  ['without strength there is no blow', { attack: 0, crit: 50 }, '', undefined, 0],
])('damage: %s', (_, mine, his, forced, damage) => {
  const [fighter, foe] = pair(mine);
  for (const each of his.split('#').filter(Boolean))
    foe.attrs.set(Number(each.split('_')[0]), Number(each.split('_')[1]));
  const result = calcDamage(fighter, foe, 1, EAtkType.fire, 0, 0, forced);
  expect(result.damage).toBeCloseTo(damage, 3);
});

test('who has no life in his attributes is hit all the same', () => {
  const [fighter, foe] = pair();
  foe.attrs.clear();
  foe.attrs.set(EAttrType.dodge, 50);
  expect(calcDamage(fighter, foe, 1, 0, 0, 0).damage).toBe(100);
});

test('who is killed is still himself while the blow runs its course, and gone afterwards', async () => {
  const [fighter, foe] = pair({ attack: 5000 });
  battle.scene.context.canTimeRebirth = false;
  foe.context!.canTimeRebirth = false;
  const id = foe.getID();
  fighter.attack(foe, 1, 0, 0, 0);
  expect([ActorManager.it.get(id), foe.isDead(), battle.monster(5) === foe]).toEqual([foe, true, false]);
  await pass();
  expect(ActorManager.it.get(id)).toBeNull();
});

test('passive skills answer blows and change them, and answers end some day', () => {
  const [fighter, foe] = pair();
  learn(foe, thorns);
  fighter.attack(foe, 1, 0, 0, 0);
  expect([hp(fighter), hp(foe)]).toEqual([900, 900]);
  learn(fighter, soft);
  fighter.attack(foe, 1, 0, 0, 0);
  expect(hp(foe)).toBe(850);
  for (const sprite of [fighter, foe]) learn(sprite, revenge, prayer);
  fighter.attack(foe, 1, 0, 0, 0); // they would go on for ever
  expect(hp(foe)).toBeLessThan(850);
});

test('where each answer calls several others, one blow still ends within its frame', () => {
  const blows = vi.spyOn(displays, 'blow');
  const [fighter, foe] = pair({ hp: 1e9 });
  foe.initHp(1e9, 1e9);
  for (const sprite of [fighter, foe]) learn(sprite, ...feud);
  fighter.attack(foe, 1, 0, 0, 0);
  expect(blows.mock.calls.length).toBeGreaterThan(50);
  expect(blows.mock.calls.length).toBeLessThan(1100); // 256 answers of four skills each
});

test('monsters at one place step aside, though they reach their target from there', async () => {
  const fighter = battle.hero(7, { hp: 1e9 });
  fighter.spriteAiComponent.behaviorTree = null;
  const [one, other] = [60, 62].map(x => battle.monster(5, middle + x));
  for (const each of [one, other]) learn(each, blow);
  battle.begin();
  await pass(5000);
  expect(hp(fighter)).toBeLessThan(1e9);
  expect(calcDistance(one, other)).toBeGreaterThanOrEqual(CellPixel);
});

test('whoever steps aside arrives there, though each step shows him another free place', async () => {
  const fighter = battle.hero(7, { hp: 1e9 });
  const at = (angle: number, radius: number) =>
    battle.monster(5, middle + radius * Math.cos(angle), middle + radius * Math.sin(angle));
  const [light, heavy, beside] = [at(0, 100), at(0, 100), at(Math.PI / 3 + 0.17, 200)];
  for (const each of [fighter, heavy, beside]) each.spriteAiComponent.behaviorTree = null;
  learn(light, blow);
  battle.begin();
  await pass(3000);
  expect(light.context!.lastAttackTime).toBeGreaterThan(0);
});

test('in a crowd around a hero also those of the second row strike him', async () => {
  const fighter = battle.hero(7, { hp: 1e9 });
  fighter.spriteAiComponent.behaviorTree = null;
  const crowd = Array.from({ length: 16 }, (_, index) =>
    battle.monster(5, middle + 250 * Math.cos(index), middle + 250 * Math.sin(index)),
  );
  for (const each of crowd) learn(each, blow);
  battle.begin();
  await pass(10_000);
  const idle = crowd.filter(({ context }) => now() - context!.lastAttackTime > 4000);
  expect(idle.map(each => Math.round(calcDistance(each, fighter)))).toEqual([]);
});

test('a cast goes on after a failure, and later effects come at their time', async () => {
  const [fighter, foe] = pair();
  battle.begin();
  learn(fighter, slow, broken);
  fighter.spriteAiComponent.behaviorTree = null;
  foe.spriteAiComponent.behaviorTree = null;
  fighter.spriteAiComponent.target = foe;
  castOf(fighter, broken).invoke(fighter, now());
  expect(hp(foe)).toBe(900);
  castOf(fighter, slow).invoke(fighter, now());
  await pass(500);
  expect(hp(foe)).toBe(800);
  await pass(200);
  expect(hp(foe)).toBe(700);
  await pass(1000);
  expect(hp(foe)).toBe(700);
});

test('what was marked on the ground strikes there, whoever stands there by then', () => {
  const [fighter, foe] = pair();
  const warned = vi.spyOn(displays, 'warn');
  learn(fighter, quake);
  fighter.spriteAiComponent.target = foe;
  for (let layer = 0; layer < 4; layer++) battle.scene.resetMapPartition();
  const cast = castOf(fighter, quake);
  cast.invoke(fighter, now());
  expect(warned.mock.calls[0]).toEqual([{ shape: 'circle', x: middle + 60, y: middle, radius: 100 }, 800]);
  const late = battle.monster(5, middle + 100);
  for (let layer = 0; layer < 4; layer++) battle.scene.resetMapPartition();
  foe.setPos(middle + 500, middle);
  cast.tick(fighter, now() + 800);
  expect([hp(foe), hp(late)]).toEqual([1000, 900]);
  warned.mockRestore();
});

test('a skill pauses for as long as its last effect takes, and is ready when it is told so', () => {
  const skill = new Skill({ ...SkillRefMgr.it.getSkillRef(slow)!, cd: 100 });
  expect([skill.getCdTime(), skill.inCdTime()]).toEqual([600, false]);
  skill.startCd(now());
  expect([skill.inCdTime(), skill.inCdTime(now() + 600)]).toEqual([true, false]);
  expect([skill.cdTimeRate(now() + 300), skill.cdTimeRate(now() + 900)]).toEqual([0.5, 1.5]);
  skill.startCd(0);
  expect(skill.inCdTime()).toBe(false);
  expect(new Skill({ ...SkillRefMgr.it.getSkillRef(blow)!, cd: 0 }).cdTimeRate(now())).toBe(Infinity);
});

// ---- conditions

test.each<[string, boolean]>([
  ['', true],
  ['5_3000', true], // 300 of 1000
  ['5_2999', false],
  ['8_3000#5_3000', true],
  ['4_1', true],
  ['14_1', false],
  ['6_1', false], // nobody knows this one
  ['5_3000_7', true],
  ['5_x', false],
])('conditions: "%s"', (text, holds) => {
  const [fighter] = pair();
  fighter.hpInfo!.setHp(300);
  learn(fighter, blow);
  const data = [fighter, blow, 0] as const;
  const skill = castOf(fighter, blow);
  expect(ConditionMgr.checkConditon(ConditionMgr.parserConditions(text), skill, fighter, fighter, data)).toBe(holds);
});

// ---- buffs

test('buffs add up in layers, or take the place of the same or their like', () => {
  const [fighter] = pair();
  const attack = () => fighter.getAttrs(EAttrType.attack);
  const add = (ref: BuffRef) => fighter.addBuff(ref, fighter, fighter, 0, 0, now());
  for (let time = 0; time < 4; time++) add(buffs.rage);
  expect(attack()).toBe(130);
  add(buffs.calm);
  add(buffs.fury);
  expect([attack(), fighter.buffComponent.getSameBuff(4)]).toEqual([200, null]);
  fighter.buffComponent.tick(now() + 5000);
  expect(attack()).toBe(100);
});

test('a buff that is withstood leaves nothing behind', () => {
  const [fighter, foe] = pair();
  foe.addTimeState(EActorState.AntFrozen, now(), -1);
  foe.addBuff(buffs.iceShield, fighter, foe, 0, 0, now());
  expect([foe.hpInfo!.getShieldHp(), foe.buffComponent.getSameBuff(3)]).toEqual([0, null]);
});

test('a buff may kill its bearer, and does no more harm when its giver is gone', async () => {
  const [fighter, foe] = pair({ attack: 400 });
  battle.begin();
  for (const sprite of [fighter, foe]) sprite.spriteAiComponent.behaviorTree = null;
  fighter.spriteAiComponent.target = foe;
  learn(fighter, curse);
  castOf(fighter, curse).invoke(fighter, now());
  await pass(600);
  expect(hp(foe)).toBe(600);
  foe.addBuff(buffs.rage, fighter, foe, 0, 0, now());
  await pass(1100);
  expect([foe.isDead(), [...foe.buffComponent.all]]).toEqual([true, []]);
  const other = battle.monster(5);
  other.addBuff(buffs.poison, fighter, other, 0, 0, now());
  ActorManager.it.recycleById(fighter.getID());
  other.buffComponent.tick(now() + 600);
  expect(hp(other)).toBe(1000);
});

// ---- areas

test('a sector to the left has two halves; a strip reaches only ahead', () => {
  const [fighter] = pair({}, 900);
  const at = (x: number, y: number) => battle.monster(5, middle + x, middle + y);
  const foes = [at(-100, -20), at(-100, 20), at(-100, 150), at(100, 0)];
  for (let layer = 0; layer < 4; layer++) battle.scene.resetMapPartition();
  const left = { x: middle - 50, y: middle };
  expect(findSectorTargets(fighter, fighter.pos, left, 300, 1)).toEqual(foes.slice(0, 2));
  expect(findRectangleTargets(fighter, fighter.pos, left, 300, 30)).toEqual(foes.slice(0, 2));
});

test('who may fight whom', () => {
  const [fighter, foe] = pair();
  const friend = battle.hero(7, { hp: 10 }, middle, middle, 99);
  const all = () => [canAtk(fighter, foe), canAtk(foe, fighter), canAtk(fighter, friend), canAtk(foe, foe)];
  expect(all()).toEqual([true, true, false, false]);
  battle.scene.ref.strategy = 1;
  expect(all()).toEqual([true, true, true, false]);
  fighter.inSafeArea = true;
  expect(all()).toEqual([false, false, false, false]);
});

// ---- what flies

test('an arrow hits as many as it may, each once, and goes with its archer', async () => {
  const [archer, foe] = pair({}, 100);
  const [second, third] = [battle.monster(5, middle + 200), battle.monster(5, middle + 300)];
  battle.begin();
  for (const sprite of [archer, foe, second, third]) sprite.spriteAiComponent.behaviorTree = null;
  archer.spriteAiComponent.target = foe;
  learn(archer, shot);
  const { trajectorys } = battle.scene;
  castOf(archer, shot).invoke(archer, now());
  expect(trajectorys.size).toBe(1);
  await pass(1000);
  expect([hp(foe), hp(second), hp(third), trajectorys.size]).toEqual([900, 900, 1000, 0]);
  castOf(archer, shot).invoke(archer, now());
  archer.subHp(5000, false, null);
  await pass(100);
  expect(trajectorys.size).toBe(0);
});

// ---- by themselves

test('he goes up to the nearest one whom he can reach, and strikes until it is dead', async () => {
  start(column => column === 34); // a wall across the whole field
  evenLuck();
  const near = battle.monster(5, middle + 120);
  const far = battle.monster(5, middle - 300);
  const fighter = battle.hero(7, { attack: 300, hp: 9000 });
  for (const sprite of [near, far]) sprite.spriteAiComponent.behaviorTree = null;
  learn(fighter, blow);
  battle.begin();
  expect(getNearestTargetByPriority(fighter)).toBe(far);
  await pass(6000);
  expect([hp(near), far.isDead()]).toEqual([1000, true]);
});

test('who sees nobody to fight gathers, whomever his mates fight, and nobody follows too far', async () => {
  const foe = battle.monster(5, middle + 380);
  foe.spriteAiComponent.behaviorTree = null;
  const first = battle.hero(7, { attack: 1, hp: 9000 });
  const last = battle.hero(8, { attack: 1, hp: 9000 }, middle - 150);
  const tree = battle.find(9, middle - 300);
  for (const each of [first, last]) learn(each, blow);
  battle.begin();
  await pass(6000);
  expect([first, last].map(({ context }) => !!context!.lastAttackTime)).toEqual([true, false]);
  expect(last.spriteAiComponent.target).toBe(tree);
  foe.setPos(middle + 700, middle);
  await pass(1000);
  expect(first.spriteAiComponent.target).not.toBe(foe);
});

test('nobody stands idle beside his mates’ fight because his place in the crew is far from it', async () => {
  const foe = battle.monster(5, middle + 300);
  foe.spriteAiComponent.behaviorTree = null;
  const crew = [battle.hero(7, { attack: 1, hp: 9000 }), battle.hero(8, { attack: 1, hp: 9000 }, middle - 150)];
  for (const each of crew) learn(each, blow);
  battle.begin();
  await pass(6000);
  expect(crew.map(({ context }) => !!context!.lastAttackTime)).toEqual([true, true]);
});

test('nor because a rock stands between', async () => {
  start((column, row) => column === 36 && Math.abs(row - 32) < 14);
  const foe = battle.monster(5, middle + 220);
  foe.spriteAiComponent.behaviorTree = null;
  const crew = [battle.hero(7, { attack: 1, hp: 9000 }, middle + 180), battle.hero(8, { attack: 1, hp: 9000 })];
  for (const each of crew) learn(each, blow);
  battle.begin();
  await pass(9000);
  expect(crew.map(({ context }) => !!context!.lastAttackTime)).toEqual([true, true]);
});

test('whoever has no way to his mates’ fight looks for one now and then, and not all the time', async () => {
  start(column => column === 38); // a wall across the whole field
  const foe = battle.monster(5, middle + 300);
  foe.spriteAiComponent.behaviorTree = null;
  const archer = battle.hero(7, { attack: 1, hp: 9000 }, middle + 240);
  const fighter = battle.hero(8, { attack: 1, hp: 9000 });
  archer.spriteAiComponent.behaviorTree = null;
  archer.spriteAiComponent.target = foe;
  learn(fighter, blow);
  battle.begin();
  const search = vi.spyOn(MapFacade.it, 'findPathPos');
  await pass(10_000);
  expect(search.mock.calls.length).toBeLessThan(8);
});

test('who is hit hits back, also if he has not seen who it was', async () => {
  const foe = battle.monster(5, middle + 150);
  const fighter = battle.hero(7, { attack: 1, hp: 9000 });
  foe.spriteAiComponent.behaviorTree = null;
  learn(fighter, blow);
  battle.scene.startFrameUpdate();
  vi.spyOn(fighter.sceneAoiComponent.monsters, 'values', 'get').mockReturnValue([]);
  clock.loop(50, battle.scene, battle.scene.tick);
  await pass(1500);
  expect(fighter.context!.lastAttackTime).toBe(0);
  fighter.subHp(1, false, foe);
  await pass(500);
  expect(fighter.context!.lastAttackTime).toBeGreaterThan(0);
});

test.each([
  ['alone', 0, 700],
  ['with whoever is near', 300, 700],
  ['an archer too', 0, 790],
])(
  'who stands at the edge of the crew answers a foe who strikes him from beyond its range, %s',
  async (_, place, far) => {
    const foe = battle.monster(5, middle + far);
    foe.speed = 0;
    const [fighter, mate] = [
      [7, 510],
      [8, place],
    ].map(([id, x]) => {
      const hero = battle.hero(id, { attack: 1, hp: 90_000 }, middle + x);
      LayoutMgr.it.getLayoutVO(hero).setXy(x, 0);
      return hero;
    });
    for (const each of [foe, fighter, mate]) learn(each, blow);
    battle.begin();
    await pass(5000);
    expect([foe, fighter, mate].map(({ context }) => !!context!.lastAttackTime)).toEqual([true, true, place > 0]);
  },
);

test('whoever sets out arrives, also from the edge of a wall', () => {
  const anywhere = () => [randomInt(300, 1700) + random(), randomInt(300, 1700) + random()] as const;
  const placeFor = (isFit: (x: number, y: number) => boolean) => {
    for (;;) {
      const [x, y] = anywhere();
      if (isFit(x, y)) return { x, y };
    }
  };
  const isFree = (x: number, y: number) => MapGroupData.it.isMovableXy(x, y, false);
  const isEdge = (x: number, y: number) => MapGroupData.it.isMovableXy(x, y) && !isFree(x, y);
  const stuck: string[] = [];
  for (const seed of [28, 39, 43]) {
    seedRandom(seed);
    const rocks = new Set(Array.from({ length: 350 }, () => `${randomInt(0, 63)} ${randomInt(0, 63)}`));
    start((column, row) => rocks.has(`${column} ${row}`));
    seedRandom(77 * seed);
    const { spriteAiComponent, spritePathComponent: way } = battle.hero(7, { hp: 1 });
    spriteAiComponent.behaviorTree = null;
    battle.begin();
    for (let walk = 0; walk < 100; walk++) {
      const from = placeFor(walk % 2 ? isEdge : isFree);
      way.jumpTo(from.x, from.y);
      way.findPathMoveTo(placeFor(isFree));
      for (let tick = 0; tick < 300 && way.isRunning; tick++) clock.step(50);
      if (way.isRunning) stuck.push(`seed ${seed}, walk ${walk}: ${from.x} ${from.y}`);
    }
  }
  expect(stuck).toEqual([]);
});

test('frozen figures stand, and strike nobody', async () => {
  const [fighter, foe] = pair({}, 300);
  learn(foe, blow);
  battle.begin();
  await pass(500);
  expect(foe.x).toBeLessThan(middle + 300);
  foe.addTimeState(EActorState.Frozen, now(), -1);
  const before = [foe.x, hp(fighter)];
  await pass(2000);
  expect([foe.x, hp(fighter)]).toEqual(before);
});

test('while a camp is locked only that one is fought', () => {
  const [fighter, foe] = pair();
  battle.scene.ref.strategy = 1;
  const rival = battle.hero(7, { hp: 1000 }, middle + 200, middle, 99);
  for (let layer = 0; layer < 4; layer++) battle.scene.resetMapPartition();
  const { spriteAiComponent: ai } = fighter;
  learn(fighter, blow);
  ai.target = foe;
  ai.addInputParam(new ParamLockCamp(99));
  ai.tick(now());
  expect(ai.target).toBe(rival);
});

test('whom the player has chosen is not forgotten over a fight that a mate still has', () => {
  const [fighter, foe] = pair();
  const mate = battle.hero(8, { hp: 1000 });
  battle.hero(7, { hp: 1000 }, middle + 700, middle, 99); // too far to be seen
  for (const each of [fighter, mate]) {
    learn(each, blow);
    each.spriteAiComponent.target = foe;
    each.spriteAiComponent.addInputParam(new ParamLockCamp(99));
  }
  fighter.spriteAiComponent.tick(now());
  expect(fighter.spriteAiComponent.target).toBeNull();
});

test('a tree without a root, or with leaves that nobody knows, does no harm', () => {
  expect(BehaviorMgr.createBehaviorTree({ refId: 'x', root: 'nowhere', behavior: '' })).toBeNull();
  expect(BehaviorMgr.createCondition({ refId: 'x', conditionType: 15, data: '' })).toBeNull();
});

test.each<[Judged, string[]]>([
  ['none', []],
  ['heroes', ['own on monster', 'own on other', 'other on monster', 'other on own']],
  ['crew', ['own on monster', 'own on other']],
  [
    'camps',
    ['own on monster', 'own on other', 'other on monster', 'other on own', 'monster on own', 'monster on other'],
  ],
])('hits that are reported where the server judges: %s', (judged, reported) => {
  installFeatures([{ fights: { [EInsType.Test]: { judged } } }]);
  const own = battle.hero(7, { hp: 100 });
  const other = battle.hero(7, { hp: 100 }, middle, middle, 99);
  const monster = battle.monster(5);
  battle.scene.context.insType = EInsType.Test;
  const sides = { own, other, monster };
  const hits = Object.entries(sides).flatMap(([who, one]) =>
    Object.entries(sides).flatMap(([whom, target]) =>
      one !== target && isServerDamage(one, target) ? `${who} on ${whom}` : [],
    ),
  );
  expect(hits.sort()).toEqual(reported.sort());
  expect([own, other].map(hero => hero.isApplyDamage())).toEqual([true, judged !== 'crew']);
});

test('whom twenty crews fight turns to ours every other while, and harms nobody else here', () => {
  installFeatures([{ fights: { [EInsType.Test]: { judged: 'crew', isCrowded: true } } }]);
  battle.scene.context.insType = EInsType.Test;
  const boss = battle.monster(5);
  const other = battle.hero(7, { hp: 100 }, middle + 40, middle, 99);
  const own = battle.hero(7, { hp: 100 }, middle + 90);
  battle.begin();
  const time = vi.spyOn(TimeUtil, 'serverTime', 'get');
  const chosen = [0, 12_000].map(later => {
    time.mockReturnValue(later);
    return getNearestTargetByPriority(boss);
  });
  time.mockRestore();
  expect(chosen).toEqual([own, other]);
  for (const hero of [own, other]) hero.subHp(30, false, boss);
  expect([hp(own), hp(other)]).toEqual([70, 100]);
});

test('whoever lies where it is does not look back and forth between those it reaches and ours, who keep away', async () => {
  installFeatures([{ fights: { [EInsType.Test]: { judged: 'crew', isCrowded: true } } }]);
  battle.scene.context.insType = EInsType.Test;
  const boss = battle.monster(5, middle + 350);
  boss.speed = 0;
  learn(boss, blow);
  const crews = [battle.hero(7, { hp: 1e9 }, middle + 450, middle, 99), battle.hero(7, { hp: 1e9 })];
  for (const each of crews) each.spriteAiComponent.behaviorTree = null;
  battle.begin();
  const aims: (Sprite | null)[] = [];
  for (let look = 0; look < 120; look++) {
    await pass(200);
    aims.push(boss.spriteAiComponent.target);
  }
  expect(aims.filter((aim, index) => index && aim !== aims[index - 1]).length).toBeLessThan(3);
});

test('whoever stays where the server has led him strikes who stands before him, not who keeps away', async () => {
  const other = battle.hero(7, { attack: 100, hp: 1000 }, middle, middle, 99);
  learn(other, blow);
  const [away, near] = [350, -60].map(x => battle.monster(5, middle + x));
  for (const foe of [away, near]) foe.spriteAiComponent.behaviorTree = null;
  battle.begin();
  other.spriteAiComponent.target = away;
  await pass(2500);
  expect([hp(away), hp(near) < 1000, other.x]).toEqual([1000, true, middle]);
});
