import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { allTables } from '../../content/tables/all';
import { gearRoom } from '../gear';
import { TestGame } from '../testing';

test('equipment without room in the chest waits in a letter, until there is some', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const { refId } = allTables().EquipRef![0];
  const add = (count: number) => game.give(refId, count);
  add(gearRoom - 1);
  add(3);
  const { equips } = player.ask(CmdCode.EquipList);
  expect(equips).toHaveLength(gearRoom);
  const [{ email }] = player.heard(CmdCode.EmailAddBc);
  expect(email.attachment).toBe(`1_${refId}_2`);
  const take = () => player.refusal(CmdCode.EmailReceive, { emailId: email.emailId });
  expect(take()).toBeDefined();
  player.ask(CmdCode.EquipSplit, { equipIds: equips.slice(0, 2).map(({ equipId }) => equipId) });
  expect([take(), take()]).toEqual([undefined, expect.any(Number)]);
  expect(player.ask(CmdCode.EquipList).equips).toHaveLength(gearRoom);
});
