import { ConditionType } from '#frame/enums/ConditionType';
import type { TableName, TableRows } from '#frame/tables/TableRows';
import type { Pushes, Replies } from '#protocol';
import { ErrorCode, Refusal } from './ErrorCode';
import { learned } from './hero/worldLevel';
import { countOf, give, pay } from './items/ledger';
import { type Goods, readGoods } from './items/rewardKey';
import { writeBody } from './messages';
import type { Player } from './Player';
import type { Post } from './Post';
import { progressWith } from './progress';
import { enriched } from './shop/privileges';
import type { World } from './World';

/** What clients subscribe to: pushes, and replies that come without a request. */
export type Messages = Pushes & Replies;

/**
 * What a feature works with for one player. All of it counts only when the work ends without a refusal or an error:
 * until then nothing is sent, and afterwards no change of data remains.
 */
export class Context {
  constructor(
    readonly world: World,
    readonly player: Player,
    private readonly post: Post,
  ) {}

  /** The same piece of work, for another player. */
  for(player: Player): Context {
    return new Context(this.world, player, this.post);
  }

  /** Server time in ms. */
  now(): number {
    return this.world.now();
  }

  /** From 0 up to, not including, 1. */
  random(): number {
    return this.world.random();
  }

  /** Tells the player something. While he is away it is kept for some minutes. */
  push<C extends keyof Messages>(code: C, fields: Messages[C]) {
    this.post.add(this.player, { id: Number(code), data: writeBody(code, fields as object) });
  }

  /** A row of one of the game's tables by its `refId`; refuses when there is none. */
  row<T extends TableName>(table: T, refId: number): TableRows[T] {
    return this.world.row(table, refId) ?? this.fail(ErrorCode.NotFound);
  }

  /** Refuses: `return context.fail(...)`. */
  fail(code: ErrorCode, text?: string): never {
    throw new Refusal(code, text);
  }

  /** Refuses, and tells the player why: `return context.refuse('3星后可升级')`. */
  refuse(reason: string): never {
    throw new Refusal(ErrorCode.Explained, reason);
  }

  /** A part of the work that may fail alone: whoever catches its refusal goes on as if it had never been tried. */
  byItself<T>(work: () => T): T {
    return this.post.attempt(() => this.world.transact(work));
  }

  /** Runs when the reply is on its way. */
  afterwards(work: (context: Context) => void) {
    this.post.later.push(() => this.world.act(this.player, work));
  }

  /** Runs when the servers' clock has gone on so far, also when the player is away by then. */
  later(ms: number, work: (context: Context) => void) {
    this.world.later(ms, this.player, work);
  }

  /** Something that the strength of his heroes depends on has changed. */
  refreshHeroes() {
    this.world.registry.tell('grown', this);
  }

  // ---- items

  countOf(refId: number): number {
    return countOf(this, refId);
  }

  /** Takes all of it, or refuses. */
  pay(cost: Goods) {
    pay(this, cost);
    progressWith(this, ConditionType.Spend, readGoods(cost));
  }

  /** Returns the records that replies carry as `reward`. */
  give(reward: Goods) {
    const records = give(this, reward);
    progressWith(this, ConditionType.Collect, records);
    this.world.registry.tell('given', this);
    return records;
  }

  /**
   * The same for what he has fought or worked for: whoever is behind the world's level learns more from it, and cards add
   * some goods.
   */
  earn(reward: Goods) {
    return this.give(learned(this, enriched(this, reward)));
  }
}
