import { beforeEach, expect, test } from 'vitest';
import { host, memoryStorage } from '#engine/host';
import { files } from '#engine/load/files';
import { freshStage } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import { RefLoader } from '../tables/RefLoader';
import { Lang } from '../texts/Lang';
import { setLanguagePack } from '../texts/translate';
import { ELangServerType, ELangType, LangMgr, tranS } from './LangMgr';

let asked: string[] = [];
let served: Record<string, string> = {};

beforeEach(() => {
  freshStage();
  resetInstances();
  setLanguagePack({});
  host.storage = memoryStorage();
  asked = [];
  files.source = async address => {
    asked.push(address);
    return served[address] ?? Promise.reject(new Error('missing'));
  };
});

test('only a known language becomes a path, and its pack replaces the texts', async () => {
  const built = Lang.b25;
  served = { 'i18n/hk/hk.json': JSON.stringify({ [built]: '複製成功', 海盗: '海盜' }) };
  for (const lang of ['../../evil', 'zh_CN']) {
    LangMgr.it.saveLangType(lang);
    await LangMgr.it.setLang();
    expect(LangMgr.it.getLangType()).toBe(ELangType.zh_CN);
  }
  expect(asked).toEqual([]);

  LangMgr.it.saveLangType('hk');
  await LangMgr.it.setLang();
  expect([Lang.b25, LangMgr.it.translate('海盗'), LangMgr.it.translate('船')]).toEqual(['複製成功', '海盜', '船']);
  expect(LangMgr.it.langKey).toBe('zh_CN');
  Lang.b25 = built;
});

test('server texts: by number with their values, else as they were sent', () => {
  RefLoader.it.put({
    MailRef: [{ refId: 1, title: '欢迎{0}', desc: '', mailHead: '船长:{0}', signature: '' }],
    GameServerMsgRef: [
      { refId: 2, msg: '{0}升到{1}级' },
      { refId: 40, msg: '获得{0}' },
      { refId: 41, msg: '{0}获得{1}' },
    ],
    ErrorCodeRef: [],
    ItemRef: [{ refId: 101, type: 0, name: '钻石' }],
  });

  const { EmailTitle, EmailMsg, EmailHead, GameServerMsg, ErrorMsg } = ELangServerType;
  const cases: [Parameters<typeof tranS>[0], ELangServerType, string][] = [
    [{ refId: 1, params: ['阿杰😀'] }, EmailTitle, '欢迎阿杰'],
    [{ refId: 1, params: ['阿杰'], content: '原文' }, EmailMsg, '原文'],
    [{ refId: 1, params: ['阿杰'] }, EmailHead, '船长:{0}'],
    [{ refId: 9, content: '原文' }, EmailHead, ''],
    [{ refId: 2, params: ['阿杰', '7'] }, GameServerMsg, '阿杰升到7级'],
    [{ refId: 40, params: ['101#5'] }, GameServerMsg, '获得钻石'],
    [{ refId: 41, params: ['阿杰', '101#5'] }, GameServerMsg, '阿杰获得钻石'],
    [{ refId: 77, content: '出错了' }, ErrorMsg, '出错了'],
    [{ content: '直说' }, GameServerMsg, '直说'],
  ];
  for (const [record, kind, text] of cases) expect(tranS(record, kind), JSON.stringify(record)).toBe(text);
});
