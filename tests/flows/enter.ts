import type { Player } from '../browser';

/** From the account dialog to the main screen. `btnLogin` is for somebody who has played before. */
export async function enter(player: Player, name = 'anne', button: 'btnReg' | 'btnLogin' = 'btnReg') {
  const { page } = player;
  const fields = { username: name, password: 'open sesame' };
  await player.see('username');
  for (const [field, text] of Object.entries(fields)) {
    await player.tap(field);
    await page.keyboard.press('Control+A');
    await page.keyboard.type(text);
  }
  await player.tap(button);
  await page.waitForFunction(() => game.find('serverName')?.text && !game.find('blurMask'));
  if (!(await player.find('cbSelect'))?.selected) await player.tap('cbSelect2');
  await player.tap('btnStart');
  await page.waitForFunction(() => game.windows()[0] === 'MainView');
  await player.idle();
}
