import { expect, test } from 'vitest';
import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { progress } from './progress';
import { MemoryStore } from './store/MemoryStore';
import { TestGame, TestPlayer } from './testing';

const hour = 3_600_000;
const day = 24 * hour;

/** A computer that is switched off now and then, with the game on it. Nothing lasts but its files. */
class Computer {
  private readonly store = new MemoryStore();
  private time: number;
  game: TestGame;

  constructor(date: string) {
    this.time = Date.parse(`${date}+08:00`);
    this.game = this.start();
  }

  private start = () => new TestGame({ store: this.store, now: () => this.time, random: () => 0.5 });

  pass(ms: number) {
    this.time += ms;
    this.game.backend.tick();
  }

  rest(ms: number) {
    this.game.backend.end();
    this.time += ms;
    this.game = this.start();
  }

  /** Somebody strong, who may do anything. */
  async enter(name: string): Promise<TestPlayer> {
    const player = await this.game.enter(name);
    for (const [command, arg] of [
      ['level', '50'],
      ['openAllFunc', ''],
      ['crew', '5'],
      ['addItem', '1_111_9000#1_101_9000'],
    ])
      player.ask(CmdCode.GmCommand, { command, arg });
    return player;
  }

  /** What the letters of a kind say to somebody who is back. */
  async lettersOf(name: string, kind: number): Promise<string[]> {
    const player = await this.game.enter(name);
    this.pass(4000);
    const letters = player.ask(CmdCode.EmailList).email.filter(({ i18n }) => i18n.title.refId === kind);
    return letters.map(({ i18n }) => i18n.content.params.join());
  }
}

const [prize, siegePrize, gift, teamPrize] = [7, 6, 2, 44];

test('a letter waits as many days longer as the computer was off, and not for ever', async () => {
  const computer = new Computer('2026-01-05T20:00');
  await computer.enter('anne');
  computer.game.backend.command('addMail', '1_101_5');
  computer.rest(21 * day);
  expect(await computer.lettersOf('anne', gift)).toHaveLength(1);
  for (let passed = 0; passed < 8; passed++) computer.pass(day);
  expect(await computer.lettersOf('anne', gift)).toEqual([]);
});

test('a team that registered first still meets the others, though the computer was off all week', async () => {
  const computer = new Computer('2026-01-05T00:05');
  const anne = await computer.enter('anne');
  anne.ask(CmdCode.TeamCreate, { name: '早起队', avatarRefId: 1 });
  anne.ask(CmdCode.TeamArenaReport);
  computer.rest(7 * day);
  expect(await computer.lettersOf('anne', teamPrize)).toEqual(['早起队,64强']);
});

test('a race is over when it ends: whoever is back first does not overtake those who come later', async () => {
  const computer = new Computer('2026-01-05T20:00');
  const recruit = ({ playerId }: TestPlayer, count: number) => {
    const { world } = computer.game.backend;
    world.act(world.player(playerId)!, context => progress(context, ConditionType.Recruit, 0, count));
  };
  for (const name of ['anne', 'bob']) await computer.enter(name);
  computer.pass(2 * day);
  recruit(await computer.enter('anne'), 300);
  recruit(await computer.enter('bob'), 250);
  computer.rest(4 * day);
  recruit(await computer.enter('bob'), 100);
  expect([await computer.lettersOf('bob', prize), await computer.lettersOf('anne', prize)]).toEqual([
    ['招募榜,2'],
    ['招募榜,1'],
  ]);
});

test('friends in a guild of their own get their prize for a siege also when others have fought the next one', async () => {
  const computer = new Computer('2026-01-05T18:00');
  const anne = await computer.enter('anne');
  const wishes = { name: '海风船团', declaration: '', autoApply: false, badgeRefId: 1, baseMapRefId: 1 };
  anne.ask(CmdCode.GuildCreate, wishes);
  const { sprites } = anne.ask(CmdCode.GuildChallengeEnter, { refId: 1 }).info.data!;
  const uidOf = (id: number) => sprites.find(({ playerId }) => playerId === id)!.uid;
  const blow = { leech: 0, miss: false, crit: false, block: false, baseAtk: 0, atk: 0, damage: 1e6 };
  anne.ask(CmdCode.DamageApply, { vo: [{ ...blow, atkSpriteId: uidOf(anne.playerId), tarSpriteId: uidOf(0) }] });
  computer.rest(29 * hour); // the next one is over as well
  expect(await computer.lettersOf('anne', siegePrize)).toHaveLength(1);
  computer.rest(day);
  expect(await computer.lettersOf('anne', siegePrize)).toHaveLength(1);
});

test('when the clock is put back over midnight, the day begins once', async () => {
  const computer = new Computer('2026-01-05T23:50');
  const sign = async () => (await computer.game.enter()).refusal(CmdCode.DaySignInReward) === undefined;
  const signed = [await sign()];
  computer.pass(hour / 2);
  signed.push(await sign());
  computer.rest(-hour / 2);
  signed.push(await sign());
  computer.pass(hour / 2);
  signed.push(await sign());
  computer.pass(day);
  signed.push(await sign());
  expect(signed).toEqual([true, true, false, false, true]);
});

test('whoever has left his page open on a computer that sleeps was away as well: his crew has worked on', async () => {
  const computer = new Computer('2026-01-05T22:00');
  const before = await computer.enter('anne');
  computer.pass(8 * hour);
  const anne = new TestPlayer(computer.game.backend);
  expect(anne.reconnect(before).result).toBe(true);
  computer.pass(1000);
  expect(anne.heard(CmdCode.OnHookBc)).toMatchObject([{ offlineTime: 8 * 60 }]);
});
