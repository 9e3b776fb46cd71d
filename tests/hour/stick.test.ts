import { expect, test } from 'vitest';
import { stage } from '#engine/Stage';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { InsArg } from '#instance/ins/InsArg';
import { MapFacade } from '#world/facade/MapFacade';
import { PlayedGame } from './PlayedGame';

/** A fight in which the enemies are far away. */
const quiet = 9999;

test('in an instance the stick leads the crew where it points', async () => {
  const game = await PlayedGame.start();
  await game.enter('anne');
  AppFacade.it.sendNotification(NotifyName.MapInsOpen, InsArg.argInsIdLv(quiet, 1)!);
  await game.until(() => game.windows().at(-1) === 'InsMainView', 'the fight');
  await game.pass(1000);
  const { x: left, y: top, width, height } = game.find('joystick')!;
  const [x, y] = [left + width / 2, top + height / 2];
  const start = { ...MapFacade.it.actorPoint };
  stage.input.down(x, y);
  await game.pass(30);
  stage.input.move(x + 60, y); // a quick finger is far away when it is first heard of
  await game.pass(400);
  stage.input.up(x + 60, y);
  const { actorPoint } = MapFacade.it;
  expect(actorPoint.x - start.x).toBeGreaterThan(60);
  expect(Math.abs(actorPoint.y - start.y)).toBeLessThan(5);
});

test('a tap on the small map opens the whole one, also below the faces of a small crew', async () => {
  const game = await PlayedGame.start();
  GameSetting.enableGuide = false;
  await game.enter('anne');
  await game.pass(5000); // the storm is over
  game.press(game.find('imgMy')!);
  await game.pass(1000);
  expect(game.windows().at(-1)).toBe('MapDialog');
});
