import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { parseMarkup, plainText } from '#engine/text/markup';
import { AppFacade } from '#frame/AppFacade';
import { EChatFaceType } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { resetInstances } from '#mvc/instances';
import { ChatMsgUtil } from './ChatMsgUtil';

beforeEach(() => {
  resetInstances();
  const others = { ItemCompoundRef: [], ItemRewardRef: [], RewardGroupRef: [], RewardGroupIconRef: [] };
  RefLoader.it.put({
    ...others,
    ItemRef: [{ refId: 102, name: '金币', quality: 1 }] as never,
    ChatFaceRef: [
      { refId: '#12#', type: EChatFaceType.Image, faceIcon: 'old.png', text: '' },
      { refId: '#12#', type: EChatFaceType.Image, faceIcon: 'laugh.png', text: '' },
      { refId: '#39#', type: EChatFaceType.Spine, faceIcon: 'ku', text: '大哭' },
    ],
    MailRef: [],
    ErrorCodeRef: [],
    GameServerMsgRef: [
      { refId: 1, msg: "{0}获得{goodsId={1}}，<a href='{eventId=1005}'>去看看</a>" },
      { refId: 2, msg: '{0}#12#' },
    ],
  });
});

const written = (content: string) => ({ i18nMsg: { refId: 0, content, params: [] } });
const told = (refId: number, ...params: string[]) => ({ i18nMsg: { refId, content: '', params } });

test('what players write is shown letter by letter, but for faces', () => {
  const face = "<img src='ui/chatFace/laugh.png' width='45' height='37.5'/>";
  const cases = [
    ['#12##12#', face + face],
    ['#1234##7#', '#1234##7#'],
    ['#39#!', '[表情-大哭]!'],
    ["'39# '#", '&#39;39# &#39;#'],
  ];
  for (const [text, html] of cases) expect(ChatMsgUtil.getHtml(written(text), 0.5)).toBe(html);
  for (const text of [
    "<img src='x'/>",
    '<a href="{eventId=5}">点</a>',
    '{eventId=5}',
    '{goodsId=1_102_1}',
    '&lt;b&gt;',
  ]) {
    const markup = parseMarkup(ChatMsgUtil.getHtml(written(text)));
    expect(markup.map(({ tag }) => tag)).toEqual(['']);
    expect(plainText(markup)).toBe(text);
  }
});

test('templates hold goods and links; what is put into them cannot add any', () => {
  const html = ChatMsgUtil.getHtml(told(1, '安妮', '1_102_20'));
  expect(plainText(parseMarkup(html))).toBe('安妮获得金币*20，去看看');
  expect(parseMarkup(html).find(({ children }) => children[0]?.text === '去看看')?.link).toBe('{"eventId":"1005"}');
  for (const name of ['<b>x</b>', '{eventId=7}', '{goodsId=1_102_1}', '},{eventId=7'])
    expect(plainText(parseMarkup(ChatMsgUtil.getHtml(told(2, name))))).toBe(name);
  expect(ChatMsgUtil.getHtml(told(1, '安妮', ''))).toContain('安妮获得，');
});

test('a link opens a function, and nothing else', () => {
  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockReturnValue();
  for (const target of [
    '{eventId=1005}',
    '{"eventId":"1005"}',
    '{"goods":"1_102_1"}',
    '{"guildId":"3"}',
    'http://x',
    '',
  ])
    ChatMsgUtil.handleLinkEvent(target);
  expect(jump.mock.calls).toEqual([[1005], [1005]]);
  jump.mockRestore();
});
