import { expect, test, vi } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { allFeatures } from './Backend';
import { dayLength, hourLength } from './calendar';
import { ErrorCode } from './ErrorCode';
import { Feature } from './Feature';
import { MemoryStore } from './store/MemoryStore';
import { readEnvelopeBody, requestFrame, TestGame, TestPlayer } from './testing';

test('a new account gets a role, and finds it again after a restart', async () => {
  const store = new MemoryStore();
  const game = new TestGame({ store });
  const clientVO = await game.clientOf('anne');
  const player = new TestPlayer(game.backend);
  expect(player.ask(CmdCode.PlayerLogin, { clientVO }).player).toBeUndefined();
  const wishes = { clientVO, nickname: ' 安\u200b妮\n', gender: 2, avatarRefId: 7 };
  const made = player.ask(CmdCode.PlayerReg, wishes).player!;
  expect(made).toMatchObject({ nickname: '安妮', gender: 2, level: 1, loginDays: 1, personality: { avatarRefId: 7 } });
  expect(player.ask(CmdCode.PlayerReg, { ...wishes, nickname: '' }).player?.playerId).toBe(made.playerId);
  player.ask(CmdCode.PlayerAppendInfoSave, { append: { key: '__proto__', value: '1' } });
  game.backend.save();

  const later = new TestGame({ store });
  const again = new TestPlayer(later.backend);
  expect(again.ask(CmdCode.PlayerLogin, { clientVO }).player).toMatchObject({ nickname: '安妮' });
  expect(again.ask(CmdCode.PlayerAppendInfo)).toEqual({ appends: [{ key: '__proto__', value: '1' }] });
  const { playerData } = await later.post('/login/check', { openId: clientVO.openId });
  expect(playerData.players).toMatchObject([{ serverId: 1, playerId: made.playerId, playerName: '安妮' }]);

  const world = JSON.parse(store.read('world')!);
  world.accounts.list[0].players = [];
  store.write('world', JSON.stringify(world));
  const older = await new TestGame({ store }).enter();
  expect(older.playerId, 'an older copy of the accounts does not know the role').toBe(made.playerId);

  store.texts.delete(`players/${made.playerId}`);
  expect((await new TestGame({ store }).enter()).session.player?.nickname).toMatch(/./); // lost, and made anew
});

test('whoever plays until the game ends has not been away before', async () => {
  const store = new MemoryStore();
  const game = new TestGame({ store });
  await game.enter();
  game.skip(2 * hourLength);
  game.backend.end();
  const later = new TestGame({ store });
  expect((await later.enter()).ask(CmdCode.OnHookInfo).useTime).toBe(0);
});

test('what somebody has done to a player’s file keeps nobody out, and copies beside it are no players', async () => {
  const store = new MemoryStore();
  const before = new TestGame({ store });
  const { playerId } = await before.enter();
  before.backend.save();
  const file = JSON.parse(store.read(`players/${playerId}`)!);
  const spoilt = { ...file, player: { ...file.player, level: 7, attrs: null }, crew: { heroes: 5 }, functions: 'all' };
  store.write(`players/${playerId}`, JSON.stringify(spoilt));
  store.write(`players/${playerId}_copy`, '{}');
  const game = new TestGame({ store });
  const newcomer = await game.enter('bob');
  expect(newcomer.playerId).toBe(playerId + 1);
  const ranks = (reader: TestPlayer) => reader.ask(CmdCode.RankInfo, { type: net.CmdRankType.rank_lv, index: 1 });
  const { totalSize } = ranks(newcomer);
  expect(newcomer.ask(CmdCode.OtherPlayerInfo, { targetId: playerId }).info.level).toBe(7);
  expect((await game.enter()).ask(CmdCode.GeneralList).generals).toHaveLength(1);

  const deeper = {
    ...file,
    player: { ...file.player, lastLoginTime: 1e20 },
    crew: { heroes: { 1000001: null, ...file.crew.heroes } },
  };
  store.write(`players/${playerId}`, JSON.stringify(deeper));
  const later = await new TestGame({ store }).enter('bob');
  expect(later.ask(CmdCode.OtherPlayerInfo, { targetId: playerId }).info.generals).toHaveLength(1);
  store.write(`players/${playerId}`, JSON.stringify({ ...file, crew: { heroes: { 7: 'x', 8: 'x' } } }));
  const last = new TestGame({ store });
  expect(ranks(await last.enter('bob')).totalSize, 'others stand in the list without him').toBe(totalSize - 1);
  expect(last.errors.splice(0).length).toBeGreaterThan(0);
});

