/*
 * Tests the account code through its public entry points: the launch query, the stored account
 * names, the server groups and the audit filter. `start` feeds a query through `host.address` into
 * `UrlConfig.init`, while `server` and `role` build records in which a test names just the fields
 * it cares about. The classes under test keep static state, so `beforeEach` resets it and the
 * function it returns restores the globals afterwards.
 */
import '#engine/headless';

import { beforeEach, expect, test } from 'vitest';
import { host, memoryStorage } from '#engine/host';
import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { GameSetting } from '#frame/settings/GameSetting';
import { resetInstances } from '#mvc/instances';
import { accountNames } from './accountNames';
import type { GameConfig, RoleRecord } from './GameConfig';
import { LoginProxy } from './LoginProxy';
import { ServersVO } from './ServersVO';
import { EServerState, type ServerRecord, ServerVO } from './ServerVO';
import { UrlConfig } from './UrlConfig';

const origin = 'http://127.0.0.1:8080';

beforeEach(() => {
  resetInstances();
  SysLog.level = 'silent';
  host.storage = memoryStorage();
  // `ServersVO.init` does nothing while groups exist, so groups left by one test would make the
  // next one check old servers.
  ServersVO.clear();
  Object.assign(DeviceMgr.dev, { model: '', versionName: '', versionCode: 0 });
  return () => {
    host.address = '';
    SysLog.level = 'trace';
    GameSetting.isLocal = false;
  };
});

const start = (query: string) => {
  host.address = `${origin}/${query}`;
  UrlConfig.init();
  return UrlConfig.url;
};

test('the launch query decides on channel, kind of build and language', () => {
  expect(start('')).toMatchObject({ channelId: 'veruvada01', verType: '' });
  // No `verType` means a local build, which sends its log to `/flume` whatever the product.
  expect([GameSetting.isLocal, host.storage.get('hwLang'), UrlConfig.flumeUrl]).toEqual([
    true,
    'zh_CN',
    [`${origin}/flume`],
  ]);
  // The fragment is cut off before the pairs are split, so `verType` stays "2". `native=1` stays
  // the text "1", because only "true" and "false" become booleans.
  expect(start('?channelId=sea.north.7&verType=2&lang=hk&native=1#verType=1')).toMatchObject({
    verType: '2',
    native: '1',
  });
  expect(UrlConfig.flumeUrl).toEqual([`${origin}/fj`]);
  expect(host.storage.get('hwLang')).toBe('hk');
  DeviceMgr.dev.versionName = '1.2 b';
  // The version already brings a `?`, so the time is joined with `&`. The dots of the channel
  // survive the escaping, and the space in the version turns into `%20`.
  expect(UrlConfig.gameConfigUrl).toMatch(/\/upgrade\/json\/main\/sea\.north\.7\.json\?app_ver_name=1\.2%20b&dt=\d+$/);
});

test('a launch query from outside harms nothing', () => {
  const url = start('?parse=1&__proto__=x&others=y&channelId=..%2F..%2Fx/../y&lang=../x');
  expect(url.parse).toBeTypeOf('function');
  // `parse` and `__proto__` are inherited rather than own fields, and `others` is excluded by
  // name. All three land in the map, and the method stays callable.
  expect([...url.others.keys()]).toEqual(['parse', '__proto__', 'others']);
  // Values are not decoded on reading, so the percent sign of `%2F` is escaped again to `%252F`,
  // while a plain slash becomes `%2F`.
  expect(UrlConfig.gameConfigUrl).toContain('/json/main/..%252F..%252Fx%2F..%2Fy.json?');
});

test.each([
  ['as it stands', '{"model":"A=b","versionCode":14}'],
  ['escaped by the browser', '%7B%22model%22:%22A=b%22,%22versionCode%22:14}'],
])('facts about the phone are read %s', (_, text) => {
  // The `=` inside the model must survive: for `deviceInfo` everything after the first `=` is the
  // value. The escaped form fails as JSON at first and is read after decoding.
  start(`?deviceInfo=${text}&verType=1`);
  expect(DeviceMgr.dev).toMatchObject({ model: 'A=b', versionCode: 14 });
});

// Cut JSON, a broken escape and `null` give no record and end in a warning; `[]` passes as an
// object without fields. `verType` stands behind `deviceInfo`, so it proves that the remaining
// pairs are still read.
test.each(['', '{"model":"cut', '%7B%', '[]', 'null'])('the start goes on with deviceInfo=%s', text => {
  expect(start(`?deviceInfo=${text}&verType=1`).verType).toBe('1');
});

