import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { expect, test, vi } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { MemoryStore } from '../store/MemoryStore';
import { TestGame } from '../testing';

const configPath = '/infocenter/static3/hw/upgrade/json/main/veruvada01.json';
const configOf = async (game: TestGame) => (await game.post(configPath)).resourcesUpdateConfigV3.gameConfig;

test('the game configuration leads to the services of the same origin, and can be changed', async () => {
  const game = new TestGame();
  const config = await configOf(game);
  const addresses = [
    config.bridgeUrl + config.registerUrl,
    config.bridgeUrl + config.loginUrl,
    config.bridgeUrl + config.iapProduceIdsUrl,
    config.checkUserLoginUrl,
    config.noticeUrl,
    config.payCheckCallUrl,
  ];
  for (const address of addresses) {
    expect(address).toMatch(/^http:\/\/127\.0\.0\.1:8080\/\w/);
    expect(await game.post(new URL(address).pathname), address).toBeTruthy();
  }
  game.backend.command('config', { audit: true, channel: { autoEnterSever: '1' } });
  expect(await configOf(game)).toMatchObject({ audit: true, channelJsonConfigs: { autoEnterSever: '1', openGM: '0' } });
  expect(await game.backend.http('/index.html', '')).toBeNull();
});

test('accounts: a name once, the right password only, and none of them stored', async () => {
  const store = new MemoryStore();
  const game = new TestGame({ store });
  const post = (path: string, userName: string, password: string) =>
    game.post(`/account/${path}`, { userName, password });
  const { openId } = await post('register', 'a&b=c', 'p=&+ 密');
  expect(openId).toMatch(/^\w{32}$/);
  const refused = { code: -100, desc: expect.stringMatching(/./) };
  expect(await post('register', 'a&b=c', 'other')).toEqual(refused);
  expect(await post('register', ' ', 'x')).toEqual(refused);
  expect(await post('login', 'a&b=c', 'p=&+ 密')).toMatchObject({ code: 1, openId });
  expect(await post('login', 'a&b=c', 'p=')).toEqual(refused);
  expect(await post('login', '__proto__', 'x')).toEqual(refused);
  expect(await game.post('/login/check', { openId: '0' })).toEqual({ resultCode: 0 });
  game.backend.save();
  expect([...store.texts.values()].join()).not.toContain('密');
});

test('an account that cannot be kept is none, and its name stays free', async () => {
  const store = new MemoryStore();
  const game = new TestGame({ store });
  const register = () => game.post('/account/register', { userName: 'anne', password: 'secret' });
  const full = new Error('the disk is full');
  vi.spyOn(store, 'write').mockImplementationOnce(() => {
    throw full;
  });
  expect(await register()).toMatchObject({ code: -100, desc: expect.stringMatching(/./) });
  expect([game.errors.splice(0), (await register()).code]).toEqual([[full], 1]);
});

test('the login check brings servers with this address, and the login notice', async () => {
  const game = new TestGame();
  const { openId } = await game.clientOf('anne');
  const { serverData, noticeData } = await game.post('/login/check', { openId });
  expect(serverData.serverList[0]).toMatchObject({ id: 1, state: 2, address: '127.0.0.1', port: 8080, extend: '{}' });
  const [notice] = noticeData.noticeList;
  expect(JSON.parse(notice.content).list[0]).toMatchObject({ content: expect.stringContaining('橘') });
  expect(Number(notice.startTime) * 1000).toBeLessThanOrEqual(game.time);

  const player = await game.enter();
  player.ask(CmdCode.GmCommand, { command: 'sendRollNotice', arg: '起风了' });
  expect(player.heard(CmdCode.PlayerNoticeNewBc).map(({ languageCode }) => languageCode)).toContain('zh_CN');
  const rolling = () => game.post('/notice', { type: 3 });
  expect(JSON.parse((await rolling()).noticeList[0].content)).toMatchObject({ list: [{ content: '起风了' }] });
  game.skip(600_001);
  expect(await rolling()).toEqual({ noticeList: [] });
});

test('log records are kept in order, damaged batches refused', async () => {
  const game = new TestGame();
  const record = (event: string) => ({
    headers: { product: 'hw' },
    body: JSON.stringify({ log_name: 'client_event', event_type: event }),
  });
  const send = (body: string) => game.backend.http('/flume', body);
  expect(await send(JSON.stringify([record('open_app'), record('engine_init')]))).toMatchObject({ status: 200 });
  expect(await send('[{')).toMatchObject({ status: 400 });
  expect(game.backend.command('logs')).toMatchObject([{ product: 'hw', event_type: 'open_app' }, {}]);
  expect(game.backend.command('logs', 'engine_init')).toHaveLength(1);
});

