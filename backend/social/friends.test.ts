import { expect, test } from 'vitest';
import { EApplyOpera, EFriendOpera, EFriendType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { TestGame, type TestPlayer } from '../testing';

const friendsOf = (player: TestPlayer) =>
  (player.ask(CmdCode.FriendList, { type: EFriendType.Friend }).friend ?? []).map(({ baseInfo }) => baseInfo.playerId);

async function start() {
  const game = new TestGame();
  const [anne, bob] = [await game.enter('anne'), await game.enter('bob')];
  const called = (player: TestPlayer) => ({ playerId: player.playerId, serverId: 1 });
  const apply = () => anne.ask(CmdCode.FriendApply, { players: [called(bob)] });
  const accept = () => bob.ask(CmdCode.FriendApplyOpera, { type: EApplyOpera.AcceptAll, playerId: 0 }).failPlayerId;
  return { game, anne, bob, called, apply, accept };
}

test('players become friends both at once, and part so', async () => {
  const { anne, bob, called, apply, accept } = await start();
  apply();
  expect(bob.heard(CmdCode.FriendApplyBc).map(({ apply }) => apply.baseInfo.playerId)).toEqual([anne.playerId]);
  accept();
  expect([friendsOf(anne), friendsOf(bob)]).toEqual([[bob.playerId], [anne.playerId]]);
  const wrong = { type: 9, players: [called(bob)] };
  expect(anne.refusal(CmdCode.FriendOpera, wrong)).toBe(ErrorCode.BadRequest);
  anne.ask(CmdCode.FriendOpera, { type: EFriendOpera.Remove, players: [called(bob)] });
  expect([friendsOf(anne), friendsOf(bob)]).toEqual([[], []]);
});

test('who has no room any more, or has blocked him meanwhile, is nobody’s friend', async () => {
  const { game, anne, bob, called, apply, accept } = await start();
  apply();
  game.backend.command(`friends@${anne.playerId}`, 30);
  expect(accept()).toEqual([anne.playerId]);
  const [first] = friendsOf(anne);
  const who = { playerId: first, serverId: 1 };
  anne.ask(CmdCode.FriendOpera, { type: EFriendOpera.Remove, players: [who] });
  anne.ask(CmdCode.FriendOpera, { type: EFriendOpera.Block, players: [called(bob)] });
  expect(accept()).toEqual([anne.playerId]);
  expect(friendsOf(bob)).toEqual([]);
  anne.ask(CmdCode.FriendOpera, { type: EFriendOpera.Unblock, players: [called(bob)] });
  accept();
  expect(friendsOf(anne)).toContain(bob.playerId);
});
