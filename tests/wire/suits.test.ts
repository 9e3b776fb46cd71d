import '#engine/headless';

import { expect, test } from 'vitest';
import { EAttrType } from '#frame/enums/EAttrType';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { SuitPropUtils } from '#hero/suit/SuitPropUtils';
import { SuitProxy } from '#hero/suit/SuitProxy';
import { SuitRefMgr } from '#hero/suit/SuitRefMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const [thread, gold, beilu] = [item('gold-thread'), item('gold'), item('hero/beilu')];

test('parts of one stage help together; whoever takes one back gets all of it again', async () => {
  const { client, game } = await startLocalGame({
    proxies: [ExpireTimerProxy, ItemProxy, GeneralProxy, SuitProxy],
    tables: ['SuitTypeRef', 'SuitStageRef', 'SuitNumRef', 'ItemRef', 'GeneralRef'],
  });
  game.give(thread, 4);
  game.give(gold, 900000);
  await client.pass(200);
  const suits = SuitProxy.re;
  const purse = () => [thread, gold].map(id => ItemProxy.re.getCount(id));
  const attack = () => GeneralProxy.re.getGeneral(beilu)!.getAttrValue(EAttrType.attack);
  const raise = (part: number) => client.finish(suits.sendSuitStageUp(1, part).catch(() => 'refused'));
  const [full, bare] = [purse(), attack()];

  await raise(1);
  const alone = attack() - bare;
  await raise(2);
  const bonus = SuitRefMgr.it.getNumRef(1, 1, 2)!;
  const together = Number(/1_(\d+)/.exec(bonus.attrs)![1]);
  expect([alone > 0, attack() - bare]).toEqual([true, 2 * alone + together]);
  expect(SuitPropUtils.getSuitTypeAttrs(1).get(EAttrType.attack)).toBe(attack() - bare);

  // One goes on to the next stage: neither has a companion any more.
  await raise(2);
  const row = (stage: number) => Number(/1_(\d+)/.exec(SuitRefMgr.it.getStageRef(1, 2, stage)!.attrs)![1]);
  expect([attack() - bare, suits.isCanUp(1, 1), await raise(1), suits.getStage(1, 1)]).toEqual([
    row(1) + row(2),
    false,
    'refused',
    1,
  ]);

  await client.finish(suits.sendSuitReset(1, 1));
  await client.finish(suits.sendSuitReset(1, 2));
  expect([purse(), attack(), suits.getStage(1, 2)]).toEqual([full, bare, 0]);
});

test('the parts of suit 1 are not those of suit 11', () => {
  const row = { name: '', icon: 0, quality: 0, attrs: '', cost: '', stageLv: 0 };
  RefLoader.it.put({
    SuitTypeRef: [],
    SuitNumRef: [],
    SuitStageRef: [
      { refId: 1, part: 1, ...row },
      { refId: 11, part: 1, ...row },
      { refId: 1, part: 2, ...row },
    ],
  });
  expect(new SuitRefMgr().getStageRefsKeys(1)).toEqual(['1_1', '1_2']);
});
