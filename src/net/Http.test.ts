import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NetLog } from '#frame/log/loggers';
import { services } from '#frame/services';
import { Http } from './Http';
import { http } from './HttpClient';

const sent: string[] = [];
let answer: () => Promise<string>;

beforeEach(() => {
  sent.length = 0;
  vi.spyOn(services.config, 'productCode').mockReturnValue('hw');
  for (const level of ['debug', 'error'] as const) vi.spyOn(NetLog, level).mockReturnValue();
  vi.spyOn(http, 'post').mockImplementation((_, body) => {
    sent.push(body);
    return answer();
  });
});
afterEach(() => void vi.restoreAllMocks());

test('fields go out as form text in which each value stays whole', async () => {
  answer = async () => '';
  const fields = { name: 'a b\uD83C', password: '1&admin=1+%', count: 2, productCode: '' };
  expect(await Http.post('x', fields)).toBeNull();
  await Http.post('x');
  await Http.post('x', { a: null }, true, false);
  expect(sent).toEqual([
    'name=a%20b%EF%BF%BD&password=1%26admin%3D1%2B%25&count=2&productCode=hw',
    'productCode=hw',
    'a=null',
  ]);
  expect(Object.fromEntries(new URLSearchParams(sent[0]))).toEqual({ ...fields, name: 'a b\uFFFD', count: '2' });
});

test('a reply is read as JSON; one that cannot be read fails like a broken line', async () => {
  answer = async () => '{"code":1}';
  expect(await Http.post('x')).toEqual({ code: 1 });
  answer = async () => '<html>';
  await expect(Http.post('x')).rejects.toThrow('JSON');
  answer = () => Promise.reject(new Error('offline'));
  await expect(Http.post('x')).rejects.toThrow('offline');
  expect(Http.isBusy).toBe(false);
});

test('after the logout nobody hears of what was under way', async () => {
  const settled = vi.fn();
  for (answer of [async () => '1', () => Promise.reject(new Error('offline'))]) Http.post('x').then(settled, settled);
  expect(Http.isBusy).toBe(true);
  Http.dispose();
  await new Promise(resolve => setImmediate(resolve));
  expect([settled.mock.calls, Http.isBusy]).toEqual([[], false]);
});
