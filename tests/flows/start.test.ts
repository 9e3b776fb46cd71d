import { expect, onTestFinished, test } from 'vitest';
import { goTo, openGame, openPage, Player } from '../browser';
import { GameServer } from '../GameServer';
import { closeAll, enter } from './enter';

test('the page starts, and its own picture makes way for the login screen', async () => {
  const player = await openGame();
  await player.see('btnStart');
  await player.page.waitForFunction(() => !document.getElementById('loading'));
  await player.shot('start');
  expect((await player.windows())[0]).toBe('LoginMain');

  const { page } = player;
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 59, bottom: 34 } });
  const place = async () => {
    const { y, height } = (await page.locator('canvas').boundingBox())!;
    return [y, 1280 - y - height].map(Math.floor);
  };
  await expect.poll(place, { message: 'clear of the notch and of the bar for gestures' }).toEqual([59, 34]);
});

test('on a slow line nobody sees a login screen without its pictures', async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const page = await openPage();
  let arrive = () => {};
  const arrival = new Promise<void>(resolve => {
    arrive = resolve;
  });
  await page.route('**/atlas/ui/login.*.webp', async route => {
    await arrival;
    await route.continue();
  });
  let musicAsked = 0;
  const ways = 3; // it is fetched ahead, loaded as a whole, and then played as it comes
  await page.route('**/denglu.*.mp3', route => (++musicAsked > ways ? route.continue() : route.abort()));
  await page.goto(`${server.address}?r=canvas`);
  await page.waitForFunction(() => globalThis.game?.find('btnStart'));
  expect(await page.evaluate(() => !!document.elementFromPoint(360, 640)?.closest('#loading'))).toBe(true);
  arrive();
  await page.waitForFunction(() => !document.getElementById('loading'));
  await page.mouse.click(360, 60);
  await expect.poll(() => musicAsked, { message: 'the music is not given up' }).toBeGreaterThan(ways);
});

test('after a call, which takes the sound away, the next tap brings it back', async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const page = await openPage();
  await page.addInitScript(() => {
    const { resume } = AudioContext.prototype;
    AudioContext.prototype.resume = function () {
      Object.assign(globalThis, { speaker: this });
      return resume.call(this);
    };
  });
  const speaker = () => page.evaluate(() => (globalThis as { speaker?: AudioContext }).speaker?.state);
  const tap = () => page.mouse.click(360, 60);
  await page.goto(`${server.address}?r=canvas`);
  await page.waitForFunction(() => globalThis.game?.find('btnStart'));
  await expect.poll(() => tap().then(speaker)).toBe('running');
  await page.waitForTimeout(1000); // the library's own first steps are over
  await tap();
  await page.evaluate(() => (globalThis as { speaker?: AudioContext }).speaker!.suspend());
  expect(await speaker()).toBe('suspended');
  await tap();
  await expect.poll(speaker).toBe('running');
});

test('the back gesture of a phone closes the window on top, and asks before it leaves the game', async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const page = await openPage({ hasTouch: true });
  const player = new Player(page);
  await goTo(player, server);
  await enter(player);
  await closeAll(player);
  await page.evaluate(async () => (await game.aids()).showWindow('BagMainView'));
  await player.seeOnTop('BagMainView');
  await player.idle();
  await page.touchscreen.tap(360, 1000);
  await page.goBack();
  await player.seeOnTop('MainView');
  await player.idle();
  await page.goBack();
  await player.see('确认要退出游戏吗？');
  const { x, y, width, height } = await player.see('确认');
  await page.mouse.click(x + width / 2, y + height / 2);
  await page.waitForURL('about:blank');
});