test('a file that cannot be written keeps no other from the disk', async () => {
  const store = new MemoryStore();
  const game = new TestGame({ store });
  const ids = [(await game.enter()).playerId, (await game.enter('bob')).playerId];
  for (const id of ids) game.backend.command(`level@${id}`, 5);
  const locked = new Error('it is locked');
  const write = vi.spyOn(store, 'write').mockImplementation((key, text) => {
    if (key === `players/${ids[0]}`) throw locked;
    store.texts.set(key, text);
  });
  const saved = () => {
    game.backend.save();
    return ids.map(id => !!store.read(`players/${id}`)?.includes('"level":5'));
  };
  expect([saved(), game.errors.splice(0)]).toEqual([[false, true], [locked]]);
  const rolling = JSON.stringify(await game.post('/notice', { type: 3 }));
  expect(rolling, 'those who play know it').toContain('记不住');
  write.mockRestore();
  expect(saved()).toEqual([true, true]);
});

test('only who has passed the login check gets in, and only on open servers', async () => {
  const game = new TestGame();
  const clientVO = await game.clientOf('anne');
  const { openId } = await game.clientOf('bob');
  const login = (changes: Partial<net.CmdClientVO>) =>
    new TestPlayer(game.backend).refusal(CmdCode.PlayerLogin, { clientVO: { ...clientVO, ...changes } });
  for (const changes of [{ sign: '' }, { openId }, { loginCheckTime: game.time - 1 }, { openId: '0' }])
    expect(login(changes)).toBe(ErrorCode.LoginFailed);
  expect([login({ serverId: 4 }), login({ serverId: 99 })]).toEqual([ErrorCode.ServerClosed, ErrorCode.ServerClosed]);
  game.pass(dayLength);
  expect(login({})).toBe(ErrorCode.LoginFailed);
});

test('a player has one connection', async () => {
  const game = new TestGame();
  const first = await game.enter();
  const onOtherServer = await game.enter('anne', 2);
  const second = await game.enter();
  expect([first.isCutOff, second.isCutOff, onOtherServer.isCutOff]).toEqual([true, false, false]);
  expect(first.heard(CmdCode.PlayerKickBc)).toEqual([{ type: 0 }]);
  const back = new TestPlayer(game.backend);
  expect(back.reconnect(first)).toEqual({ result: false, messages: [] });
});

test('a session goes on over another connection: what was missed is told, and nothing is done twice', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const seen = player.envelopes.at(-1)!.serverIndex;
  const give = requestFrame(CmdCode.GmCommand, 50, { command: 'addItem', arg: '1_101_5' });
  player.line.receive(give);
  player.line.closed();
  game.backend.command('push', { code: CmdCode.WorldLvBc, fields: { worldLv: 30 } });

  const back = new TestPlayer(game.backend);
  const { result, messages } = back.reconnect(player, seen);
  expect(result).toBe(true);
  const missed = messages.map(message => back.read(message));
  expect(missed.map(({ messageId, clientIndex }) => [messageId, clientIndex])).toEqual([
    [70000, 50],
    [6601, 0],
  ]);
  back.line.receive(give);
  // Only the reply: the counts that came along with it may be old by now.
  expect([missed[0].appendData?.appendItem[0].id, back.envelopes.at(-1)]).toEqual([
    1105,
    { ...missed[0], appendData: undefined },
  ]);
  expect(back.ask(CmdCode.ItemCount, { refId: 101 }).item.count).toBe(5);

  // The old messages are gone after a while, and so is the session without a line.
  game.pass(11 * 60_000);
  const late = new TestPlayer(game.backend);
  expect(late.reconnect(player, seen).result).toBe(false);
  back.line.closed();
  game.pass(11 * 60_000);
  expect(late.reconnect(player, back.envelopes.at(-1)!.serverIndex).result).toBe(false);
});

