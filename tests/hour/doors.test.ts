import { expect, test } from 'vitest';
import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { openWindow } from '#frame/window/openWindow';
import { PlayedGame } from './PlayedGame';

test('a new title shows itself until one taps beside it', async () => {
  const game = await PlayedGame.start();
  await game.enter('anne');
  game.back.backend.command('doVoyage');
  await game.pass(1000);
  for (const { refId } of VoyageProxy.re.getTasks()) await game.during(VoyageProxy.re.sendVoyageTaskReward(refId));
  await game.during(VoyageProxy.re.sendVoyageLevelUp());
  openWindow('VoyageSuccess');
  await game.settle();
  expect(game.windows().at(-1)).toBe('VoyageSuccess');
  await game.pass(1000);
  game.press({ x: 0, y: 1240, width: 720, height: 20 });
  await game.pass(1000);
  expect(game.windows()).not.toContain('VoyageSuccess');
});
