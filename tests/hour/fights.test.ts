import { expect, test } from 'vitest';
import type { Sprite } from '#combat/actor/Sprite';
import { isHero, monstersIn, ownHeroes } from '#combat/fighters';
import { stage } from '#engine/Stage';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { closeWindows } from '#gallery/windows';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { whoFights } from '#view/map/SquadCamera';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { item } from '../../content/tables/ids';
import { herdOf } from '../../content/tables/tasks/places';
import { Legs } from './Legs';
import { PlayedGame } from './PlayedGame';

/** Scenes, and the level at which one comes there. */
const islands = { 1: 5, 2: 8, 3: 14, 4: 20, 5: 26 };
const fightsOnEach = 3;
/** Between two who fight, in pixels of 720. */
const apart = 40;
/** What the main screen leaves free of a phone's screen, as parts of it. */
const free = { left: 0.15, right: 0.85, top: 0.2, bottom: 0.66 };

/** Where somebody's picture stands, which makes room for others. */
function placeOf({ x, y, display }: Sprite) {
  return display ? { x: x - display.pivot.x * display.scaleX, y: y - display.pivot.y * display.scaleY } : { x, y };
}

function distance(...pair: readonly [Sprite, Sprite]) {
  const [one, other] = pair.map(placeOf);
  return Math.hypot(one.x - other.x, one.y - other.y);
}

/** Own heroes from each other, and from whom they fight. */
function standApart(fighters: readonly Sprite[]): boolean {
  const heroes = fighters.filter(each => isHero(each) && each.selfActor);
  return heroes.every((hero, index) =>
    [...heroes.slice(index + 1), ...(hero.spriteAiComponent.target ? [hero.spriteAiComponent.target] : [])].every(
      other => distance(hero, other) >= apart,
    ),
  );
}

/** Whether the middle of the fight lies where nothing covers it. */
function isInSight(fighters: readonly Sprite[]): boolean {
  const { x, y } = MapFacade.it.objLayer!.toGlobal({ x: 0, y: 0 });
  const middle = (key: 'x' | 'y') => fighters.reduce((sum, each) => sum + each[key], 0) / fighters.length;
  const [left, top] = [(middle('x') + x) / stage.width, (middle('y') + y) / stage.height];
  return left > free.left && left < free.right && top > free.top && top < free.bottom;
}

test('fights on all islands can be read on a phone: nobody stands in another, and they are in sight', async () => {
  const game = await PlayedGame.start(1, { width: 390, height: 844 });
  GameSetting.enableGuide = false;
  await game.enter('anne');
  const legs = new Legs(game);
  const seen = { moments: 0, apart: 0, inSight: 0 };
  for (const [scene, level] of Object.entries(islands)) {
    game.back.backend.command('level', String(level));
    game.back.backend.command('crew', '4');
    game.back.backend.command('generalMax', String(level + 2));
    AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(Number(scene)));
    await game.pass(4000);
    let fights = 0;
    for (let tries = 0; fights < fightsOnEach && tries < 60; tries++) {
      closeWindows();
      await legs.hunt();
      if (whoFights().length < 2) continue;
      fights++;
      await game.pass(700); // they take their places
      for (let moment = 0; moment < 80; moment++) {
        const fighters = whoFights();
        if (fighters.length < 2) break;
        seen.moments++;
        seen.apart += Number(standApart(fighters));
        seen.inSight += Number(isInSight(fighters));
        await game.pass(100);
      }
    }
    expect(fights, `island ${scene}`).toBe(fightsOnEach);
  }
  expect(seen.apart / seen.moments).toBeGreaterThanOrEqual(0.95);
  expect(seen.inSight / seen.moments).toBeGreaterThanOrEqual(0.98);
}, 600_000);

/** In the harbour, as soon as the old boatman has brought them there. */
async function land(): Promise<PlayedGame> {
  const game = await PlayedGame.start(1, { width: 390, height: 844 });
  GameSetting.enableGuide = false;
  await game.enter('anne');
  await game.command('addItem', `1_${item('hero/guoguo')}_1`);
  await game.command('level', '2');
  await game.closeAll();
  AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(2));
  await game.until(() => SceneMgr.it.curScene === 2 && !MapFacade.it.mapMoving, 'the harbour');
  return game;
}

const isDefeated = (game: PlayedGame) => game.texts().includes('船员们都倒下了');
const distanceTo = ({ x, y }: { x: number; y: number }) =>
  Math.hypot(MapFacade.it.actorPoint.x - x, MapFacade.it.actorPoint.y - y);

