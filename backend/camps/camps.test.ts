import { expect, test } from 'vitest';
import { random, seedRandom } from '#engine/random';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { type CampModeName, campModes } from '#pvp/camps/campModes';
import { TestGame, type TestPlayer } from '../testing';
import { Sailor } from './Sailor';

/** So many battles of each kind; all of them: `SEEDS=100 npx vitest run --project=unit backend/camps`. */
const seeds = Number(process.env.SEEDS ?? 6);

const decoders = {
  varazizazu: (data: Uint8Array) => net.CmdSettlementVarazizazu.decode(data),
  vuzOzozuz: (data: Uint8Array) => net.CmdSettlementVuzOzozuz.decode(data),
};

const help = (player: TestPlayer, command: string, arg: string | number = '') =>
  player.ask(CmdCode.GmCommand, { command, arg: String(arg) });

async function begin(name: CampModeName, seed = 1) {
  seedRandom(seed);
  const game = new TestGame({ random });
  const player = await game.enter('anne');
  for (const [command, word] of [['level', 45], ['openAllFunc'], ['crew', 6], ['generalMax', 45], ['camps', 'open']])
    help(player, String(command), word);
  return { game, player, sailor: new Sailor(game, player, campModes[name], decoders[name]) };
}

const [draw, won, lost] = [0, 1, 2];

test.each(['varazizazu', 'vuzOzozuz'] as const)(
  '%s: whoever goes for what is fought for wins at least half, whoever stands around a third at most',
  async name => {
    const count = async (plays: boolean) => {
      const ends = [0, 0, 0];
      for (let seed = 1; seed <= seeds; seed++) {
        const { sailor } = await begin(name, seed);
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
    expect(busy[won]).toBeGreaterThanOrEqual(seeds / 2);
    expect(idle[won]).toBeLessThanOrEqual(seeds / 3);
    expect(busy[draw] + busy[lost]).toBeLessThan(seeds);
  },
  1e6,
);