test('requests that cannot be answered are refused, and bytes that are none end the connection', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const stranger = new TestPlayer(game.backend);
  expect(stranger.refusal(CmdCode.PlayerAppendInfo)).toBe(ErrorCode.SessionEnded);
  expect(player.refusal(CmdCode.AdInfo)).toBe(ErrorCode.NotBuilt);
  // Cut between two fields, the body is missing.
  expect(player.refusal(CmdCode.PlayerAppendInfoSave, null as never)).toBe(ErrorCode.BadRequest);
  expect(player.refusal(CmdCode.PlayerAppendInfoSave, { append: {} } as never)).toBeUndefined();
  const whole = requestFrame(CmdCode.PlayerAppendInfoSave, 90, { append: { key: 'a', value: 'b' } });
  let other = await game.enter('bob');
  for (let cut = 0; cut < whole.length; cut++) {
    const back = new TestPlayer(game.backend);
    expect(back.reconnect(other).result).toBe(true);
    back.line.receive(whole.subarray(0, cut));
    expect(back.isCutOff || !back.envelopes.at(-1)!.result, `cut after ${cut} bytes`).toBe(true);
    other = back;
  }
});

test('noise stops nobody, and no player loses his session by it', async () => {
  const game = new TestGame();
  const player = await game.enter();
  let noisy = await game.enter('bob');
  let state = 1;
  const noise = () => (state = (state * 48271) % 2147483647) % 256;
  let cuts = 0;
  for (let round = 0; round < 5000; round++) {
    const frame = requestFrame(CmdCode.GmCommand, round + 100, { command: 'addItem', arg: '1_101_5' });
    for (let count = 0; count < 1 + (round % 4); count++) frame[noise() % frame.length] = noise();
    noisy.line.receive(frame);
    if (!noisy.isCutOff) continue;
    cuts++;
    const back = new TestPlayer(game.backend);
    expect(back.reconnect(noisy).result).toBe(true);
    noisy = back;
  }
  expect(cuts).toBeGreaterThan(100);
  expect(player.ask(CmdCode.ItemCount, { refId: 101 }).item.count).toBe(0);
});

test('what is refused or fails has changed nothing and told nobody', async () => {
  const shop = new Feature('shop');
  const data = shop.data({ bought: 0 });
  shop.handle(CmdCode.ShopPurchaseItem, (player, { count }, context) => {
    data(player).bought += count;
    context.give([{ refId: 5, count }]);
    for (const other of context.world.online())
      context.for(other).push(CmdCode.WorldLvBc, { worldLv: count, expRate: 0 });
    if (count === 3) throw new Error('a mistake');
    context.pay([{ refId: 101, count }]);
    return { item: { refId: 5, purchaseTimes: data(player).bought }, reward: [] };
  });
  shop.handle(CmdCode.AdInfo, (_, _request, context) => {
    context.give([{ refId: 5, count: 1 }]);
    return context.refuse('That was a mistake');
  });
  const others = allFeatures.filter(({ handlers }) => !handlers.has(CmdCode.ShopPurchaseItem));
  const game = new TestGame({ features: [...others, shop] });
  const [anne, bob] = [await game.enter('anne'), await game.enter('bob')];
  game.backend.command(`addItem@${anne.playerId}`, '1_101_3');
  const buy = (count: number) => ({ shopId: 1, shopItemRefId: 5, count });
  anne.pushes.length = 0;
  expect(anne.refusal(CmdCode.ShopPurchaseItem, buy(4))).toBe(ErrorCode.NotEnoughDiamonds);
  expect(anne.refusal(CmdCode.ShopPurchaseItem, buy(-4))).toBe(ErrorCode.BadRequest);
  expect(anne.refusal(CmdCode.ShopPurchaseItem, buy(3))).toBe(ErrorCode.ServerError);
  expect(game.errors.splice(0)).toEqual([new Error('a mistake')]);
  const advert = { cmdCode: [Number(CmdCode.AdInfo)], last: false };
  expect(anne.ask(CmdCode.PlayerAllData, advert), 'asked for with other first data').toEqual({ data: [] });
  expect([anne.pushes, bob.pushes]).toEqual([[], []]);

  expect(anne.ask(CmdCode.ShopPurchaseItem, buy(2)).item.purchaseTimes).toBe(2);
  expect(anne.heard(CmdCode.ItemBc).flatMap(({ itemList }) => itemList.map(item => [item.refId, item.count]))).toEqual([
    [5, 2],
    [101, 1],
  ]);
  expect(bob.heard(CmdCode.WorldLvBc)).toEqual([{ worldLv: 2, expRate: 0 }]);
});

