import { expect, test } from 'vitest';
import { random, randomInt, randomOf, seedRandom } from '#engine/random';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { C_Player } from '#player/player/PlayerVO';
import { regrowth } from '../../backend/items/regrowth';
import { showWindow, windowNames } from '../../src/gallery/windows';
import { seeds, steps } from '../seeds';
import { controls } from './eyes';
import { PlayedGame } from './PlayedGame';

// Somebody taps whatever can be tapped, and opens and closes windows, while the line breaks, days pass and gifts come.

/** So many taps must change something. */
const patience = 150;
const hour = 3_600_000;

const favours: readonly (readonly [command: string, ...words: string[]])[] = [
  ...[['level', '10', '20', '40', '60'] as const, ['crew', '3', '5'] as const, ['task', '1', '2', '3', '4'] as const],
  ...[['friends', '5'] as const, ['applicants', '4'] as const, ['addMail', '1_101_5'] as const],
  ...[['addEquip', ''] as const, ['doVoyage', ''] as const, ['tower', '9'] as const, ['treasure', ''] as const],
  ...[['activities', ''] as const, ['capsules', '1', '150'] as const, ['lightSky', ''] as const],
  ...[['guildApply', '2'] as const, ['guildGather', ''] as const, ['guildExp', '900'] as const],
  ...[['guildBoss', '1', 'start'] as const, ['siege', 'open'] as const, ['bosses', ''] as const],
  ...[['teamJoin', '', 'mates'] as const, ['teamApply', '3'] as const, ['teamFight', ''] as const],
  ...[['camps', 'open', 'found', 'decline', 'end'] as const, ['passPoints', '5'] as const, ['privilege', ''] as const],
];

class Taps {
  readonly faults = new Map<string, string>();
  private readonly deeds: string[] = [];
  private windows = '';
  private inVain = 0;

  constructor(private readonly game: PlayedGame) {}

  private get back() {
    return this.game.back.backend;
  }

  async run() {
    const { game, back } = this;
    await game.enter('anne');
    const goods = back.world.tables.ItemRef!.map(({ refId }) => `1_${refId}_${randomInt(1, 9) ** 3}`);
    back.command('level', '60');
    back.command('openAllFunc');
    back.command('activities');
    back.command('addItem', goods.join('#'));
    for (let step = 0; step < steps(400); step++) {
      await this.act();
      await game.pass(randomOf([50, 100, 300, 1000]));
      this.look();
    }
    await this.compareBags();
  }

  private async act() {
    const { game, back } = this;
    const top = game.windows().at(-1);
    if (!top || game.windows().includes('LoginMain')) {
      this.deeds.push('comes back');
      return game.comeBack('anne');
    }
    const luck = random();
    const seen = controls();
    if (luck < 0.8 && seen.length) {
      const control = randomOf(seen);
      this.deeds.push(`${top}: ${control.name}`);
      for (let count = randomOf([1, 1, 1, 3]); count; count--) game.press(control);
    } else if (luck < 0.86) {
      const name = randomOf(windowNames());
      this.deeds.push(`opens ${name}`);
      showWindow(name);
    } else if (luck < 0.9 && game.windows().length > 1) ViewMgr.it.popByName(top);
    else if (luck < 0.95) {
      const [command, ...words] = randomOf(favours);
      this.deeds.push(command);
      try {
        back.command(command, randomOf(words));
      } catch {
        // there is nothing more to be had
      }
    } else if (luck < 0.97) back.command('cut', randomInt(0, 5000));
    else if (luck < 0.98) back.command('clock', randomOf([1, 14, 24, 30]) * hour);
  }

  private fault(what: string) {
    if (!this.faults.has(what)) this.faults.set(what, this.deeds.slice(-6).join(' | '));
  }

  private look() {
    const { game } = this;
    for (const error of [...game.errors.splice(0), ...game.back.errors.splice(0)])
      this.fault(
        String((error as Error).stack ?? error)
          .split('\n')
          .slice(0, 3)
          .join(' '),
      );
    const windows = game.windows().join();
    this.inVain = windows === this.windows && game.windows().length > 1 ? this.inVain + 1 : 0;
    this.windows = windows;
    if (this.inVain === patience) this.fault(`no way out of ${windows}`);
  }

  /** When his line is back. His crew fights on, so something may be on its way. */
  private async compareBags() {
    await this.game.pass(60_000);
    const player = this.back.world.player(C_Player.playerId)!;
    const wrong = () => {
      const { counts } = player.part('bag', { counts: {} as Record<number, number> });
      const ids = this.back.world.tables.ItemRef!.map(({ refId }) => refId);
      return ids.filter(id => !grown.includes(id) && (counts[id] ?? 0) !== ItemProxy.re.getCount(id));
    };
    for (let tries = 0; tries < 100 && wrong().length; tries++) await this.game.pass(34);
    if (wrong().length) this.fault(`the client knows another bag: ${wrong().slice(0, 5)}`);
    AppFacade.it.sendNotification(NotifyName.GameLogout, undefined);
    await this.game.comeBack('anne');
  }
}

/** The client counts by itself what comes back with time. */
const grown = regrowth.map(({ refId }) => refId);

test.each(seeds(2))(
  'taps at random: seed %i',
  async seed => {
    const taps = new Taps(await PlayedGame.start(seed));
    await taps.run();
    seedRandom();
    expect([...taps.faults]).toEqual([]);
  },
  600_000,
);
