import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { power } from '../../content/balance/balance';
import { item } from '../../content/tables/ids';
import { ErrorCode } from '../ErrorCode';
import { readGoods } from '../items/rewardKey';
import { TestGame } from '../testing';

const minute = 60_000;

async function enter() {
  const game = new TestGame();
  const player = await game.enter();
  for (const [command, argument] of [['level', '40'], ['openAllFunc'], ['crew', '5']])
    game.backend.command(command, argument);
  const info = () => player.ask(CmdCode.ArenaInfo);
  /** Moves the servers' clock to a phase of the season. */
  const goTo = (phase: keyof net.CmdArenaStatue, more = 0) =>
    game.backend.command('clock', new Date(info().statue[phase] + more));
  const fell = (uids: readonly number[], by: number) =>
    player.ask(CmdCode.DamageApply, {
      vo: uids.map(tarSpriteId => ({
        atkSpriteId: by,
        tarSpriteId,
        damage: 1e12,
        leech: 0,
        miss: false,
        crit: false,
        block: false,
        baseAtk: 0,
        atk: 0,
      })),
    });
  const sides = ({ sprites }: net.CmdInsData) => {
    const [own, others] = [true, false].map(isOwn =>
      sprites.filter(({ playerId }) => playerId >= 1_000_001 === isOwn).map(({ uid }) => uid),
    );
    return { own, others };
  };
  /** Fights the next match, and tells how many times as strong the opponent was. */
  const meet = (wins: (share: number) => boolean) => {
    const { self, target, data } = player.ask(CmdCode.ArenaMatch);
    const share = target!.power / self!.power;
    player.ask(CmdCode.InsStart, { uid: data.uid });
    const { own, others } = sides(data);
    if (wins(share)) fell(others, own[0]);
    player.ask(CmdCode.ArenaLeave);
    return share;
  };
  return { game, player, info, goTo, fell, sides, meet };
}

test('a match is judged by its hits, and counts for the season', async () => {
  const { player, info, fell, sides } = await enter();
  const before = info().infos;
  const match = player.ask(CmdCode.ArenaMatch);
  const { own, others } = sides(match.data);
  expect([own.length, others.length > 2, match.self.score]).toEqual([5, true, before.score]);
  player.ask(CmdCode.SceneLeave); // from the islands
  player.ask(CmdCode.InsStart, { uid: match.data.uid });
  fell(others, own[0]);
  const { win, oldScore, curScore, reward } = player.ask(CmdCode.ArenaLeave);
  expect([win, curScore - oldScore, reward.length > 1]).toEqual([true, 40, true]);
  expect(info().infos).toMatchObject({ win: 1, lose: 0, score: curScore });
  expect(player.refusal(CmdCode.ArenaLeave)).toBe(ErrorCode.NotFound);

  player.ask(CmdCode.ArenaMatch);
  expect(player.ask(CmdCode.ArenaLeave)).toMatchObject({ win: false, curScore: oldScore + 10 });
});

test('no opponent is far stronger as long as there is another, and until the first victory all are weaker', async () => {
  const { game, player, meet } = await enter();
  game.backend.command('level', '46');
  game.backend.command('generalMax', '48');
  player.ask(CmdCode.SceneLeave); // from the islands
  expect(Math.max(...[false, false, true].map(wins => meet(() => wins)))).toBeLessThan(0.8);
  expect(Math.max(...[false, false].map(wins => meet(() => wins)))).toBeLessThan(1.25);
});

test('on the day the arena opens to him, an ordinary captain wins about every second of ten matches', async () => {
  const { game, player, meet } = await enter();
  game.skip(3 * 24 * 60 * minute);
  game.backend.command('level', '35');
  game.backend.command('generalMax', '37');
  game.give(item('arena-count'), 10);
  player.ask(CmdCode.SceneLeave); // from the islands
  const met = Array.from({ length: 10 }, () => meet(share => share < 1));
  const shares = met.map(share => share.toFixed(2)).join(' ');
  const won = met.filter(share => share < 1).length;
  expect(won, shares).toBeGreaterThanOrEqual(4);
  expect(won, shares).toBeLessThanOrEqual(7);
  expect(Math.max(...met)).toBeLessThan(1.25);
  expect(Math.min(...met), 'nobody whom it is no honour to beat').toBeGreaterThan(0.5);
});

test('whoever comes with a crew too weak for anybody meets the weakest', async () => {
  const { meet } = await enter();
  expect(Math.max(...Array.from({ length: 3 }, () => meet(() => false)))).toBeLessThan(2);
});

test('whoever is too weak for the ranks begins with others whom he can beat', async () => {
  const { game, player } = await enter();
  game.backend.command('level', 30);
  game.backend.command('generalMax', '30');
  const met = Array.from({ length: 3 }, () => {
    const { target } = player.ask(CmdCode.ArenaMatch);
    player.ask(CmdCode.ArenaLeave);
    return target!.power;
  });
  expect(Math.max(...met)).toBeLessThan(power(30));
});