test('first data come from the same handlers; long replies are compressed', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const value = 'long '.repeat(1000);
  player.ask(CmdCode.PlayerAppendInfoSave, { append: { key: 'a', value } });
  const endless = { append: { key: 'b', value: value.repeat(100) } };
  expect(player.refusal(CmdCode.PlayerAppendInfoSave, endless)).toBe(ErrorCode.BadRequest);
  const codes = [CmdCode.AdInfo, CmdCode.PlayerAppendInfo, CmdCode.ItemCount, CmdCode.PlayerDoneInfo].map(Number);
  const { data } = player.ask(CmdCode.PlayerAllData, { cmdCode: [...codes, ...codes], last: false });
  expect(data.map(({ cmdCode }) => cmdCode)).toEqual([1010, 1021]);
  expect(readEnvelopeBody({ messageId: 1010, data: data[0].data } as net.ServerCmdData)).toEqual({
    appends: [{ key: 'a', value }],
  });
  const envelope = player.envelopes.at(-1)!;
  expect([envelope.compress, envelope.data.length < 500]).toEqual([true, true]);
});

test('hours and days pass for all, also for who is away, and the clock can be moved', async () => {
  const calls: string[] = [];
  const diary = new Feature('diary');
  diary.on('hourly', (_player, _context, hours) => void calls.push(`${hours} h`));
  diary.on('daily', (_player, _context, days) => void calls.push(`${days} d`));
  const game = new TestGame({ features: [...allFeatures, diary] });
  const player = await game.enter();
  const hours = () => player.heard(CmdCode.HourRefreshBc).map(({ hour }) => hour);
  player.ask(CmdCode.PlayerDoneInfoSave, { doneVo: { key: 1, value: 5 } });
  game.skip(hourLength);
  expect([calls.splice(0), hours()]).toEqual([['1 h'], [11]]);
  game.skip(14 * hourLength);
  expect([calls.splice(0), hours()]).toEqual([
    ['14 h', '1 d'],
    [11, 0, 1],
  ]);
  expect(player.heard(CmdCode.HeartBeat)).toHaveLength(2);
  expect(player.ask(CmdCode.PlayerDoneInfo)).toEqual({ doneVos: [] });

  player.line.closed();
  game.pass(11 * 60_000);
  game.skip(3 * dayLength);
  expect(calls).toEqual([]);
  expect((await game.enter()).session.player?.loginDays).toBe(3);
  expect(calls).toEqual(['72 h', '3 d']);
});

test('testers’ commands work only where they are allowed', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const order = (command: string, arg?: string) => player.refusal(CmdCode.GmCommand, { command, arg });
  const orders = [
    order('level', '50'),
    order('openAllFunc'),
    order('sendSystemMsg', '起风了'),
    order('addItem', '1_1125_2'),
  ];
  expect(orders).toEqual([undefined, undefined, undefined, undefined]);
  expect([order('subItem', '1_1125_3'), order('nonsense')]).toEqual([
    ErrorCode.NotEnoughItems,
    ErrorCode.UnknownCommand,
  ]);
  expect(player.heard(CmdCode.PlayerInfoBc)).toMatchObject([{ attrs: [{ key: 'level', int64Value: 50 }] }]);
  expect(player.heard(CmdCode.FuncOpenBc)[0].refIds).toContain(3900);
  // What the console gets wrong leaves the servers as they were.
  const wrong = { clock: 1e300, activity: { activityId: 'x', extJsons: 5 } };
  for (const [name, argument] of Object.entries(wrong)) expect(() => game.backend.command(name, argument)).toThrow();
  game.pass(1000);
  expect(player.ask(CmdCode.GetDynamicActivityInfo).dynamicActivityInfo.length).toBeGreaterThan(0);
  const strict = await new TestGame({ gm: false }).enter();
  expect(strict.refusal(CmdCode.GmCommand, { command: 'level', arg: '50' })).toBe(ErrorCode.NotAllowed);
});

test('there are others on the servers, whose cards can be seen', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const others = game.backend.command('players') as net.CmdPlayerDescVO[];
  expect(others.length).toBeGreaterThanOrEqual(200);
  expect(new Set(others.map(({ nickname }) => nickname)).size).toBe(others.length);
  const { playerId, nickname } = others.find(({ online }) => !online)!;
  expect(player.ask(CmdCode.OtherPlayerInfo, { targetId: playerId }).info).toMatchObject({ nickname, online: false });
  expect(player.refusal(CmdCode.OtherPlayerInfo, { targetId: 5 })).toBe(ErrorCode.NotFound);
});
