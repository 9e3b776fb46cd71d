import '#engine/headless';

import { expect, test } from 'vitest';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { item, skill } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const [parrot, snacks] = [item('pet/yingwu'), item('pet-feed')];

async function begin() {
  const { client, game } = await startLocalGame({
    proxies: [ExpireTimerProxy, ItemProxy, GeneralProxy, PetProxy],
    tables: [
      ...(['PetRef', 'PetStageRef', 'PetBookStageRef', 'PetBookGroupRef', 'PetSkillIndexRef'] as const),
      ...(['PetSkillStageRef', 'ItemRef', 'GeneralRef'] as const),
    ],
  });
  const pets = PetProxy.re;
  return {
    pets,
    info: pets.getPetInfoVO(),
    /** What a request comes to. */
    async ask(request: Promise<void>) {
      const outcome = request.then(
        () => 'done',
        () => 'refused',
      );
      await client.pass(200);
      return outcome;
    },
    async hold(refId: number, count: number) {
      game.give(refId, count);
      await client.pass(200);
    },
    hero: () => GeneralProxy.re.getGenerals(true)[0],
    held: (refId: number) => ItemProxy.re.getCount(refId),
  };
}

test('a pet is woken and raised for what its stages cost, and the crew is stronger each time', async () => {
  const { pets, info, ask, hold, hero, held } = await begin();
  expect(await ask(pets.sendPetStageUp(parrot))).toBe('refused');
  expect(await ask(pets.sendPetSetAppear(parrot))).toBe('refused');
  await hold(parrot, 2);
  const power = [hero().getPower()];
  for (const stage of [1, 2]) {
    expect([await ask(pets.sendPetStageUp(parrot)), info.getPetVO(parrot)?.stage]).toEqual(['done', stage]);
    power.push(hero().getPower());
  }
  expect(power).toEqual([...new Set(power)].sort((one, other) => one - other));
  expect([held(parrot), await ask(pets.sendPetStageUp(parrot)), info.getPetVO(parrot)?.stage]).toEqual([
    ...[0, 'refused', 2],
  ]);
  expect([await ask(pets.sendPetSetAppear(parrot)), info.getAppearId()]).toEqual(['done', parrot]);
});

test('the handbook opens a place; the skill in it is known to every hero until it is taken out', async () => {
  const { pets, info, ask, hold, hero } = await begin();
  const skillId = skill('pet/yingwu');
  await hold(parrot, 10);
  await hold(snacks, 100);
  await ask(pets.sendPetStageUp(parrot));
  expect(await ask(pets.sendPetSkillUp(1, skillId))).toBe('refused'); // the place is still closed
  for (let stage = 0; stage < PetRefMgr.it.getPetSkillIndexRef(1)!.order; stage++) await ask(pets.sendPetBookStageUp());
  expect([info.getGoIntoBattleSkillIndex(), pets.getPetSkillNumRed()]).toEqual([[1], 1]);
  expect(await ask(pets.sendPetSkillUp(1, skill('pet/mao')))).toBe('refused'); // nobody has that cat
  expect(await ask(pets.sendPetSkillUp(1, skillId))).toBe('done');
  expect(info.getGoIntoBattleSkillIndex()).toEqual([]);
  expect(hero().getSkillIds()).toContain(skillId);
  for (let stage = 1; stage < 4; stage++) await ask(pets.sendPetStageUp(parrot));
  expect(hero().getSkillIds().slice(-1)).toEqual([skill('pet/yingwu/2')]); // the pet has learned more
  await ask(pets.sendPetSkillDown(1));
  expect(hero().getSkillIds()).not.toContain(skill('pet/yingwu/2'));
});

test('a group of the handbook is complete with pets that are registered, which stay in the bag', async () => {
  const { pets, info, ask, hold, hero, held } = await begin();
  const [{ petRefIds }] = PetRefMgr.it.getPetBookGroupRefs();
  const [first, second] = petRefIds.split('#').map(Number);
  expect(await ask(pets.sendPetBookGroupActive(first))).toBe('refused');
  await hold(first, 1);
  await hold(second, 1);
  await ask(pets.sendPetStageUp(first));
  const alone = hero().getPower();
  expect([await ask(pets.sendPetBookGroupActive(second)), held(second)]).toEqual(['done', 1]);
  expect(hero().getPower()).toBeGreaterThan(alone);
  expect(await ask(pets.sendPetBookGroupActive(second))).toBe('refused');
  expect([info.getPetVO(second), info.isInBook(second)]).toEqual([null, true]);
});
