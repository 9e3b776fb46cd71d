import { expect, test } from 'vitest';
import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { catchUp, topLevel } from '../../content/balance/balance';
import { allTables } from '../../content/tables/all';
import { gear } from '../../content/tables/heroes/equipment';
import { item } from '../../content/tables/ids';
import { allFeatures } from '../Backend';
import { dayLength } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { TestGame, type TestPlayer } from '../testing';

const tables = allTables();
const heroes = tables.GeneralRef!.map(({ refId }) => refId);
const beilu = item('hero/beilu');

const attributeOf = ({ attrs }: net.CmdGeneralVO, id: EAttrType) =>
  attrs!.find(({ key }) => key === String(id))?.doubleValue ?? 0;
const attackOf = (hero: net.CmdGeneralVO) => attributeOf(hero, EAttrType.attack);
const listed = (player: TestPlayer, id = beilu) =>
  player.ask(CmdCode.GeneralList).generals.find(({ generalId }) => generalId === id)!;
const costs = (player: TestPlayer, ...keys: string[]) => {
  for (const key of keys) player.backend.command('addItem', key);
};

test('the line-up changes within its places, and somebody stays on board', async () => {
  const player = await new TestGame().enter();
  const newcomer = player.ask(CmdCode.GeneralList);
  expect(newcomer).toMatchObject({ generals: [{ generalId: beilu, isSelect: true }], activeFights: [1, 2, 3] });
  player.backend.command('crew');
  const { generals, activeFights } = player.ask(CmdCode.GeneralList);
  const ids = generals.map(({ generalId }) => generalId);
  expect([generals.filter(({ isSelect }) => isSelect).length, activeFights.length]).toEqual([5, 5]);

  const stranger = heroes.find(id => !ids.includes(id))!;
  expect(player.refusal(CmdCode.GeneralFight, { generalId: stranger })).toBe(ErrorCode.NotFound);
  player.backend.command('addGeneral', stranger);
  expect(player.heard(CmdCode.GeneralActiveBc).at(-1)!.generals).toMatchObject([
    { generalId: stranger, isSelect: false },
  ]);
  expect(player.refusal(CmdCode.GeneralFight, { generalId: stranger })).toBe(ErrorCode.Explained); // no place is free
  const changed = player.ask(CmdCode.GeneralFight, { generalId: stranger, replaceGeneralId: ids[0] }).generals;
  expect(changed.map(({ generalId, isSelect }) => [generalId, isSelect])).toEqual([
    [stranger, true],
    [ids[0], false],
  ]);
  for (const generalId of [stranger, ...ids.slice(1, 4)]) player.ask(CmdCode.GeneralDown, { generalId });
  expect(player.refusal(CmdCode.GeneralDown, { generalId: ids[4] })).toBe(ErrorCode.Explained); // the last one stays

  const closed = tables.GeneralFightRef!.find(({ refId }) => !activeFights.includes(refId))!;
  expect(player.refusal(CmdCode.GeneralActiveFight, { refId: closed.refId })).toBe(ErrorCode.NotEnoughItems);
  costs(player, closed.need);
  expect(player.ask(CmdCode.GeneralActiveFight, { refId: closed.refId }).activeFights).toContain(closed.refId);
  expect(player.refusal(CmdCode.GeneralActiveFight, { refId: closed.refId })).toBe(ErrorCode.Explained);
});

test('levels and stars cost what their own rows say, and make him stronger at once', async () => {
  const player = await new TestGame().enter();
  const weak = listed(player);
  const level = () => player.refusal(CmdCode.GeneralUpgradeLevel, { generalId: beilu });
  expect(level()).toBe(ErrorCode.NotEnoughItems);
  expect(listed(player)).toEqual(weak);

  costs(player, `1_${item('gold')}_10000000#1_${item('meat')}_10000000`);
  const [power] = player.heard(CmdCode.PlayerAttrChangeBc);
  const { general } = player.ask(CmdCode.GeneralUpgradeLevel, { generalId: beilu });
  expect([general.level, attackOf(general) > attackOf(weak)]).toEqual([2, true]);
  expect(player.heard(CmdCode.GeneralUpdateBc).at(-1)!.generals).toEqual([general]);
  const [{ attrs }] = player.heard(CmdCode.PlayerAttrChangeBc).slice(power ? 1 : 0);
  expect(attrs[0].attrType).toBe(EAttrType.power);

  while (level() === undefined);
  expect([level(), listed(player).level]).toEqual([ErrorCode.Explained, 20]); // the next one needs a star
  costs(player, tables.GeneralStarRef!.find(row => row.generalId === beilu && row.star === 1)!.cost);
  const before = attackOf(listed(player));
  expect(attackOf(player.ask(CmdCode.GeneralStar, { generalId: beilu }).general)).toBeGreaterThan(before);
  expect([player.refusal(CmdCode.GeneralStar, { generalId: beilu }), level()]).toEqual([
    ErrorCode.NotEnoughItems,
    undefined,
  ]);
});

