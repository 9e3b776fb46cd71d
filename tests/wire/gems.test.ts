import '#engine/headless';

import { expect, test } from 'vitest';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { bestGems } from '#hero/gem/bestGems';
import { GemProxy } from '#hero/gem/GemProxy';
import { GemRefMgr, typesOf } from '#hero/gem/GemRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const beilu = item('hero/beilu');
const weapon = 1;

async function start() {
  const { client, game } = await startLocalGame({
    proxies: [ExpireTimerProxy, ItemProxy, GeneralProxy, GemProxy],
    tables: ['GemRef', 'GemTypeRef', 'GemSlotRef', 'GemBookStageRef', 'ItemRef', 'GeneralRef'],
  });
  const give = async (goods: Record<string, number>) => {
    const pieces = Object.entries(goods).map(([name, count]) => `1_${item(name)}_${count}`);
    game.backend.command('addItem', pieces.join('#'));
    await client.pass(200);
  };
  const power = () => GeneralProxy.re.getGeneral(beilu)!.getPower();
  const held = (name: string) => ItemProxy.re.getCount(item(name));
  const slots = GemRefMgr.it.getGemSlotRefs(weapon)!;
  const worn = () => slots.map(({ refId }) => GemProxy.re.getAreaGemSlotInfoVO(refId, beilu)?.itemId);
  return { client, game, give, power, held, slots, worn };
}

test('the best gems go into open slots, each once, and come back; better ones are advised by type', async () => {
  const { client, game, give, power, held, slots, worn } = await start();
  await give({ 'gem/attack-1': 1, 'gem/attack-3': 1, 'gem/life-2': 1 });
  const bare = power();
  expect(bestGems(beilu, slots)).toEqual([{ generalId: beilu, slotRefId: 11, itemId: item('gem/attack-3') }]);
  const locked = { generalId: beilu, slotRefId: 12, itemId: item('gem/critical-1') };
  expect(await client.finish(GemProxy.re.sendGemDress([locked]).catch(code => code))).toEqual(expect.any(Number));

  game.backend.command('generalMax');
  await client.pass(200);
  const grown = power();
  // The third slot takes life and attack; the only great one is named for two slots, and one of them gets the next best.
  const wish = bestGems(beilu, slots);
  expect(wish.map(({ slotRefId }) => slotRefId)).toEqual([11, 13]);
  await client.finish(GemProxy.re.sendGemDress(wish));
  expect([worn(), held('gem/attack-3'), grown > bare, power() > grown]).toEqual([
    [item('gem/attack-3'), undefined, item('gem/life-2')],
    0,
    true,
    true,
  ]);

  const set = GemProxy.re.getAreaGemSlotInfoVO(11, beilu)!;
  expect([set.isReplaceRed(), GemProxy.re.isMaxGem(typesOf(set.getSlotRef()), set.getGemRef()!.score)]).toEqual([
    false,
    false,
  ]);
  await give({ 'gem/attack-4': 1 });
  expect(set.isReplaceRed()).toBe(true);

  const filled = slots.flatMap(({ refId }) => GemProxy.re.getAreaGemSlotInfoVO(refId, beilu) ?? []);
  await client.finish(GemProxy.re.sendGemUndress(filled));
  expect([worn(), held('gem/attack-3'), held('gem/life-2'), power()]).toEqual([
    [undefined, undefined, undefined],
    1,
    1,
    grown,
  ]);
});

test('the collection rises for dust and helps every hero; a new line finds all of it again', async () => {
  const { client, give, power, held } = await start();
  const before = power();
  const refused = GemProxy.re.sendGemBookStageUp().catch(code => code);
  expect([await client.finish(refused), GemProxy.re.getBookStage()]).toEqual([expect.any(Number), 0]);
  await give({ 'gem-dust': 3, 'gem/attack-1': 1 });
  await client.finish(GemProxy.re.sendGemBookStageUp());
  await client.finish(GemProxy.re.sendGemDress([{ generalId: beilu, slotRefId: 11, itemId: item('gem/attack-1') }]));
  expect([GemProxy.re.getBookStage(), held('gem-dust') < 3, power() > before]).toEqual([1, true, true]);
  GemProxy.re.clear();
  await client.finish(GemProxy.re.sendGemInfo());
  expect([GemProxy.re.getBookStage(), GemProxy.re.getAreaGemSlotInfoVO(11, beilu)?.itemId]).toEqual([
    1,
    item('gem/attack-1'),
  ]);
});