test('two who have just landed hear of a chest, and can fetch the two nearest ones', async () => {
  const game = await land();
  const landing = { ...MapFacade.it.actorPoint };
  await game.until(() => !!game.find('附近有宝箱'), 'news of a chest');
  const news = game.find('附近有宝箱')!;
  for (let taps = 0; taps < 2; taps++) {
    game.press(news);
    await game.pass(3500); // by then an arrow stands there
  }
  expect(distanceTo(landing)).toBeLessThan(10); // the ground behind them lies among turtles
  const legs = new Legs(game);
  const chests = [...SceneMgr.it.curSceneObj!.boxList].sort((one, other) => distanceTo(one) - distanceTo(other));
  for (const chest of chests.slice(0, 2)) {
    for (let steps = 0; steps < 20 && distanceTo(chest) > 200; steps++) await legs.goTo(chest);
    expect(distanceTo(chest)).toBeLessThan(200);
    await game.pass(10_000);
    await game.closeAll();
    expect(ownHeroes().map(hero => hero.hpInfo!.getHpRate() > 0.8)).toEqual([true, true]);
  }
}, 60_000);

test('nothing comes up over the news of a defeat before the player has read it', async () => {
  const game = await land();
  const legs = new Legs(game);
  const herd = SceneTransferArg.mapPos2worldPos(2, herdOf(2, 'gui/8').place.split('#').slice(1).join('_'));
  for (let steps = 0; steps < 60 && !isDefeated(game); steps++) await legs.goTo(herd);
  expect(isDefeated(game)).toBe(true);
  await game.command('openTipShow', '200');
  const seen = new Set<string>();
  for (let moment = 0; moment < 50; moment++) {
    await game.pass(200);
    for (const name of game.windows()) seen.add(name);
  }
  expect([...seen]).toEqual(['MainView']);
  game.press(game.find('btnQuit')!);
  await game.until(() => game.windows().includes('FnTipOpen'), 'the new function');
}, 60_000);

test('a crew that gets up beside the beast does not fight on from one place', async () => {
  const game = await PlayedGame.start(1, { width: 390, height: 844 });
  GameSetting.enableGuide = false;
  await game.enter('anne');
  for (const [name, argument] of [
    ['level', '50'],
    ['openAllFunc', ''],
    ['crew', '5'],
    ['generalMax', '50'],
    ['guildGather', ''],
    ['guildRole', '1'],
    ['guildBoss', '5'],
  ] as const)
    await game.command(name, argument);
  await game.closeAll();
  GuildProxy.re.enterGuildBoss(5);
  await game.until(() => !!SceneMgr.it.curSceneObj?.findBossSprite(), 'the beast');
  await game.command('guildBoss', 'start');
  await game.pass(5000);
  const scene = SceneMgr.it.curSceneObj!;
  const [beast] = monstersIn(scene);
  const crew = () => ownHeroes().filter(hero => hero.scene === scene && !hero.isDead());
  for (const hero of crew()) hero.subHp(1e9, false, beast);
  const { x, y } = scene.context.initMapPos!;
  Object.assign(beast.birthPos!, { x, y: y - apart });
  const isUp = () => {
    beast.setPos(x, y - apart);
    return crew().length === 5;
  };
  await game.until(isUp, 'the crew');
  await game.pass(1500);
  const places = new Set(crew().map(hero => `${Math.round(hero.x / apart)} ${Math.round(hero.y / apart)}`));
  expect(places.size).toBe(5);
});

test('on nobody’s ground the crew sets out after whoever holds the beast, until it falls', async () => {
  const game = await PlayedGame.start(1, { width: 390, height: 844 });
  GameSetting.enableGuide = false;
  await game.enter('anne');
  for (const [name, argument] of [
    ['level', '52'],
    ['openAllFunc', ''],
    ['crew', '5'],
    ['generalMax', '52'],
  ] as const)
    await game.command(name, argument);
  await game.closeAll();
  AppFacade.it.sendJumpByFnId(EFnId.WorldBossNeutrality);
  const tap = async (name: string) => {
    await game.until(() => !!game.find(name), name);
    game.press(game.find(name)!);
  };
  await tap('btnEnter');
  await tap('抢过来');
  expect(game.texts()).toContain('正在攻击他');
  await game.until(() => !MapFacade.it.inSafeArea, 'a crew that sets out');
  for (const hero of ownHeroes()) if (hero.scene?.context.insType) hero.subHp(1e9, false, hero);
  await tap('回登陆点');
  await game.until(() => MapFacade.it.inSafeArea, 'the landing');
  await game.pass(600); // the panel looks twice a second
  expect(game.texts()).not.toContain('正在攻击他');
});
