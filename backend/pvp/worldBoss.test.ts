import { expect, test } from 'vitest';
import { EInsType } from '#combat/enums';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { TestGame, type TestPlayer } from '../testing';

const minute = 60_000;

async function hunt(subActivityId = 'world-boss-101', random = Math.random) {
  const game = new TestGame({ random });
  const player = await game.enter();
  for (const [command, argument] of [['level', '50'], ['openAllFunc'], ['crew', '5']])
    game.backend.command(command, argument);
  const pass = (ms: number) => {
    for (let passed = 0; passed < ms; passed += 100) game.pass(100);
  };
  const enter = () => player.ask(CmdCode.WorldBossEnter, { subActivityId }).data;
  const boss = (who = player) =>
    who.ask(CmdCode.WorldBossInfo, {}).infos.find(each => each.subActivityId === subActivityId)!;
  const hit = ({ sprites }: net.CmdInsData, damage: number, who: TestPlayer = player) => {
    const own = sprites.find(({ playerId }) => playerId === who.playerId)!;
    const beast = sprites.find(({ playerId }) => !playerId)!;
    const blow = { leech: 0, miss: false, crit: false, block: false, baseAtk: 0, atk: 0 };
    who.ask(CmdCode.DamageApply, { vo: [{ ...blow, atkSpriteId: own.uid, tarSpriteId: beast.uid, damage }] });
  };
  return { game, player, pass, enter, boss, hit, subActivityId };
}

test('one try for a boss, however often one comes back; his end brings a prize by rank, and he is back later', async () => {
  const { game, player, pass, enter, boss, hit, subActivityId } = await hunt();
  const data = enter();
  expect(data.players.length).toBeGreaterThan(5); // others were here before
  const life = boss().hpRate;
  expect(life).toBeLessThan(10_000);
  pass(10_000);
  expect(boss().innerCount).toBeGreaterThan(data.players.length);
  expect(boss()).toMatchObject({ enterIds: [player.playerId] });
  expect(boss().hpRate).toBeLessThan(life);

  player.ask(CmdCode.WorldBossLeave, { subActivityId });
  const again = enter();
  hit(again, 1e12);
  const [end] = player.heard(CmdCode.WorldBossEndBc);
  expect(end).toMatchObject({ subActivityId, rank: 1 });
  expect(end.reward.length).toBeGreaterThan(0);
  expect(player.heard(CmdCode.WorldBossRankBc).at(-1)?.myRank?.myScore).toBe(end.damage);
  expect(boss()).toMatchObject({ hpRate: 0, enterIds: [], innerCount: 0 });
  expect(player.refusal(CmdCode.WorldBossEnter, { subActivityId })).toBeDefined();
  const { records } = player.ask(CmdCode.WorldBossRecord, { subActivityId });
  expect(records[0].damage).toBe(end.damage);

  player.pushes.length = 0;
  game.skip(8 * minute + 1);
  pass(200);
  const news = player.heard(CmdCode.WorldBossChangeBc).flatMap(({ info }) => info);
  expect(news).toEqual([expect.objectContaining({ subActivityId, hpRate: 10_000 })]);
  enter();
  player.ask(CmdCode.WorldBossLeave, { subActivityId });
  expect(player.refusal(CmdCode.WorldBossEnter, { subActivityId: 'world-boss-102' })).toBeDefined(); // two tries a day
});

test('with a VIP multiple one pays as many tries, and gets as many prizes', async () => {
  const win = async (times: number) => {
    const { game, player, enter, hit } = await hunt('world-boss-101', () => 0.5);
    game.give(EItemRefId.VipExp, 10000000);
    player.ask(CmdCode.VipMultiRewardSet, { type: EInsType.WorldBoss, times });
    hit(enter(), 1e12);
    const [{ reward }] = player.heard(CmdCode.WorldBossEndBc);
    return { reward, next: player.refusal(CmdCode.WorldBossEnter, { subActivityId: 'world-boss-102' }) };
  };
  const [plain, double] = [await win(1), await win(2)];
  expect(double.reward).toMatchObject(plain.reward.map(({ refId, count }) => ({ refId, count: 2 * count })));
  expect(plain.next).toBeUndefined();
  expect(double.next).toBeDefined(); // two tries a day
});

