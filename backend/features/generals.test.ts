import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { allTables } from '../../content/tables/all';
import { TestGame } from '../testing';

const heroes = allTables().GeneralRef!.map(({ refId }) => refId);

test('a new player has a crew of five and a pet; the line-up changes within its places', async () => {
  const player = await new TestGame().enter();
  const { generals, activeFights } = player.ask(CmdCode.GeneralList);
  const ids = generals.map(({ generalId }) => generalId);
  expect([generals.filter(({ isSelect }) => isSelect).length, activeFights.length]).toEqual([5, 5]);
  expect(player.ask(CmdCode.PetInfo, {}).appearId).toBeGreaterThan(0);

  const stranger = heroes.find(id => !ids.includes(id))!;
  expect(player.refusal(CmdCode.GeneralFight, { generalId: stranger })).toBeDefined();
  player.backend.command('addGeneral', stranger);
  expect(player.heard(CmdCode.GeneralUpdateBc)[0].generals).toMatchObject([{ generalId: stranger, isSelect: false }]);
  expect(player.refusal(CmdCode.GeneralFight, { generalId: stranger })).toBeDefined(); // no place is free
  const changed = player.ask(CmdCode.GeneralFight, { generalId: stranger, replaceGeneralId: ids[0] }).generals;
  expect(changed.map(({ generalId, isSelect }) => [generalId, isSelect])).toEqual([
    [stranger, true],
    [ids[0], false],
  ]);
  for (const generalId of [stranger, ...ids.slice(1, 4)]) player.ask(CmdCode.GeneralDown, { generalId });
  expect(player.refusal(CmdCode.GeneralDown, { generalId: ids[4] })).toBeDefined(); // the last one stays
});
