import { expect, test } from 'vitest';
import { files } from '#engine/load/files';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { PlayedGame } from './PlayedGame';

test('whoever loses his line on a journey reads so, without a ship before it, and logs in again by a tap', async () => {
  const game = await PlayedGame.start();
  GameSetting.enableGuide = false;
  await game.enter('anne');
  await game.closeAll();
  const { source } = files;
  files.source = () => Promise.reject(new TypeError('Failed to fetch'));
  AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(2));
  game.back.backend.command('cut', 200_000);
  await game.until(() => game.windows().includes('GameTipCom'), 'the news of the lost line');
  for (let look = 0; look < 60; look++) {
    await game.pass(1000);
    expect(game.windows()).not.toContain('MapLoading');
  }
  game.press(game.find('btnConfirm')!);
  await game.pass(1000);
  files.source = source;
  expect(game.windows()[0]).toBe('LoginMain');
});