test.each(['left', 'closed the page', 'fallen asleep over it'])(
  'whoever has %s gets his part by mail when the others have finished',
  async how => {
    const { player, pass, enter, hit, subActivityId, game } = await hunt();
    hit(enter(), 5000);
    game.backend.command('bosses', '0.5');
    if (how === 'left') player.ask(CmdCode.WorldBossLeave, { subActivityId });
    if (how === 'closed the page') player.line.closed();
    pass(170_000);
    const later = await game.enter();
    const { infos } = later.ask(CmdCode.WorldBossInfo, {});
    expect(infos.find(each => each.subActivityId === subActivityId)).toMatchObject({ hpRate: 0 });
    const shown = player.heard(CmdCode.WorldBossEndBc).map(({ reward }) => reward.length > 0);
    expect(shown).toEqual(how === 'fallen asleep over it' ? [true] : []); // he finds the window when he wakes
    expect(JSON.stringify(later.ask(CmdCode.EmailList))).toContain('刺鲀大王');
  },
);

test('a neutral boss is held by who struck first, then by whoever beats him, as long as he stays', async () => {
  const { player, enter, boss, hit, pass, subActivityId } = await hunt('world-boss-301');
  const beatHolder = () => {
    const data = enter();
    const { holder = 0 } = boss();
    expect([0, player.playerId]).not.toContain(holder);
    const own = data.sprites.find(({ playerId }) => playerId === player.playerId)!;
    const blow = { leech: 0, miss: false, crit: false, block: false, baseAtk: 0, atk: 0, damage: 1e9 };
    for (const { uid } of data.sprites.filter(({ playerId }) => playerId === holder))
      player.ask(CmdCode.DamageApply, { vo: [{ ...blow, atkSpriteId: own.uid, tarSpriteId: uid }] });
    expect(boss().holder).toBe(player.playerId);
    return data;
  };
  beatHolder();
  player.ask(CmdCode.WorldBossLeave, { subActivityId });
  pass(5000);
  const data = beatHolder();
  pass(300);
  const heard = player.heard(CmdCode.WorldBossChangeBc).at(-1)!.info[0];
  expect(heard).toMatchObject({ subActivityId, holder: player.playerId });
  hit(data, 1e12);
  expect(player.heard(CmdCode.WorldBossEndBc)[0]).toMatchObject({ rank: 1, desc: { playerId: player.playerId } });
});

test('servers that join hunt together from midnight on', async () => {
  const { game, player } = await hunt();
  const info = () => player.ask(CmdCode.WorldBossInfo, {});
  game.backend.command('joinServers');
  expect([info().serverId, info().infos.some(({ subActivityId }) => subActivityId === 'world-boss-401')]).toEqual([
    [],
    false,
  ]);
  game.skip(24 * 60 * minute);
  expect(info().serverId.length).toBeGreaterThan(1);
  expect(info().infos.every(({ subActivityId }) => subActivityId >= 'world-boss-4')).toBe(true);
});

test('a crew that has fallen stands up for a price, or at the landing for nothing', async () => {
  const { game, player, enter, pass } = await hunt();
  game.backend.command('addItem', '1_101_100');
  const { sprites } = enter();
  player.ask(CmdCode.SceneEnter, { refId: 201 });
  const own = sprites.filter(({ playerId }) => playerId === player.playerId);
  const centerPos = { x: 768, y: 900, dir: 0 };
  const fall = () => player.ask(CmdCode.DeadSync, { vos: own.map(({ uid }) => ({ uid })), centerPos });
  expect(player.refusal(CmdCode.Rebirth)).toBeDefined();
  fall();
  expect(player.refusal(CmdCode.Rebirth)).toBeUndefined();
  fall();
  pass(2000); // so long his window takes to open
  player.ask(CmdCode.MoveSync, { centerPos, vos: own.map(({ uid, labile }) => ({ uid, hp: labile.hp })) });
  expect(player.refusal(CmdCode.Rebirth)).toBeDefined();
  fall();
  game.backend.command('bosses', '0.0001');
  pass(2000);
  expect([player.heard(CmdCode.WorldBossEndBc).length, !!player.refusal(CmdCode.Rebirth)]).toEqual([1, true]);
});
