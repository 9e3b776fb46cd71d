import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { EAttrType } from '#frame/enums/EAttrType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { EquipProxy } from '#hero/equip/EquipProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GeneralVO } from '#hero/general/GeneralVO';
import { WorldLvProxy } from '#hero/worldLv/WorldLvProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { MapFacade } from '#world/facade/MapFacade';
import { allTables } from '../../content/tables/all';
import { gear } from '../../content/tables/heroes/equipment';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const beilu = item('hero/beilu');

async function start() {
  const { client, game } = await startLocalGame({ proxies: [ExpireTimerProxy, ItemProxy, GeneralProxy, EquipProxy] });
  RefLoader.it.put(allTables());
  const heard: string[] = [];
  for (const code of [CmdCode.GeneralUpdateBc, CmdCode.GeneralFight, CmdCode.GeneralDown] as const)
    AppFacade.dsp.on(code, heard, (heroes: GeneralVO[]) => heard.push(`${code} ${heroes.map(each => each.generalId)}`));
  const command = async (name: string, argument?: unknown) => {
    game.backend.command(name, argument);
    await client.pass(200);
  };
  return { client, command, heard, proxy: GeneralProxy.re, equips: EquipProxy.re };
}

test('heroes change with the answers alone; a refusal leaves all as it was', async () => {
  const { client, command, heard, proxy } = await start();
  const hero = proxy.getGeneral(beilu)!;
  const before = [hero.level, hero.getPower(), ItemProxy.re.getCount(EItemRefId.Gold)];
  const refused = proxy.sendGeneralUpgradeLevel(beilu).catch(code => code);
  expect([await client.finish(refused), hero.level, hero.getPower(), ItemProxy.re.getCount(EItemRefId.Gold)]).toEqual([
    expect.any(Number),
    ...before,
  ]);
  expect(heard).toEqual([]);

  await command('addItem', `1_${item('gold')}_1000#1_${item('meat')}_1000`);
  const growing = proxy.sendGeneralUpgradeLevel(beilu);
  expect(hero.level).toBe(1);
  await client.finish(growing);
  expect([hero.level, hero.getPower() > before[1], ItemProxy.re.getCount(EItemRefId.Gold)]).toEqual([2, true, 975]);
  expect(client.toldOf(CmdCode.GeneralUpgradeLevel)).toHaveLength(1);
  expect(heard).toEqual([`1302 ${beilu}`]);
});

test('who joins is told by name, then as a change; the line-up goes with the answers', async () => {
  const { client, command, heard, proxy } = await start();
  const newcomer = item('hero/luosha');
  await command('addItem', `1_${newcomer}_5`);
  expect(client.toldOf(NotifyName.LotteryGetPlayerDebris)).toEqual([[newcomer]]);
  expect([proxy.getFightNum(), proxy.getGeneral(newcomer)!.getDebris(), proxy.isFightMax()]).toEqual([2, 5, false]);
  await client.finish(proxy.sendGeneralDown(newcomer));
  await client.finish(proxy.sendGeneralFight(newcomer, beilu));
  expect(heard.filter(each => !each.startsWith('1302'))).toEqual([`1305 ${newcomer}`, `1304 ${newcomer},${beilu}`]);
  expect(proxy.getGenerals().map(({ generalId }) => generalId)).toEqual([newcomer]);
  proxy.clear();
  expect([proxy.getAllGeneral(), proxy.getActiveFights(), proxy.getStrongest()]).toEqual([[], [], undefined]);
});

test('equipment: the best free piece that fits, and pieces that are gone after they were taken apart', async () => {
  const { client, command, equips, proxy } = await start();
  await command('generalMax');
  const [simple, fine, others] = [gear(30, 1, 1, 1), gear(100, 1, 1, 0), gear(100, 2, 1, 5)];
  await command('addEquip', `1_${simple}_2#1_${fine}_1#1_${others}_1`);
  const best = equips.getPartHighScore(1, beilu)!;
  expect([best.equipRefId, equips.getPartHighScore(1, beilu, best.getScore())]).toEqual([fine, undefined]);
  expect(equips.getAreaEquips(1, beilu)).toHaveLength(3);
  const attack = proxy.getGeneral(beilu)!.getAttrValue(EAttrType.attack);
  await client.finish(equips.sendEquipDress(beilu, best.equipId));
  expect(equips.getAreaEquip(beilu, 1)).toBe(best);
  expect([equips.isExistIdle(1, beilu), equips.isExistHighScore(best, beilu)]).toEqual([true, false]);
  expect(proxy.getGeneral(beilu)!.getAttrValue(EAttrType.attack)).toBeGreaterThan(attack);
  const all = equips.getEquipVOs().map(({ equipId }) => equipId);
  await client.finish(equips.sendEquipSplit(all));
  expect(equips.getEquipVOs()).toEqual([best]);
  await client.finish(equips.sendEquipUndress(best.equipId));
  expect(equips.getAreaEquip(beilu, 1)).toBeUndefined();
});

test('attributes that an update leaves out stay; only what counts for power has a fraction', async () => {
  const { proxy } = await start();
  const lists = { skillIds: [], attrs: [], displayAttrs: [], attrs2: [] };
  const record = { level: 1, star: 1, isSelect: true, devilFruit: 0, equipType: 0, ...lists };
  const entry = (key: string, doubleValue: number) => ({ key, type: 'double', doubleValue });
  const hero = new GeneralVO(3);
  hero.setDate({ ...record, generalId: 3, attrs: [entry('attack', 12.7), entry('38', 12.7), entry('nonsense', 1)] });
  hero.setDate({ ...record, generalId: 3, attrs: [entry('1', 13)] });
  expect([EAttrType.attack, EAttrType.speed].map(id => hero.getAttrValue(id))).toEqual([13, 12]);
  proxy.setGeneral([{ ...record, generalId: 1, attrs2: [{ key: EAttrType.speedRate, value: 1500 }] }]);
  expect(MapFacade.mySpeedRate).toBeCloseTo(1.15);
});

test('the world tells its level, and what it brings to those who are behind', async () => {
  const { client, game } = await startLocalGame({ proxies: [ItemProxy, ExpireTimerProxy, WorldLvProxy] });
  const told = vi.fn();
  AppFacade.dsp.on(CmdCode.WorldLvBc, told, told);
  expect([WorldLvProxy.re.getWorldLv() > 30, WorldLvProxy.re.isShow()]).toEqual([true, false]);
  game.backend.command('push', { code: CmdCode.WorldLvBc, fields: { worldLv: 80, expRate: 1250 } });
  await client.pass(200);
  expect([WorldLvProxy.re.getExpRate(), WorldLvProxy.re.isShow(), told.mock.calls]).toEqual([1250, true, [[]]]);
  WorldLvProxy.re.clear();
  expect([WorldLvProxy.re.getWorldLv(), WorldLvProxy.re.isShow()]).toEqual([0, false]);
});
