import { expect, test } from 'vitest';
import type { PlayerSprite } from '#combat/actor/PlayerSprite';
import { Battlefield } from '#combat/testing';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openViews } from '../testing';
import { HeroHeadAnger } from './HeroHeadAnger';

const skill = (skillId: number, skillAct: number, cd: number) => ({
  ...{ skillId, skillAct, cd, name: '', base: 1, atkDis: 200, castingTime: 0, effect: String(skillId), playId: 0 },
});
const effect = (skillEffectId: number, trigger: number) => ({
  skillEffectId,
  trigger,
  delay: 0,
  condition: '',
  sort: 1,
});

test('two gauges fill for the two skills a hero casts, wherever passive ones stand between them', async () => {
  await openViews();
  const battle = new Battlefield({
    GeneralRef: [{ refId: 7, skill: '1#2#3#4#5#6', collisionSize: '0#0#60#100' }],
    SkillRef: [skill(1, 1, 0), skill(2, 0, 0), skill(3, 2, 1000), skill(4, 0, 0), skill(5, 3, 4000), skill(6, 0, 0)],
    SkillEffectRef: [1, 2, 3, 4, 5, 6].map(id => effect(id, id % 2 ? 0 : 3)),
  } as never);
  const hero = battle.hero(7, { hp: 100 });
  const now = TimeUtil.serverTime;
  for (const each of hero.skillComponent.all) each.startCd(now);
  const head = new HeroHeadAnger();
  head.dataSource = hero as PlayerSprite;
  const { prgAnger1, prgAnger2 } = head.uiPrg;
  head.updateHero(now + 500);
  expect([prgAnger1.value, prgAnger2.value]).toEqual([0.5, 0.125]);
  head.updateHero(now + 3000);
  expect([prgAnger1.value, prgAnger2.value]).toEqual([1, 0.75]);
});
