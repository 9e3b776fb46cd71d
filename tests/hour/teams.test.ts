import { expect, test } from 'vitest';
import { random, randomOf } from '#engine/random';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mondayOf, weekOf } from '../../backend/calendar';
import { timesOf } from '../../backend/guild/team/tournament';
import { PlayedGame } from './PlayedGame';

/** More of them: `WEEKS=100`. */
const weeks = Number(process.env.WEEKS ?? 4);
const second = 1000;
const dialogs = [
  'TeamArenaListDialog',
  'TeamArenaRewardDialog',
  'TeamApplyDialog',
  'TeamBuildDialog',
  'TeamSkillDialog',
] as const;

test(`in ${weeks} weeks of the teams' tournament no page, dialog or fight is left behind by a round's end`, async () => {
  const game = await PlayedGame.start(Number(process.env.SEED ?? 1));
  await game.enter('anne');
  const command = (name: string, argument?: unknown) => game.back.backend.command(name, argument);
  const at = async (time: number) => {
    command('clock', new Date(time));
    await game.pass(2 * second);
  };
  const close = async () => {
    for (const name of game.windows().slice(1).reverse()) ViewMgr.it.popByName(name);
    await game.pass(second);
  };
  for (const [name, argument] of [
    ['level', '50'],
    ['crew', ''],
    ['openAllFunc', ''],
    ['addItem', '1_111_9999'],
  ])
    command(name, argument);
  await game.pass(3 * second);
  const seen = { fights: 0, results: 0 };
  const { re } = TeamProxy;
  for (let week = weekOf(TimeUtil.serverTime) + 1, end = week + weeks; week < end; week++) {
    await at(mondayOf(week) + 30 * 60 * second);
    await close();
    if (!re.team) command('teamJoin');
    command('teamLead');
    await game.pass(second);
    openWindow('TeamMain');
    await game.pass(second);
    await tap(game, 'fn#4303');
    expect(re.teamArena?.regTime).toBe(true);
    if (random() < 0.9) await tap(game, 'btnJoin');
    await at(timesOf(week, 0).opens - 3 * second);
    for (const round of [0, 1, 2]) {
      const { opens, begins, ends } = timesOf(week, round);
      await at(opens + second);
      const { canEnter, noEligible, bye } = re.teamArena ?? {};
      const label = canEnter ? '进入战场' : noEligible ? '未获得资格' : bye ? '轮空' : undefined;
      if (label) expect(game.find('btnJoin')?.text).toBe(label);
      const fights = canEnter && random() < 0.8;
      if (fights) await tap(game, 'btnJoin');
      else openWindow(randomOf(dialogs));
      await at(begins - 2 * second);
      await game.pass(4 * second);
      if (fights) {
        expect(game.windows()).toContain('InsMainView');
        seen.fights++;
      }
      if (re.team && random() < 0.15) command('teamKick');
      if (random() < 0.2) command('cut', 3000);
      await game.pass(6 * second);
      await at(ends + second);
      await game.pass(6 * second);
      if (game.windows().some(name => name.startsWith('BattleResult'))) {
        seen.results++;
        game.press({ x: 0, y: 1240, width: 720, height: 20 });
        await game.pass(3 * second);
      }
      expect(game.windows()).not.toContain('InsMainView');
      for (const name of game.windows().filter(each => each.endsWith('Dialog'))) ViewMgr.it.popByName(name);
      await game.pass(second);
      if (re.team) expect(re.teamArena?.endStageTime).toBeGreaterThan(TimeUtil.serverTime);
      else if (game.windows().includes('TeamMain')) expect(game.find('btnCreate')?.text).toBe('创建战队');
    }
    if (re.team) expect(re.teamArena?.team).toHaveLength(4);
  }
  if (process.env.VERBOSE) console.log(seen);
  expect(game.errors).toEqual([]);
}, 3_600_000);

test('whoever is sent away finds the list of teams again, whatever he has open', async () => {
  const game = await PlayedGame.start();
  await game.enter('anne');
  const command = (name: string, argument?: unknown) => game.back.backend.command(name, argument);
  for (const [name, argument] of [
    ['level', '50'],
    ['crew', ''],
    ['openAllFunc', ''],
  ])
    command(name, argument);
  await game.pass(3 * second);
  for (const name of game.windows().slice(1).reverse()) ViewMgr.it.popByName(name);
  openWindow('TeamMain');
  await game.pass(second);
  for (const dialog of [
    null,
    'TeamInspireDialog',
    'TeamBossRewardDialog',
    'TeamBuildDialog',
    'TeamCreateDialog',
  ] as const) {
    await tap(game, 'btnQuick');
    command('teamLead');
    await game.pass(second);
    expect(game.find('lblName')).not.toBeNull();
    await tap(game, 'fn#4302');
    if (dialog) openWindow(dialog);
    await game.pass(second);
    command('teamKick');
    await game.pass(second);
    expect([game.windows().at(-1), game.find('btnCreate')?.text], `with ${dialog}`).toEqual(['TeamMain', '创建战队']);
    expect(game.texts()).toContain('快速加入');
  }
  expect(game.errors).toEqual([]);
});

async function tap(game: PlayedGame, name: string) {
  await game.settle();
  const sight = game.find(name);
  if (!sight) throw new Error(`There is no ${name}: ${game.texts().join(' | ').slice(0, 400)}`);
  game.press(sight);
  await game.pass(second);
}
