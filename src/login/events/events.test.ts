import '#engine/headless';

import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { GameSetting } from '#frame/settings/GameSetting';
import { resetInstances } from '#mvc/instances';
import { http } from '#net/HttpClient';
import { UrlConfig } from '../account/UrlConfig';
import { ErrorMgr } from '../errors/ErrorMgr';
import { FlumeClient } from './FlumeClient';
import { LogEventMgr } from './LogEventMgr';
import { LogVO } from './LogVO';

type Sent = { url: string; records: Record<string, unknown>[] };
const sent: Sent[] = [];
let isDown = false;

beforeEach(() => {
  resetInstances();
  clock.reset();
  sent.length = 0;
  isDown = false;
  vi.spyOn(http, 'post').mockImplementation(async (url, body) => {
    const batch = JSON.parse(body) as { headers: object; body: string }[];
    sent.push({ url, records: batch.map(each => JSON.parse(each.body)) });
    if (isDown) throw new Error('down');
    return '';
  });
  FlumeClient.resetUrl(['log']);
  Object.assign(GameSetting, { isEnterGame: false, isLocal: false });
  return () => {
    FlumeClient.send();
    FlumeClient.resetUrl();
    vi.restoreAllMocks();
    GameSetting.isEnterGame = false;
    clock.reset();
  };
});

const append = (count: number) => {
  for (let index = 0; index < count; index++) FlumeClient.append(new LogVO(`${index}`));
};

test('before the game every record leaves at once, in the game they leave together', () => {
  append(2);
  expect(sent.map(({ records }) => records.length)).toEqual([1, 1]);
  GameSetting.isEnterGame = true;
  append(19);
  expect(sent).toHaveLength(2);
  append(1);
  expect(sent[2].records.map(record => record.log_name).slice(17)).toEqual(['17', '18', '0']);
  append(3);
  LogEventMgr.sendClientEvent('step');
  expect(sent[3].records.map(record => record.log_name)).toEqual(['0', '1', '2', 'client_event']);
  append(1);
  clock.step(30_000, 1000);
  expect(sent).toHaveLength(5);
});

test('a batch that fails goes to another address once, and the next ones follow it', async () => {
  FlumeClient.resetUrl(['a', 'b', 'c']);
  isDown = true;
  append(1);
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  expect(sent[1].url).not.toBe(sent[0].url);
  expect(sent[1].records).toEqual(sent[0].records);
  isDown = false;
  append(1);
  expect(sent[2].url).toBe(sent[1].url);
  FlumeClient.resetUrl();
  append(1);
  expect(sent).toHaveLength(3);
});

test('records say who, where and what before anything is known', () => {
  Object.assign(DeviceMgr.dev, { device_id: 'd', total_sd_space: '1073741824', available_sd_space: '' });
  LogEventMgr.sendClientEventAppStart();
  LogEventMgr.sendClientEventAppStart();
  const [open, event, again] = sent.map(({ records }) => records[0]);
  expect(Object.keys(event).slice(0, 8).join()).toBe(
    'log_name,log_millis,log_time,log_uuid,event_type,server_id,channel,device_id',
  );
  expect(open).toMatchObject({ account_id: '0__0', channel: UrlConfig.url.channelId, total_sd_space: 1024, sdcard: 1 });
  expect(event).toMatchObject({ session_id: open.session_id, extra: '{"game_id":""}', status: 1, open_flag: '1' });
  const number = (record: Record<string, unknown>) => Number(String(record.session_id).split('_').at(-1));
  expect(number(again) - number(open)).toBe(1);
  LogEventMgr.sendClientEvent('step', 'as it is');
  expect(sent.at(-1)?.records[0].extra).toBe('as it is');
  expect(LogVO.timeFormat(new Date(2026, 2, 5, 9, 7, 3).getTime(), 'Y-M-D h:m:s')).toBe('2026-03-05 09:07:03');
});

test('each error is told once in half an hour', () => {
  const errors = ErrorMgr.it;
  errors.init();
  const count = () => sent.flatMap(({ records }) => records).filter(record => record.log_name === 'exception').length;
  errors.setLog('');
  errors.setLog('the mast broke');
  errors.setLog('the mast broke');
  expect(count()).toBe(1);
  clock.step(29 * 60_000, 60_000);
  errors.setLog('the mast broke');
  expect(count()).toBe(1);
  clock.step(60_000, 60_000);
  errors.setLog('the mast broke');
  expect(count()).toBe(2);
});

test('what escapes every handler is heard, but not the failures of requests', () => {
  const listeners = new Map<string, (event: object) => void>();
  const page = { addEventListener: (name: string, listen: (event: object) => void) => listeners.set(name, listen) };
  const errors = ErrorMgr.it;
  (errors as unknown as { listen(page: object): void }).listen(page);
  const { onerror } = page as unknown as { onerror(...details: unknown[]): void };
  onerror('leak', 'hull.js', 7, 3, { stack: 'Error: leak\n at sink (a/hull.js:7)\n at main (b/main.js:1)' });
  onerror('兼容问题无法获取值');
  for (const reason of [7, { a: 1 }, new DOMException('aborted'), 'words', undefined])
    listeners.get('unhandledrejection')?.({ reason });
  expect(sent.flatMap(({ records }) => records).map(({ message, line_number }) => [message, line_number])).toEqual([
    ['错误信息：leak\n出错位置：7行3列\n出错函数：sink\n函数调用：main.js:1)', 7],
    ['words', 0],
  ]);
});