test('an order is paid once, by tokens or by a signed word from the sandbox', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const [product] = await game.post('/pay/products', { channelKey: 'local' });
  const { rechargeId: productId, price, originalDiamond } = JSON.parse(product.payConfig);
  const wish = { payType: product.payType, productId, payChannelId: product.id, payAmount: String(price), buyNum: 1 };
  const order = () => player.ask(CmdCode.GetGameOrderId, { ...wish, payCurrency: 'CNY' }).gameOrderId;
  expect(player.refusal(CmdCode.GetGameOrderId, { ...wish, payAmount: '1', payCurrency: '' })).toBe(
    ErrorCode.BadRequest,
  );

  const { sandboxAppKey } = await configOf(game);
  const pay = (custom: string, key = sandboxAppKey, payAmount = price) => {
    const fields = { serverId: 1, playerId: player.playerId, orderId: 'o1' };
    const text = `serverId=1&playerId=${player.playerId}&orderId=o1&gameAppKey=${key}`;
    const serverSign = bytesToHex(md5(utf8ToBytes(text)));
    return game.post('/pay/check', { ...fields, custom, payAmount, serverSign });
  };
  const custom = order();
  const refused = { code: 0, message: expect.any(String) };
  expect([await pay(custom, 'wrong'), await pay(custom, sandboxAppKey, 1)]).toEqual([refused, refused]);
  expect(player.heard(CmdCode.PaySuccessBc)).toEqual([]);
  expect([await pay(custom), await pay(custom)]).toMatchObject([{ code: 1 }, { code: 1 }]); // told twice, paid once
  expect(player.heard(CmdCode.PaySuccessBc)).toMatchObject([
    { payChannelInfo: { key: String(productId), payTimes: 1 } },
  ]);
  const diamonds = () => player.ask(CmdCode.ItemCount, { refId: 101 }).item.count;
  expect(diamonds()).toBe(originalDiamond * 2); // the first time brings as many again

  const token = { payType: product.payType, productId, gameOrderId: order() };
  expect(player.refusal(CmdCode.PayToken, token)).toBe(ErrorCode.NotEnoughItems);
  game.backend.command('addItem', `1_1125_${price}`);
  player.ask(CmdCode.PayToken, token);
  expect(player.refusal(CmdCode.PayToken, token)).toBe(ErrorCode.NotFound);
  expect(await pay(token.gameOrderId)).toEqual(refused);
  expect(diamonds()).toBe(originalDiamond * 3);
  expect(player.ask(CmdCode.ProductInfo)).toMatchObject({ payTimes: 2, cumulCharge: price * 2 });
});

test('values of a device', async () => {
  const game = new TestGame();
  const entry = { deviceId: 'd', configKey: 'k' };
  expect(await game.post('/game_env/client/get.do', entry)).toMatchObject({ succeed: false });
  await game.post('/game_env/client/add.do', { ...entry, configValue: '5' });
  expect(await game.post('/game_env/client/get.do', entry)).toEqual({ succeed: true, content: { k: '5' } });
});

test('the notice of the week tells what the calendar opens, with the days of whoever has a captain', async () => {
  const game = new TestGame(); // a Monday
  const { openId } = await game.clientOf('anne');
  const week = async () => {
    const { noticeData } = await game.post('/login/check', { openId });
    const pages: { title: string; content: string }[] = JSON.parse(noticeData.noticeList[0].content).list;
    const { content } = pages.find(({ title }) => title === '本周活动')!;
    return content.replace(/<br>/g, '\n').replace(/<.*?>/g, '');
  };
  expect(await week()).toMatch(/今天，周一\n20:30—21:00 群岛争霸（45级）\n/);
  const player = await game.enter();
  expect(await week()).toMatch(/周二：夏日海滩开始，20:30 群岛争霸，20:30 火山争夺\n/);
  player.ask(CmdCode.GmCommand, { command: 'openAllFunc', arg: '' });
  game.skip(2 * 24 * 3_600_000);
  expect(await week()).toMatch(/今天，周三\n夏日海滩：还有1天\n幸运大转盘：还有1天\n20:30—21:00 群岛争霸\n/);
  expect(await week()).toMatch(/周日：(?!.*争霸)/);
});
