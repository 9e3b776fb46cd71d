import { expect, onTestFinished, test } from 'vitest';
import { files } from '#engine/load/files';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { PlayedGame } from './PlayedGame';

test.each([
  ['nor hears from the server', 200_000],
  ['while the server still answers', 0],
])('whoever gets no maps on a journey, %s, soon reads why and logs in again by a tap', async (_case, cut) => {
  const game = await PlayedGame.start();
  GameSetting.enableGuide = false;
  await game.enter('anne');
  await game.closeAll();
  const { source } = files;
  const restore = () => void (files.source = source);
  onTestFinished(restore);
  files.source = () => Promise.reject(new TypeError('Failed to fetch'));
  AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(2));
  if (cut) game.back.backend.command('cut', cut);
  await game.until(() => game.windows().includes('GameTipCom'), 'the news', 40_000);
  for (let look = 0; look < 60; look++) {
    await game.pass(1000);
    expect(game.windows(), 'no ship lies over it').not.toContain('MapLoading');
  }
  expect(game.texts()).toContain('网络连接中断，请检查网络并重新登录');
  game.press(game.find('btnConfirm')!);
  await game.pass(1000);
  restore();
  expect(game.windows()[0]).toBe('LoginMain');
});
