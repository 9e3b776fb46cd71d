import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { RefLoader } from '#frame/tables/RefLoader';
import { resetInstances } from '#mvc/instances';
import { MsgUtil } from './MsgUtil';

beforeEach(() => {
  resetInstances();
  const items = [
    { refId: 102, name: '金币', quality: 1 },
    { refId: 103, name: '木板', quality: 0 },
  ];
  const others = { ItemCompoundRef: [], ItemRewardRef: [], RewardGroupRef: [], RewardGroupIconRef: [] };
  RefLoader.it.put({ ItemRef: items as never, ...others });
});

const link = (key: string, name: string, color: string) =>
  `<a href='{&quot;goods&quot;:&quot;${key}&quot;}'><font color='${color}'>${name}</font></a>`;

test.each([
  ['', ''],
  ['{0}，{ }，{a}，{1=2}', '{0}，{ }，{a}，{1=2}'],
  ['去{eventId=3001}吧', '去{"eventId":"3001"}吧'],
  ['{ eventId = 3001 , name = "a" }', '{"eventId":"3001","name":"\\"a\\""}'],
  ['{type=2,GUILDID=7}{teamId=1}', '{"type":"2","GUILDID":"7"}{"teamId":"1"}'],
  ['{weather=fine}', '{weather=fine}'],
  ['{goodsId=1_102_1}', link('1_102_1', '金币', '#1c9908')],
  ['{goodsId=1_102_20}', link('1_102_20', '金币*20', '#1c9908')],
  ['{goodsId=1_102_1#1_103_2}', `${link('1_102_1', '金币*1', '#1c9908')},${link('1_103_2', '木板*2', '#4f5661')}`],
])('%s becomes %s', (text, result) => {
  expect(MsgUtil.parseKeyValue(text)).toBe(result);
});

test('a link to a function closes its screen; others do nothing', () => {
  const close = vi.spyOn(AppFacade.it, 'sendCloseByFnId').mockReturnValue();
  for (const target of ['{eventId=3001}', '{"eventId":"3001"}', '{""eventId"":""3001""}"', '{"goods":"1_102_1"}'])
    MsgUtil.handleLinkEvent(target);
  expect(close.mock.calls).toEqual([[3001], [3001], [3001]]);
  expect(() => MsgUtil.handleLinkEvent('somewhere')).toThrow();
  vi.restoreAllMocks();
});
