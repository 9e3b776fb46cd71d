import { expect, test } from 'vitest';
import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { whereabouts } from '#world/scene/whereabouts';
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

test('whoever is led out of the guild’s hall by a task stands on his island, and finds the way in again', async () => {
  const game = await PlayedGame.start();
  await game.enter('anne');
  for (const [name, argument] of [['level', '20'], ['crew'], ['guildGather']])
    game.back.backend.command(name, argument);
  await game.pass(3000);
  const island = whereabouts.curScene;
  for (let visit = 0; visit < 2; visit++) {
    AppFacade.it.sendJumpByFnId(EFnId.Guild);
    await game.pass(5000);
    expect([game.windows().at(-1), whereabouts.curScene === island]).toEqual(['InsMainView', false]);
    ViewMgr.it.popAllWithoutMainUI(); // as tasks do
    await game.pass(3000);
    expect(game.windows()).not.toContain('InsMainView');
    expect(whereabouts.curScene).toBe(island);
  }
  expect(game.errors).toEqual([]);
});
