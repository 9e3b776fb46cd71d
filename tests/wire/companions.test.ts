import '#engine/headless';

import { expect, test } from 'vitest';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { MountProxy } from '#hero/mount/MountProxy';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { RareProxy } from '#hero/rare/RareProxy';
import { RareRefMgr } from '#hero/rare/RareRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { net } from '#protocol';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const [parrot, turtle] = [item('pet/yingwu'), item('mount/daogui')];
const { Rare_Type_Pet: Eggs } = net.CmdRareType;
const { One_Times: One, Ten_Times: Ten } = net.CmdBuyType;

test('what a screen asks for a step is what the back end takes: one less is refused', async () => {
  const { client, game } = await startLocalGame({
    proxies: [ExpireTimerProxy, ItemProxy, GeneralProxy, PetProxy, MountProxy, RareProxy],
    tables: [
      ...(['PetRef', 'PetStageRef', 'PetBookStageRef', 'PetBookGroupRef', 'PetSkillIndexRef'] as const),
      ...(['PetSkillStageRef', 'MountRef', 'MountLevelRef', 'MountStarRef', 'MountSkillRef'] as const),
      ...(['MountStageRef', 'MountStageItemRef', 'MountBookGroupRef', 'ItemRef', 'GeneralRef'] as const),
      ...(['RareConfigRef', 'RareItemGroupRef', 'RareCountRewardRef'] as const),
    ],
  });
  const ask = async (request: Promise<void>) => {
    const outcome = request.then(
      () => true,
      () => false,
    );
    await client.pass(200);
    return outcome;
  };
  const [pets, mounts, rare] = [PetProxy.re, MountProxy.re, RareProxy.re];
  const { it: petRefs } = PetRefMgr;
  const draws = RareRefMgr.it.getConfigRef(Eggs)!;
  expect(await ask(rare.sendRareDigs(One, Eggs))).toBe(true); // the free one of the day
  const raisePet = () => pets.sendPetStageUp(parrot);
  const draw = (times: net.CmdBuyType) => () => rare.sendRareDigs(times, Eggs);
  const steps: [cost: () => string | undefined, request: () => Promise<void>][] = [
    [() => petRefs.getPetStageRef(parrot, 1)?.cost, raisePet],
    ...Array<[() => string | undefined, () => Promise<void>]>(9).fill([
      () => pets.getPetInfoVO().getPetVO(parrot)?.getNextPetStageRef()?.cost,
      raisePet,
    ]),
    [() => petRefs.getPetBookStageRef(1)?.cost, () => pets.sendPetBookStageUp()],
    [() => MountRefMgr.it.getMountRef(turtle)?.cost, () => mounts.sendMountActive(turtle)],
    [() => mounts.getMountVO(turtle)?.getNextLevelRef()?.cost, () => mounts.sendMountLevelUp(turtle)],
    [() => mounts.getMountVO(turtle)?.getNextStarRef()?.cost, () => mounts.sendMountStarUp(turtle)],
    [() => draws.cost, draw(One)],
    [() => draws.tenCost, draw(Ten)],
    [() => draws.itemCost, draw(One)],
    [() => draws.itemTenCost, draw(Ten)],
  ];
  for (const [costOf, request] of steps) {
    const cost = costOf()!;
    const price = ItemFactory.it.key2Item(cost)!;
    const hold = async (count: number) => {
      const held = price.getBagCount();
      if (held > count) game.backend.command('subItem', `1_${price.refId}_${held - count}`);
      if (held < count) game.give(price.refId, count - held);
      await client.pass(200);
    };
    await hold(price.count - 1);
    expect([cost, price.isEnough(), await ask(request())]).toEqual([cost, false, false]);
    await hold(price.count);
    expect([cost, price.isEnough(), await ask(request())]).toEqual([cost, true, true]);
  }
  expect(pets.getPetInfoVO().getPetVO(parrot)?.getNextPetStageRef()).toBeNull();
});
