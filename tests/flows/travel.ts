import type { Player } from '../browser';

/** To another island by the testers' dialog, which closes as the journey begins. */
export async function travel(player: Player, sceneId: number) {
  await player.page.keyboard.press('F10');
  await player.fill('lblInput', `mapTransfer:${sceneId}`);
  // A tap would wait until the journey is over.
  const { x, y, width, height } = await player.see('btnGM');
  await player.page.mouse.click(x + width / 2, y + height / 2);
}
