import type { Player } from '../browser';

const password = 'open sesame';

/**
 * From the account dialog to the main screen, as fast as the game itself. `btnLogin` is for somebody who has played
 * before. Tests of the login type and tap: `logIn`, `readNotice`, `setSail`.
 */
export async function enter(player: Player, name = 'anne', button: 'btnReg' | 'btnLogin' = 'btnReg') {
  const account = [name, password, button === 'btnReg'] as const;
  await player.page.evaluate(async own => (await game.aids()).signIn(...own), account);
  await atSea(player);
}

/** From the account dialog to the login screen. */
export async function logIn(player: Player, name = 'anne', button: 'btnReg' | 'btnLogin' = 'btnLogin') {
  const fields = { username: name, password };
  await player.see('username');
  for (const [field, text] of Object.entries(fields)) {
    await player.fill(field, text);
  }
  await player.tap(button);
  await seeServers(player);
}

async function seeServers(player: Player) {
  await player.page.waitForFunction(
    () => !game.windows().includes('LoginSdk') && !game.find('serverName')?.text.endsWith('...'),
  );
  await player.idle();
}

/** Whoever comes back is told the news of the day first. */
export async function readNotice(player: Player) {
  await seeServers(player);
  if ((await player.windows()).includes('NoticeMediator')) await player.tap('imgAlrRead');
}

/** From the login screen to the main screen. */
export async function setSail(player: Player) {
  if (!(await player.find('cbSelect'))?.selected) await player.tap('cbSelect2');
  await player.tap('btnStart');
  await atSea(player);
}

async function atSea(player: Player) {
  await player.page.waitForFunction(() => game.windows()[0] === 'MainView' && !game.windows().includes('LoginMain'));
  await player.idle();
}

/** Closes what the player has opened himself. */
export async function goBack(player: Player) {
  await player.page.evaluate(async () => (await game.aids()).closeWindows());
  await player.page.waitForFunction(() => game.windows().length === 1);
}

/** Closes what opens by itself after good news, until nothing more comes, or a fight keeps it away. */
export async function closeAll(player: Player) {
  let lastCame = Date.now();
  for (let quiet = 0; quiet < 8; quiet++) {
    await player.idle();
    const { wasOpen, isExpected } = await player.page.evaluate(async () => {
      const { closeWindows, expectsWindow } = await game.aids();
      const wasOpen = game.windows().length > 1;
      if (wasOpen) closeWindows();
      return { wasOpen, isExpected: expectsWindow() };
    });
    if (wasOpen) lastCame = Date.now();
    if (wasOpen || (isExpected && Date.now() < lastCame + 30_000)) quiet = 0;
    await player.page.waitForTimeout(200);
  }
}
