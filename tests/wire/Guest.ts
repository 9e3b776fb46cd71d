import { randomOf } from '#engine/random';
import { CmdCode } from '#net/CmdCode';
import type { Layout } from '#net/codec/Layout';
import type { net } from '#protocol';
import { readEnvelopeBody, type TestPlayer } from '../../backend/testing';

export type Values = Record<string, unknown>;
export type Counts = Record<number, number>;

/** So many of the records that he was told last a player remembers of each feature. */
const memory = 30;
/** The first word of a message's name: what it is about. */
export const subjectOf = (name: string) => /^(?:Get)?([A-Z][a-z]+)/.exec(name)?.[1] ?? name;
const names = Object.fromEntries(Object.entries(CmdCode).map(([name, code]) => [code, name]));
const isPlain = (value: unknown) => typeof value !== 'object';

/** A player of the monkey's: what he has been told, which is what he makes his requests of. */
export class Guest {
  player!: TestPlayer;
  /** Far from what `TestPlayer` counts himself. */
  index = 1e6;
  /** His items, as far as he was told. */
  bag: Counts = {};
  /** State and progress of his tasks, as far as he was told. */
  readonly tasks = new Map<string, string>();
  private readonly records = new Map<string, Values[]>();
  private read = 0;

  constructor(
    readonly name: string,
    readonly openId: string,
    readonly serverId: number,
    /** Stands in all that nobody else may read. */
    readonly secret: string,
  ) {}

  /** Goes on at another line. */
  move(player: TestPlayer) {
    this.player = player;
    this.read = 0;
    this.listen();
  }

  listen() {
    for (const [code, body] of this.player.pushes.splice(0)) {
      if (code === CmdCode.ItemBc)
        for (const { refId, count } of (body as { itemList: net.CmdItemVO[] }).itemList) this.bag[refId] = count;
      this.note(body, subjectOf(names[code] ?? ''));
    }
    const replies = this.player.envelopes.slice(this.read).filter(({ result, clientIndex }) => result && clientIndex);
    this.read = this.player.envelopes.length;
    for (const reply of replies) this.note(readEnvelopeBody(reply), subjectOf(names[reply.messageId] ?? ''));
  }

  /** Remembers all records in a message that hold some numbers or texts. */
  private note(value: unknown, subject: string) {
    if (isPlain(value) || value === null || value instanceof Uint8Array) return;
    const { taskInfos } = value as { taskInfos?: net.CmdTaskInfoVO[] };
    for (const { type, refId, state, progress } of taskInfos ?? [])
      this.tasks.set(`${type} ${refId}`, `${state} ${progress}`);
    const parts = Object.entries(value as Values);
    const known = this.records.get(subject) ?? [];
    if (!Array.isArray(value) && parts.some(([, part]) => isPlain(part)))
      this.records.set(subject, [...known.slice(1 - memory), value as Values]);
    for (const [, part] of parts.slice(-10)) this.note(part, subject);
  }

  /** One that tells most of what a request asks for, if possible of the same subject. */
  recordFor({ fields }: Layout, subject: string): Values | undefined {
    const fit = (record: Values) => fields.filter(({ name }) => Object.hasOwn(record, name)).length;
    const bestOf = (records: readonly Values[]) => {
      const best = Math.max(1, ...records.map(fit));
      return records.filter(record => fit(record) === best);
    };
    const own = bestOf(this.records.get(subject) ?? []);
    const fitting = own.length ? own : bestOf([...this.records.values()].flat());
    return fitting.length ? randomOf(fitting) : undefined;
  }
}
