import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { allTables } from '../../content/tables/all';
import { dayLength } from '../calendar';
import { gearRoom } from '../items/gear';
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

test('a full box throws away what is empty, then surplus equipment, but no other goods before their time', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const { refId } = allTables().EquipRef![0];
  const write = (letter: string) => game.backend.command('addMail', letter);
  const count = (attachment: string) =>
    player.ask(CmdCode.EmailList).email.filter(each => each.attachment === attachment).length;
  write('a word');
  write('1_101_5000');
  game.give(refId, gearRoom);
  for (let piece = 0; piece < 40; piece++) game.give(refId, 1);
  expect([count('1_101_5000'), count(''), count(`1_${refId}_1`)]).toEqual([1, 0, 28]);
  for (let gift = 0; gift < 40; gift++) write('1_102_7');
  expect([count('1_101_5000'), count(`1_${refId}_1`), count('1_102_7')]).toEqual([1, 0, 40]);
  game.skip(8 * dayLength);
  expect(count('1_102_7')).toBe(0);
});

test('a letter shows each of its goods once', async () => {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('addMail', '1_101_5#1_102_7#1_101_6');
  expect(player.heard(CmdCode.EmailAddBc)).toMatchObject([{ email: { attachment: '1_101_11#1_102_7' } }]);
});
