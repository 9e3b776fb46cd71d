import { expect, test } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { getOpenName } from '#frame/names/openNames';
import { GameSetting } from '#frame/settings/GameSetting';
import { pageOf } from '#frame/start/registry';
import { dayLength, hourLength } from '../../backend/calendar';
import { fnRef, isLater } from '../../content/tables/player/functions';
import { Explorer } from './Explorer';
import { PlayedGame } from './PlayedGame';

const tuesday = Date.parse('2026-06-02T08:00+08:00');
/** Only mini games have the one; the other leads to monsters, and has no screen. */
const elsewhere: readonly number[] = [EFnId.Wx2App, EFnId.Hunt];
const lastDay = Number(process.env.LAST ?? 28);

test('in four weeks every function that has a screen can be reached by taps', async () => {
  const game = await PlayedGame.start();
  GameSetting.enableGuide = false;
  const order = async (command: string, argument: unknown) => {
    game.back.backend.command(command, argument);
    await game.pass(500);
  };
  await order('clock', new Date(tuesday));
  await game.enter('anne');
  for (const person of [8, 9, 10]) await order('unlockNpc', String(person));
  await order('mainTask', '100830');
  await order('level', '70');
  await order('addItem', `1_${EItemRefId.VipExp}_100000`);
  const explorer = new Explorer(game);
  for (let day = 1; day <= lastDay; day++) {
    await order('clock', new Date(tuesday + (day - 1) * dayLength));
    if (day === 5) await order('clock', 12.2 * hourLength); // the finals, on Saturday evening
    const before = explorer.reached.size;
    await explorer.tapAll();
    if (day === 20) game.back.backend.command('joinServers'); // their bosses follow the next day
    if (day === 3) await order('limitedGift', '');
    if (day === 3 || day === 5) for (const island of [2, 5]) await explorer.meetAll(island);
    if (day === 5) await explorer.meetGuild();
    if (process.env.VERBOSE) console.log(day, game.minute, explorer.reached.size - before);
  }
  const hasScreen = (fnId: number) => !!pageOf(fnId) || AppFacade.it.hasCommand(getOpenName(fnId));
  const missing = fnRef.filter(
    row =>
      row.name &&
      hasScreen(row.refId) &&
      !isLater(row) &&
      !elsewhere.includes(row.refId) &&
      !explorer.reached.has(row.refId),
  );
  expect(missing.map(({ refId, name }) => `${EFnId[refId] ?? refId} ${name}`)).toEqual([]);
  expect(game.errors).toEqual([]);
});
