import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { TestGame } from './testing';

test('a new account gets a role, and finds it again', async () => {
  const game = new TestGame();
  const player = await game.enter();
  console.log(player.envelopes.length, player.pushes);
  console.log(player.ask(CmdCode.PlayerAppendInfo));
  console.log((await game.post('/login/check', { openId: (await game.clientOf('anne')).openId })));
  console.log(JSON.stringify(await game.post('/infocenter/static3/hw/upgrade/json/main/veruvada01.json')));
});