test('names of accounts keep their order, whatever they look like, and nothing else is kept', () => {
  // A parsed object would list "10086" before "mary". The nested "password" is too deep to count,
  // "secret" has no colon after it, and the last name holds both an escaped quote and a colon.
  host.storage.set('account_records', '{"mary": {"password":"x"}, "10086" : "secret", "a\\"b:": ""}');
  expect(accountNames.read()).toEqual(['mary', '10086', 'a"b:']);
  accountNames.write(accountNames.read());
  expect(host.storage.get('account_records')).toBe('{"mary":"","10086":"","a\\"b:":""}');
  for (const text of ['', '[]', 'null', '{"a']) {
    host.storage.set('account_records', text);
    expect(accountNames.read()).toEqual([]);
  }
});

/**
 * `sort` is the negative id, so sorting puts the highest id first, the reverse of the usual list
 * order here.
 */
const server = (id: number, fields: Partial<ServerRecord> = {}): ServerRecord => ({
  ...{ id, name: `S${id}`, state: EServerState.Good, newStatus: 0, commend: 0, area: '', openTime: 0, sort: -id },
  ...{ extend: '', address: '', port: 0, warning: '' },
  ...fields,
});
const role = (serverId: number): RoleRecord => ({
  ...{ serverId, playerId: 5, playerName: `P${serverId}`, level: 3, vipLevel: 0, isMain: false },
});

// Each row drops the stronger reason of the row before. Server 7 wins by role order although 9 is
// both recommended and last; 5 wins as last over the recommended 9; 9 comes before 4 by list
// order, despite the lower `commend`; 8 wins with the lowest `sort`, -8.
test.each<[string, number, ServerRecord[], RoleRecord[], number]>([
  ['of the first role', 7, [server(3), server(7), server(9, { commend: 1 })], [role(7), role(3)], 9],
  ['that was entered last', 5, [server(5), server(9, { commend: 1 })], [], 5],
  ['that is recommended first', 9, [server(1), server(9, { commend: 1 }), server(4, { commend: 2 })], [], 8],
  ['that is sorted first', 8, [server(1), server(8), server(4)], [], -1],
])('the game suggests the server %s', (_, id, servers, roles, last) => {
  ServersVO.init(servers, roles, last);
  expect(ServersVO.curServer?.getId()).toBe(id);
  // The second call finds groups and changes nothing, so 99 never becomes current.
  ServersVO.init([server(99)], [], 99);
  expect(ServersVO.curServer?.getId()).toBe(id);
});

test('servers stand in groups and have names', () => {
  ServersVO.init([server(1, { area: '北' }), server(2), server(3, { area: '北', commend: 1 })], [role(2)], -1);
  // A server can stand in several groups: 3 is recommended and in its area, 2 is played and in the
  // group for servers without an area.
  expect(ServersVO.serversGroup?.map(group => [group.getName(), group.list.map(each => each.getId())])).toEqual([
    ['推荐区', [3]],
    ['最近登录', [2]],
    ['全部', [2]],
    ['北', [1, 3]],
  ]);
  // An unknown id is shown as its number and 0 as nothing. With `current` set the id 1 is ignored,
  // and server 2 answers because the player has a role there.
  expect([ServersVO.getServerName(8), ServersVO.getServerName2(0), ServersVO.getServerName3(1, true)]).toEqual([
    '【8】',
    '[]',
    '(S2)',
  ]);
});

test('how a server looks', () => {
  const name = (fields: Partial<ServerRecord>) => new ServerVO(server(1, fields)).getStateObj().name;
  const { Repair, Full, Close, WaitOpen } = EServerState;
  // Repair and Full win over the other fields. A closed server with `newStatus` 1 still looks
  // busy, and one waiting to open looks like one in repair.
  expect([
    name({ state: Repair, newStatus: 3 }),
    name({ state: Full, commend: 1 }),
    name({ state: Close, newStatus: 1 }),
    name({ state: WaitOpen }),
    name({}),
  ]).toEqual(['维护', '爆满', '火爆', '维护', '良好']);
});

test('servers under review show only in builds under review', () => {
  AppFacade.it.registerProxy(new LoginProxy(LoginProxy.NAME));
  const list = [server(3), server(4), server(5)];
  const shown = (audit: boolean) => {
    const gameConfig = { audit, gameAuditServerIds: '3,5' } as GameConfig;
    LoginProxy.re.allConfig = { gameConfig };
    return LoginProxy.re.filterAuditServer(list).map(({ id }) => id);
  };
  // Servers 3 and 5 are named in `gameAuditServerIds`: without `audit` they are left out, with it
  // they alone remain. An argument that is no list gives an empty one.
  expect([shown(false), shown(true), LoginProxy.re.filterAuditServer('?')]).toEqual([[4], [3, 5], []]);
});
