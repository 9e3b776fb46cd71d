import { expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { PlayedGame } from './PlayedGame';

test('midnight lights what begins, and puts out what is over', async () => {
  clock.firstDate = Date.parse('2026-01-01T08:00+08:00'); // a Thursday: seasons keep to the week
  const game = await PlayedGame.start();
  await game.enter('anne');
  await game.command('openAllFunc');
  const { prePath, p2 } = RPPathMgr;
  const points = {
    arena: prePath(EFnId.Arena1),
    'free pack of week one': p2(prePath(EFnId.DailyShop), 101),
    carnival: prePath(EFnId.Carnival),
  };
  const litAfter = async (hours: number) => {
    await game.command('clock', hours * 3_600_000);
    await game.pass(4000);
    return Object.entries(points).flatMap(([name, path]) => (RPMgr.isShow(path) ? name : []));
  };
  await litAfter(62);
  AppFacade.it.sendNotification(NotifyName.GameLogout);
  await game.comeBack('anne');
  expect(await litAfter(0), 'Saturday night: the season is over').toEqual(['free pack of week one', 'carnival']);
  expect(await litAfter(2), 'Sunday: a new season').toEqual(['arena', 'free pack of week one', 'carnival']);
  expect(await litAfter(72), 'the second week of the server').toEqual(['arena', 'carnival']);
  expect(await litAfter(24), "the player's eighth day").toEqual(['arena']);
  expect(game.errors).toEqual([]);
});
