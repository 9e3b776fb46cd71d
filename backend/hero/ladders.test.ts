import { expect, test } from 'vitest';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { allTables } from '../../content/tables/all';
import { item } from '../../content/tables/ids';
import { TestGame } from '../testing';

const tables = allTables();
const beilu = item('hero/beilu');
const tiger = item('mount/liehu');
const [treasure] = tables.TreasureRef!;
const [suit] = tables.SuitStageRef!;
const [poster] = tables.PirateReportRef!;
const plenty = tables
  .ItemRef!.filter(({ refId }) => ![EItemRefId.Exp, EItemRefId.MountReinExp].includes(refId))
  .map(({ refId }) => `1_${refId}_1000000000`)
  .join('#');

const ladders = {
  "a hero's stars": [CmdCode.GeneralStar, { generalId: beilu }],
  "a hero's levels": [CmdCode.GeneralUpgradeLevel, { generalId: beilu }],
  "a mount's levels": [CmdCode.MountLevelUp, { refId: tiger }],
  "a mount's stars": [CmdCode.MountStarUp, { refId: tiger }],
  reins: [CmdCode.MountStageUp, { itemId: item('feed-small'), itemCount: 1000 }],
  pets: [CmdCode.PetStageUp, { refId: item('pet/yingwu') }],
  'the handbook of pets': [CmdCode.PetBookStageUp, null],
  treasures: [CmdCode.TreasureStarUp, { refId: treasure.refId }],
  suits: [CmdCode.SuitStageUp, { refId: suit.refId, part: suit.part }],
  'the collection of gems': [CmdCode.GemBookStageUp, null],
  posters: [CmdCode.PirateReportLevelUp, { refId: poster.refId }],
  talents: [CmdCode.TalentActive, null],
  'talents of the other branch': [CmdCode.TalentAdvanceActive, null],
} as const;

test('whoever asks for a step after the last one keeps what it would cost', async () => {
  const player = await new TestGame().enter();
  const order = (name: string, argument?: unknown) => player.backend.command(name, argument);
  order('level', tables.PlayerLevelRef!.length);
  order('openAllFunc');
  order('addItem', plenty);
  player.ask(CmdCode.MountActive, { refId: tiger });
  const bag = () => player.ask(CmdCode.ItemList).item;
  for (const [name, [code, fields]] of Object.entries(ladders)) {
    let steps = 0;
    while (player.refusal(code, fields) === undefined) steps++;
    const before = bag();
    expect([name, steps > 0, typeof player.refusal(code, fields)]).toEqual([name, true, 'number']);
    expect(bag()).toEqual(before);
  }
});