test('a fruit is opened once, and goes from one hero to the other', async () => {
  const player = await new TestGame().enter();
  player.backend.command('generalMax');
  const [{ refId, cost }] = tables.GeneralDevilFruitRef!;
  const [one, other] = tables.GeneralRef!.filter(({ devilFruit }) => devilFruit);
  const dress = (generalId: number) => player.ask(CmdCode.GeneralDevilFruitDress, { generalId, devilFruit: refId });
  expect(player.refusal(CmdCode.GeneralDevilFruitDress, { generalId: one.refId, devilFruit: refId })).toBeDefined();
  costs(player, cost, cost);
  player.ask(CmdCode.GeneralDevilFruitUnlock, { refId });
  expect(player.refusal(CmdCode.GeneralDevilFruitUnlock, { refId })).toBe(ErrorCode.Explained);
  expect(player.ask(CmdCode.GeneralDevilFruitList, {}).refIds).toEqual([refId]);
  expect(attributeOf(dress(one.refId).generals[0], EAttrType.extDmgPer)).toBe(500);
  expect(dress(other.refId).generals.map(hero => [hero.devilFruit, attributeOf(hero, EAttrType.extDmgPer)])).toEqual([
    [refId, 500],
    [0, 0],
  ]);
});

test('equipment is worn by those whom it fits, and counts while it is worn', async () => {
  const player = await new TestGame().enter();
  const [blade, better, other] = [gear(30, 1, 1, 1), gear(30, 1, 1, 5), gear(30, 2, 1, 5)];
  costs(player, `1_${blade}_1#1_${better}_1#1_${other}_2`);
  const { equips } = player.ask(CmdCode.EquipList);
  expect(equips.map(({ equipRefId }) => equipRefId)).toEqual([blade, better, other, other]);
  const [simple, fine, strange, spare] = equips.map(({ equipId }) => equipId);
  const dress = (equipId: string) => player.refusal(CmdCode.EquipDress, { generalId: beilu, equipId });
  expect([dress(simple), dress(strange)]).toEqual([ErrorCode.Explained, ErrorCode.Explained]); // too young; not his
  player.backend.command('generalMax');
  const bare = attackOf(listed(player));
  expect(dress(simple)).toBeUndefined();
  const armed = attackOf(listed(player));
  expect(armed).toBeGreaterThan(bare);
  const changed = player.ask(CmdCode.EquipDress, { generalId: beilu, equipId: fine }).equips;
  expect(changed.map(({ equipId, generalId }) => [equipId, generalId])).toEqual([
    [fine, beilu],
    [simple, 0],
  ]);
  player.ask(CmdCode.EquipLock, { equipId: strange });
  const split = player.ask(CmdCode.EquipSplit, { equipIds: [simple, simple, fine, strange, spare] });
  expect([split.equipIds, split.reward.map(({ refId }) => refId)]).toEqual([[simple, spare], [item('stone')]]);
  player.ask(CmdCode.EquipUndress, { equipId: fine });
  expect(attackOf(listed(player))).toBe(bare);
});

test('the first shards of a hero bring him; another feature makes all of them stronger', async () => {
  const school = new Feature('school');
  const data = school.data({ lessons: 0 });
  school.strengthens(player => `${EAttrType.attack}_${100 * data(player).lessons}`);
  school.command('teach', player => void data(player).lessons++);
  const player = await new TestGame({ features: [...allFeatures, school] }).enter();
  const newcomer = item('hero/yeya');
  costs(player, `1_${newcomer}_3`);
  expect(player.heard(CmdCode.GeneralActiveBc)).toMatchObject([{ generals: [{ generalId: newcomer, level: 1 }] }]);
  const before = [beilu, newcomer].map(id => attackOf(listed(player, id)));
  player.backend.command('teach');
  expect([beilu, newcomer].map(id => attackOf(listed(player, id)))).toEqual(before.map(attack => attack + 100));
  expect(player.heard(CmdCode.GeneralUpdateBc).at(-1)!.generals).toHaveLength(2);
});

test('whoever is behind the world learns more from what he does', async () => {
  const game = new TestGame();
  const player = await game.enter();
  game.skip(30 * dayLength);
  const rate = () => player.ask(CmdCode.WorldLvInfo, {}).expRate;
  expect([player.ask(CmdCode.WorldLvInfo, {}).worldLv > 50, rate()]).toEqual([true, 0]); // the first hours have their own pace
  const most = catchUp(1, topLevel);
  player.backend.command('level', 40);
  expect(rate()).toBe(most);
  player.backend.command('level', 100);
  expect(rate()).toBe(0);
  expect(player.heard(CmdCode.WorldLvBc).map(({ expRate }) => expRate)).toEqual(expect.arrayContaining([most, 0]));
});
