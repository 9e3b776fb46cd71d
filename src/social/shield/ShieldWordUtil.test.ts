import '#engine/headless';
import { beforeEach, expect, test } from 'vitest';
import { SysLog } from '#frame/log/loggers';
import { RefLoader } from '#frame/tables/RefLoader';
import { resetInstances } from '#mvc/instances';
import { ShieldWordRefMgr } from './ShieldWordRefMgr';
import { ShieldWordUtil } from './ShieldWordUtil';

const stored = (word: string) => ({ refId: `x${Buffer.from(word).toString('base64')}` });

beforeEach(resetInstances);

test('words are masked as they stand, in any case, as often as they occur', async () => {
  RefLoader.it.put({ ShieldWordRef: ['a.c', ' 海贼 ', 'Bad', '?', '', '**', 'ß'].map(stored) });
  const cases = [
    ['  你好  ', '你好'],
    ['a.c abc A.C', '*** abc ***'],
    ['海贼说bad，BAD海贼', '**说***，*****'],
    ['bad', '***'],
    ['真的?', '真的?'],
    ['\u0130bad', '\u0130***'], // one letter that becomes two in lower case
  ];
  for (const [text, msg] of cases)
    expect(await ShieldWordUtil.msgSecCheck(text)).toEqual({ result: text.trim() === msg, msg });
  expect([ShieldWordUtil.isHaveShieldWord(' BAD '), ShieldWordUtil.isHaveShieldWord('b ad')]).toEqual([true, false]);
});

test('the list comes late; a damaged row costs no other', () => {
  expect(ShieldWordUtil.isHaveShieldWord('bad')).toBe(false);
  const errors: unknown[] = [];
  const { error } = SysLog;
  SysLog.error = (...parts: unknown[]) => void errors.push(parts[0]);
  RefLoader.it.put({ ShieldWordRef: [{ refId: 'x!!' }, stored('bad')] });
  ShieldWordRefMgr.it.loadShieldWord();
  SysLog.error = error;
  expect(ShieldWordUtil.isHaveShieldWord('bad')).toBe(true);
  expect(errors).toEqual(['解析ShieldWord出错，refId=x!!']);
});
