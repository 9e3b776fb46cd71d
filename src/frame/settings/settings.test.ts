import { afterEach, expect, test } from 'vitest';
import { host } from '#engine/host';
import * as client from './ClientConst';
import { GameSetting } from './GameSetting';
import { toBoolean } from './toBoolean';

const before = { ...host };
afterEach(() => {
  Object.assign(host, before);
  client.readHost();
});

test('loose truth', () => {
  const truths = ['no', '1', ' ', 'true', 0.5, [], {}, true];
  const untruths = ['0', 'false', 'NaN', '', -1, 0, Number.NaN, false, null, undefined];
  expect([...truths, ...untruths].map(toBoolean)).toEqual([...truths.map(() => true), ...untruths.map(() => false)]);
});

test('the host decides version code, tick, area of interest and app type', () => {
  Object.assign(host, { native: true, ios: true, globals: { clientVerCode: 14, MTMiniGame: '1' } });
  client.readHost();
  expect([client.ClientVerCode, client.SceneTick, client.AoiWidth, client.AoiHeight]).toEqual(['14', 75, 1024, 1536]);
  expect([client.isMiniGame, GameSetting.getAppType(), GameSetting.getPlatformName()]).toEqual([false, 'app', 'ios']);
  host.globals = { MTMiniGame: 1 };
  client.readHost();
  expect([client.isMiniGame, GameSetting.getAppType(), client.ClientVerCode]).toEqual([true, 'mt_game', '13000']);
});
