import { expect, test } from 'vitest';
import { random, seedRandom } from '#engine/random';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { type CampModeName, campModes } from '#pvp/camps/campModes';
import { distance } from '../../combat/shared/Point';
import { MemoryStore } from '../../store/MemoryStore';
import { TestGame, TestPlayer } from '../../testing';
import { Sailor } from './Sailor';

/**
 * The rule is meant for a hundred battles of each kind: `SEEDS=100 npx vitest run --project=unit backend/camps`. A few only show
 * that nothing has gone far wrong.
 */
const seeds = Number(process.env.SEEDS ?? 8);
const luck = seeds < 100 ? 0.2 : 0;

const decoders = {
  varazizazu: (data: Uint8Array) => net.CmdSettlementVarazizazu.decode(data),
  vuzOzozuz: (data: Uint8Array) => net.CmdSettlementVuzOzozuz.decode(data),
};

const help = (player: TestPlayer, command: string, arg: string | number = '') =>
  player.ask(CmdCode.GmCommand, { command, arg: String(arg) });

async function join(game: TestGame, userName = 'anne') {
  const player = await game.enter(userName);
  for (const [command, word] of [['level', 45], ['openAllFunc'], ['crew', 6], ['generalMax', 45]])
    help(player, String(command), word);
  return player;
}

/** Hashing a password takes its time, so all battles begin with the same player. */
let account: Promise<{ texts: [string, string][]; openId: string }> | undefined;

async function makeAccount() {
  const store = new MemoryStore();
  const game = new TestGame({ store });
  await join(game);
  const { openId } = await game.post('/account/login', { userName: 'anne', password: 'secret' });
  game.backend.save();
  return { texts: [...store.texts], openId };
}

async function begin(name: CampModeName, seed: number) {
  const { texts, openId } = await (account ??= makeAccount());
  seedRandom(seed);
  const store = new MemoryStore();
  for (const [key, text] of texts) store.write(key, text);
  const game = new TestGame({ random, store });
  const player = new TestPlayer(game.backend);
  const { serverSign: sign, loginCheckTime } = await game.post('/login/check', { openId });
  player.ask(CmdCode.PlayerLogin, { clientVO: { serverId: 1, openId, sign, loginCheckTime } as net.CmdClientVO });
  player.ask(CmdCode.PlayerAllData, { cmdCode: [], last: true });
  help(player, 'camps', 'open');
  return new Sailor(game, player, campModes[name], decoders[name]);
}

const won = 1;

test.each(['varazizazu', 'vuzOzozuz'] as const)(
  '%s: whoever goes for what is fought for wins at least half, whoever stands around a third at most',
  async name => {
    const count = async (plays: boolean) => {
      const ends = [0, 0, 0];
      for (let seed = 1; seed <= seeds; seed++) {
        const sailor = await begin(name, seed);
        sailor.begin();
        const end = sailor.play(plays);
        ends[end!.status]++;
        expect(sailor.seconds).toBeLessThanOrEqual(312);
      }
      return ends;
    };
    const busy = await count(true);
    const idle = await count(false);
    if (process.env.SEEDS) console.log(name, { busy, idle });
    expect(busy[won]).toBeGreaterThanOrEqual(seeds * (1 / 2 - luck));
    expect(idle[won]).toBeLessThanOrEqual(seeds * (1 / 3 + luck));
    expect(busy[won]).toBeGreaterThan(idle[won]);
  },
  1e6,
);

test('whoever has closed the page holds no place: his crew waits where it has landed, and he finds it there', async () => {
  const sailor = await begin('varazizazu', 1);
  sailor.begin();
  const { game, player } = sailor;
  const pass = (seconds: number) => {
    for (let half = 0; half < 2 * seconds; half++) game.pass(500);
  };
  pass(12);
  const { data } = player.heard(campModes.varazizazu.codes.EnterBc)[0];
  const own = data!.sprites.filter(({ playerId }) => playerId === player.playerId);
  const [{ x, y }] = game.backend.world.tables.VarazizazuPosRef!;
  const pos = { x, y, dir: 0 };
  player.ask(CmdCode.MoveSync, { centerPos: pos, vos: own.map(({ uid }) => ({ uid, pos })) });
  player.line.closed();
  pass(40);
  const back = new TestPlayer(game.backend);
  for (const missed of back.reconnect(player).messages) back.read(missed);
  const [{ centerPos }] = back.heard(CmdCode.RebirthBc);
  expect(distance(centerPos!, own[0].labile.pos!)).toBeLessThan(200);
});

test('players who look for the same battle are called together, and none of them sails alone', async () => {
  seedRandom(3);
  const game = new TestGame({ random });
  const players = [await join(game), await join(game, 'mary')];
  const { codes } = campModes.varazizazu;
  help(players[0], 'camps', 'open');
  const call = () => {
    for (const player of players) player.pushes.length = 0;
    for (const player of players) player.ask(codes.Match, { matchGroupId: 0 });
    help(players[0], 'camps', 'found');
    return players.map(player => player.heard(CmdCode.MatchConfirmBc)[0]);
  };
  const answer = (index: number, { confirmId, type, functionId }: net.CmdMatchConfirmBC, confirm: boolean) =>
    players[index].ask(CmdCode.MatchConfirm, { confirmId, type, functionId, confirm });
  const calls = call();
  expect(calls[0]).toEqual(calls[1]);
  answer(0, calls[0], true);
  answer(1, calls[1], false);
  for (const player of players) expect(player.heard(CmdCode.MatchCancelBc)).toHaveLength(1);

  for (const [index, each] of call().entries()) answer(index, each, true);
  game.pass(6_000);
  const [one, other] = players.map(player => player.heard(codes.EnterBc)[0].data!);
  expect(other.uid).toBe(one.uid);
  expect(one.players.map(({ playerId }) => playerId)).toEqual(players.map(({ playerId }) => playerId));
  game.pass(20_000);
  for (const player of players) {
    const { players: all } = player.heard(CmdCode.InsPlayerDescBc).at(-1)!;
    expect([1, 11].map(camp => all.filter(({ campId }) => campId === camp).length)).toEqual([6, 6]);
  }

  // What one says to his camp only his camp hears, and one of the captains answers.
  const [anne, mary] = players;
  const campOf = ({ playerId }: TestPlayer) => other.players.find(each => each.playerId === playerId)!.campId;
  const say = (text: string, type: number) =>
    anne.ask(codes.SendChat, { chat: { i18nMsg: { content: text } }, type } as never);
  say('都来', 1);
  say('守家', 2);
  game.pass(6_000);
  const heardBy = (player: TestPlayer) =>
    player
      .heard(codes.ChatBc)
      .flatMap(({ chat }) => (chat.sender?.playerId === anne.playerId ? [chat.i18nMsg?.content] : []));
  expect(heardBy(anne)).toEqual(['都来', '守家']);
  expect(heardBy(mary)).toEqual(campOf(anne) === campOf(mary) ? ['都来', '守家'] : ['都来']);
  const { chats } = anne.ask(codes.ChatInfo, { type: 2 } as never);
  expect(chats.at(-1)?.sender?.playerId).not.toBe(anne.playerId);
});
