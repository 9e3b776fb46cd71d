import { expect, test } from 'vitest';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { EQuality } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { item } from '../../content/tables/ids';
import { ErrorCode } from '../ErrorCode';
import { profile } from '../player/player';
import { TestGame, type TestPlayer } from '../testing';

/** Chance that can be repeated. */
function dice(seed = 7) {
  let state = seed;
  return () => {
    state = (state * 1_103_515_245 + 12_345) % 2 ** 31;
    return state / 2 ** 31;
  };
}

const coins = (count: number) => `1_${EItemRefId.E102}_${count}`;
const qualityOf = (game: TestGame, id: number) =>
  game.backend.world.tables.GeneralRef!.find(({ refId }) => refId === id)!.color;

async function start(money: number, seed?: number) {
  const game = new TestGame({ random: dice(seed) });
  const player = await game.enter();
  game.backend.command('addItem', coins(money));
  return { game, player };
}

/** Draws, and tells whom it hit and what the stage was before. */
function draw(player: TestPlayer, before: net.CmdLotteryInfo) {
  const { lotteryIndex, info, isNew } = player.ask(CmdCode.LotteryStart, {});
  return { hit: before.generals!.find(({ index }) => index === lotteryIndex)!, info, isNew };
}

test('10,000 draws fall as the table says, and the lucky meter keeps its promise each time', async () => {
  const { game, player } = await start(1_000_000);
  game.backend.command('level', '100'); // who knows everybody
  const { LotteryGeneralRef = [], LotteryLuckyRef = [] } = game.backend.world.tables;
  const counts: Record<number, number> = {};
  let { info } = player.ask(CmdCode.LotteryInfo, {});
  let [promises, usual] = [0, 0];
  for (let number = 0; number < 10_000; number++) {
    const meter = LotteryLuckyRef.find(({ refId }) => refId === info.luckyRound)!;
    const isFull = info.lucky + 1 === meter.lucky;
    const now = draw(player, info);
    info = now.info;
    player.envelopes.length = player.pushes.length = 0;
    if (isFull) {
      // He stands on the stage at once, and the next draw is his.
      expect(info).toMatchObject({ lucky: 0, index: [] });
      const next = draw(player, info);
      expect(qualityOf(game, next.hit.general)).toBe(meter.assignOrder);
      info = next.info;
      promises++;
      number++;
    } else if (number > 6) {
      usual++;
      const quality = qualityOf(game, now.hit.general);
      counts[quality] = (counts[quality] ?? 0) + 1;
    }
  }
  expect(promises).toBeGreaterThan(200);
  const total = LotteryGeneralRef.reduce((sum, { weight }) => sum + weight, 0);
  for (const [quality, count] of Object.entries(counts)) {
    const ofIt = LotteryGeneralRef.filter(({ refId }) => qualityOf(game, refId) === Number(quality));
    const share = ofIt.reduce((sum, { weight }) => sum + weight, 0) / total;
    expect(Math.abs(count / usual - share), `quality ${quality}`).toBeLessThan(0.02);
  }
});

test('the first draws bring whom the story needs, also after other heroes were asked for', async () => {
  const { game, player } = await start(2000);
  let { info } = player.ask(CmdCode.LotteryInfo, {});
  game.skip(600_000);
  info = player.ask(CmdCode.LotteryRefresh).info;
  const first = draw(player, info);
  expect([first.hit.general, first.isNew]).toEqual([item('hero/tiemao'), true]);
  const wholeDeal = () => {
    for (let number = 0; number < 3; number++) ({ info } = draw(player, info));
  };
  info = draw(player, draw(player, first.info).info).info;
  const qualities = info.generals!.map(({ general }) => qualityOf(game, general));
  expect(Math.max(...qualities)).toBeLessThan(EQuality.Orange); // the rare ones come later
  game.backend.command('level', '15');
  wholeDeal();
  expect(draw(player, info).hit.general).toBe(item('hero/luosha'));
});

test('on the first evening the tavern has at least seven faces, and each deal shows others', async () => {
  const facesOf = ({ generals }: net.CmdLotteryInfo) => generals!.map(({ general }) => general);
  for (let seed = 1; seed <= 5; seed++) {
    const { game, player } = await start(900, seed);
    let { info } = player.ask(CmdCode.LotteryInfo, {});
    for (let deal = 1; deal <= 3; deal++) {
      const before = facesOf(info);
      for (let number = 0; number < 3; number++) ({ info } = draw(player, info));
      const stayed = facesOf(info).filter(face => before.includes(face));
      expect(stayed.length, `deal ${deal} after seed ${seed}`).toBeLessThan(2);
    }
    game.give(EItemRefId.bDiamond, 10_000);
    for (const level of ['3', '12']) {
      game.backend.command('level', level);
      const stages = Array.from({ length: 30 }, () => facesOf(player.ask(CmdCode.LotteryRefreshCost).info));
      expect(new Set(stages.flat()).size, `level ${level}`).toBeGreaterThanOrEqual(7);
    }
  }
});

test('what is not paid for or not offered is refused, and changes nothing', async () => {
  const { game, player } = await start(100);
  const before = player.ask(CmdCode.LotteryInfo, {});
  expect(player.refusal(CmdCode.LotteryRefresh)).toBe(ErrorCode.NotAllowed);
  expect(player.refusal(CmdCode.LotteryGiveUp)).toBe(ErrorCode.NotAllowed);
  expect(player.refusal(CmdCode.LotterySetTimes, { times: 2 })).toBe(ErrorCode.NotAllowed);
  expect(player.refusal(CmdCode.LotteryAutoStart)).toBe(ErrorCode.NotAllowed);
  expect(player.ask(CmdCode.LotteryInfo, {})).toEqual(before);
  draw(player, before.info);
  expect(player.refusal(CmdCode.LotteryStart, {})).toBe(ErrorCode.NotEnoughItems);
  game.backend.command('addItem', coins(4000));
  let { info } = before;
  while (info.totalCount < 30 || info.index!.length) info = player.ask(CmdCode.LotteryStart, {}).info;
  expect(player.ask(CmdCode.LotterySetTimes, { times: 3 }).info.times).toBe(3);
  expect(player.refusal(CmdCode.LotterySetTimes, { times: 4 })).toBe(ErrorCode.NotAllowed);
});

test('the server draws by itself within the budget, and pays diamonds only until somebody wished has come', async () => {
  const { game, player } = await start(1050);
  profile(game.backend.world.player(player.playerId)!).vipLevel = 5;
  const held = (refId: number) => player.ask(CmdCode.ItemCount, { refId }).item.count;
  const settings = { multiOrder: [], multiTimes: 2, useDiamond: false, diamondOrder: [4], useTrueDiamond: false };
  player.ask(CmdCode.LotteryInfo, {});
  player.ask(CmdCode.LotteryAutoConfig, { config: { ...settings, costCoin: 600 } });
  expect(player.ask(CmdCode.LotteryAutoStart).reward!.length).toBeGreaterThan(1);
  expect(held(EItemRefId.E102)).toBe(450);

  game.give(EItemRefId.bDiamond, 100000);
  player.ask(CmdCode.LotteryAutoConfig, { config: { ...settings, useDiamond: true, costCoin: 300 } });
  const diamonds = held(EItemRefId.bDiamond);
  const { reward = [] } = player.ask(CmdCode.LotteryAutoStart);
  expect(reward.some(({ refId }) => qualityOf(game, refId) === 4)).toBe(true);
  expect(diamonds - held(EItemRefId.bDiamond)).toBeLessThan(6000);
});
