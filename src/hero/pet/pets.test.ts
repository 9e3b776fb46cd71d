import { beforeEach, expect, test } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import type { ItemRef } from '#frame/tables/ItemRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { resetInstances } from '#mvc/instances';
import { PetProxy } from './PetProxy';
import { PetRefMgr } from './PetRefMgr';
import type { PetRef, PetSkillStageRef } from './petRefs';

const pet = (refId: number, skillRefId: number) => ({ refId, skillRefId, attrs: '1_5' }) as PetRef;
const level = (refId: number, number: number, order: number) =>
  ({ refId, level: number, order }) as Partial<PetSkillStageRef> as PetSkillStageRef;
const stage = (refId: number, order: number, cost: string) => ({ refId, order, cost, attrs: '' });

beforeEach(() => {
  resetInstances();
  for (const type of [ExpireTimerProxy, ItemProxy, PetProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  RefLoader.it.put({
    PetRef: [pet(1, 11), pet(2, 12)],
    PetStageRef: [stage(1, 1, '1_1_1'), stage(1, 2, '1_1_3'), stage(2, 1, '1_2_1')],
    PetSkillIndexRef: [1, 2, 3].map(refId => ({ refId, order: refId, unlockDesc: '' })),
    // The first skill is only learned at stage 2.
    PetSkillStageRef: [level(11, 1, 2), level(11, 2, 5), level(11, 3, 9), level(12, 1, 1), level(12, 2, 4)],
    ItemRef: [1, 2].map(refId => ({ refId }) as ItemRef),
    PetBookStageRef: [],
    PetBookGroupRef: [],
    ...{ RewardGroupRef: [], RewardGroupIconRef: [], ItemCompoundRef: [], ItemRewardRef: [] },
  });
});

const info = () => PetProxy.re.getPetInfoVO();

test.each([
  [1, 0],
  [2, 1],
  [4, 1],
  [5, 2],
  [30, 3],
])('at stage %i the skill has level %i', (reached, expected) => {
  info().setPetVO({ refId: 1, stage: reached });
  expect(info().getPetVO(1)!.getCurSkillLevel(11)).toBe(expected);
  expect(PetRefMgr.it.getPetSkillStageRefss().map(row => row?.level)).toEqual([expected || 1, 1]);
});

test('a pet calls when its next step can be paid exactly, and never at its highest stage', () => {
  const calls = () => PetProxy.re.getAllRed(ItemFactory.it.refId2Item(1));
  const seen = [calls()];
  hold(1, 1);
  seen.push(calls());
  info().setPetVO({ refId: 1, stage: 1 });
  for (const count of [2, 3]) {
    hold(1, count);
    seen.push(calls());
  }
  info().setPetVO({ refId: 1, stage: 2 });
  expect([...seen, calls()]).toEqual([false, true, false, true, false]);
});

test('places are free when the handbook has opened them and no skill stands there', () => {
  const free = () => info().getGoIntoBattleSkillIndex();
  expect(free()).toEqual([]);
  info().setBookStage(2);
  info().setPetSkills([{ index: 1, skillId: 11 }]);
  expect([free(), info().getPetSkillIdVo(11)?.index]).toEqual([[2], 1]);
  info().setPetSkills([]);
  expect(free()).toEqual([1, 2]);
});