test('what the season brings: stages once, places after its last match, and a new beginning', async () => {
  const { game, player, info, goTo } = await enter();
  game.backend.command('arena', '1200');
  const stage = (stageId: number) => player.refusal(CmdCode.ArenaStageReward, { stageId });
  expect([stage(3), stage(3), stage(4)]).toEqual([undefined, ErrorCode.AlreadyTaken, ErrorCode.Explained]);
  expect(player.refusal(CmdCode.ArenaRankReward)).toBe(ErrorCode.Explained);
  const match = player.ask(CmdCode.ArenaMatch);
  goTo('endRankTime', minute);
  expect(player.ask(CmdCode.ArenaFinalLeave)).toBeDefined(); // cut off by the end, it counts for nothing
  expect(match.self.score).toBe(info().infos.score);
  expect(player.refusal(CmdCode.ArenaMatch)).toBe(ErrorCode.Explained);
  expect([player.refusal(CmdCode.ArenaRankReward), player.refusal(CmdCode.ArenaRankReward)]).toEqual([
    undefined,
    ErrorCode.Explained,
  ]);
  game.skip(24 * 60 * minute);
  expect(info().infos).toMatchObject({ score: 500, rewardStages: [], rankReward: false });
});

test('what nobody has taken when the season turns comes by letter, once, also after weeks', async () => {
  const { game, player, info, goTo } = await enter();
  goTo('endRankTime', minute);
  const { rankInfos } = player.ask(CmdCode.RankInfo, { type: net.CmdRankType.rank_arena, index: 1 });
  const score = rankInfos[9].playerScore; // the same as somebody stronger
  game.backend.command('arena', String(score));
  player.ask(CmdCode.ArenaStageReward, { stageId: 3 });
  const { rank } = info().infos;
  game.skip(15 * 24 * 60 * minute);
  const letters = () => player.ask(CmdCode.EmailList).email.filter(({ i18n }) => i18n.title.refId === 14);
  info();
  const [{ i18n, attachment }, ...more] = letters();
  const { ArenaRankRewardRef = [], ArenaStageRef = [] } = game.backend.world.tables;
  const ofPlace = ArenaRankRewardRef.find(({ type, min, max }) => type === 1 && min <= rank && rank <= max)!;
  const ofStages = ArenaStageRef.filter(({ lv, min, reward }) => reward && min <= score && lv !== 3);
  expect([more, i18n.content.params]).toEqual([[], [String(rank)]]);
  expect(readGoods(attachment)).toEqual(readGoods([ofPlace, ...ofStages].map(({ reward }) => reward).join('#')));
});

test('a final is entered in its time, goes on without the player steering anybody, and ends with a place', async () => {
  const { game, player, info, goTo, fell, sides } = await enter();
  const enterFinals = { generals: [] };
  game.backend.command('arena', '9000');
  expect(player.refusal(CmdCode.ArenaEnter, enterFinals)).toBe(ErrorCode.Explained);
  goTo('initBattleTime');
  expect(info().infos.rank).toBe(1);
  player.ask(CmdCode.ArenaEnter, enterFinals);
  player.ask(CmdCode.ArenaFinalLeave); // there is still time
  const { data } = player.ask(CmdCode.ArenaEnter, enterFinals);
  expect(player.heard(CmdCode.ArenaFinalInitBc)).toHaveLength(0);
  goTo('startBattleTime');
  game.pass(100);
  expect(player.heard(CmdCode.ArenaFinalInitBc)).toHaveLength(1);
  game.skip(1000);
  expect(player.heard(CmdCode.SceneAoiBc).length).toBeGreaterThan(0);
  const { own, others } = sides(data);
  fell(own, others[0]);
  const [{ rank, time }] = player.heard(CmdCode.ArenaFinalEndBc);
  expect([rank > 20, rank <= 32, time]).toEqual([true, true, 1]);
  const { myRank, rankInfos } = player.ask(CmdCode.ArenaFinalRank);
  expect([myRank?.myRank, rankInfos[rank - 1].playerId, rankInfos.length]).toEqual([rank, 1_000_001, 32]);
  game.skip(20 * minute);
  expect(player.heard(CmdCode.ArenaFinalEndBc)).toHaveLength(1);
});

test('in the finals no two heroes stand in one place', async () => {
  const { game, player, goTo } = await enter();
  game.backend.command('arena', '9000');
  goTo('initBattleTime');
  const { data } = player.ask(CmdCode.ArenaEnter, { generals: [] });
  goTo('startBattleTime');
  game.pass(100);
  game.skip(4000);
  const places = new Map(data.sprites.map(({ uid, labile }) => [uid, labile.pos!]));
  for (const { updateLabile } of player.heard(CmdCode.SceneAoiBc))
    for (const { uid, pos } of updateLabile) if (pos) places.set(uid, pos);
  const all = [...places.values()];
  const gaps = all.flatMap((one, index) =>
    all.slice(index + 1).map(other => Math.hypot(one.x - other.x, one.y - other.y)),
  );
  expect(Math.min(...gaps)).toBeGreaterThan(30);
});

test.each(['by its button', 'by loading the page anew', 'by closing the page', 'as his device falls asleep'])(
  'whoever leaves the finals %s has a place as if he had fallen, and gets what it brings',
  async how => {
    const { game, player, goTo } = await enter();
    game.backend.command('arena', '9000');
    goTo('initBattleTime');
    player.ask(CmdCode.ArenaEnter, { generals: [] });
    goTo('startBattleTime');
    game.pass(1100);
    if (how === 'by its button') player.ask(CmdCode.ArenaFinalLeave);
    else if (how !== 'as his device falls asleep') player.line.closed();
    if (how === 'by loading the page anew') await game.enter();
    for (let seconds = 0; seconds < 240; seconds++) game.pass(1000);
    const later = await game.enter();
    const place = later.ask(CmdCode.ArenaFinalRank).myRank!.myRank;
    const letters = later.ask(CmdCode.EmailList).email.filter(({ i18n }) => i18n.title.refId === 4);
    expect(place).toBeGreaterThan(15);
    expect(letters).toMatchObject([{ i18n: { content: { params: [String(place)] } } }]);
  },
);
