import { unzlibSync } from 'fflate';
import { expect, onTestFinished } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { formText } from '#net/formText';
import { CmdProto, net, type Replies, type Requests } from '#protocol';
import { allTables } from '../content/tables/all';
import { Backend, type BackendOptions } from './Backend';
import type { Messages } from './Context';
import { MemoryStore } from './store/MemoryStore';

const tables = allTables();

type Code = keyof Requests & string;

/** A back end for a test, with a clock that stands until the test moves it. An error in a feature fails the test. */
export class TestGame {
  /** 10:00 on the servers' clocks. */
  time = Date.UTC(2026, 0, 5, 2);
  readonly errors: unknown[] = [];
  readonly backend: Backend;

  constructor(options: Partial<BackendOptions> = {}) {
    const report = (error: unknown) => this.errors.push(error);
    const usual = { store: new MemoryStore(), now: () => this.time, tables, gm: true, report };
    this.backend = new Backend({ ...usual, ...options });
    onTestFinished(() => expect(this.errors).toEqual([]));
  }

  /** Real time passes. Who says nothing for minutes loses his connection. */
  pass(ms: number) {
    this.time += ms;
    this.backend.tick();
  }

  /** The servers' clock goes forward, and everybody stays. */
  skip(ms: number) {
    this.backend.command('clock', ms);
    this.backend.tick();
  }

  /** So many of an item, to whoever logged in last. */
  give(refId: number, count: number) {
    this.backend.command('addItem', `1_${refId}_${count}`);
  }

  // biome-ignore lint/suspicious/noExplicitAny: each service has replies of its own
  async post(path: string, fields: object = {}): Promise<any> {
    const reply = await this.backend.http(path, formText(fields), 'http://127.0.0.1:8080');
    return reply && JSON.parse(reply.text);
  }

  /** What a client would send with its login. */
  async clientOf(userName: string, serverId = 1): Promise<net.CmdClientVO> {
    const fields = { userName, password: 'secret' };
    const registered = await this.post('/account/register', fields);
    const { openId } = registered.openId ? registered : await this.post('/account/login', fields);
    const { serverSign, loginCheckTime } = await this.post('/login/check', { openId });
    return { serverId, openId, sign: serverSign, loginCheckTime } as net.CmdClientVO;
  }

  /** Somebody who is in the game, with a role of his own. */
  async enter(userName = 'anne', serverId = 1): Promise<TestPlayer> {
    const client = await this.clientOf(userName, serverId);
    const player = new TestPlayer(this.backend);
    const { player: role } = player.ask(CmdCode.PlayerLogin, { clientVO: client });
    if (!role) player.ask(CmdCode.PlayerReg, { clientVO: client, nickname: '', gender: 1, avatarRefId: 0 });
    player.ask(CmdCode.PlayerAllData, { cmdCode: [], last: true });
    player.pushes.length = 0;
    return player;
  }
}

class Refused extends Error {
  constructor(readonly code: number) {
    super(`Refused: ${code}`);
  }
}

/** A client without a game: it asks, and notes what it is told. */
export class TestPlayer {
  readonly envelopes: net.ServerCmdData[] = [];
  /** Code and body of all pushes, in order. */
  readonly pushes: [string, object][] = [];
  isCutOff = false;
  /** As the login told it. */
  session = { sessionId: '' } as net.CmdPlayerLoginRspMsg;
  readonly line;
  private clientIndex = 0;

  constructor(readonly backend: Backend) {
    this.line = backend.connect({ send: frame => void this.read(frame), close: () => (this.isCutOff = true) });
  }

  /** The reply. A refusal throws. */
  ask<C extends Code>(code: C, fields?: Requests[C] | null): Replies[C] {
    const clientIndex = ++this.clientIndex;
    this.line.receive(requestFrame(code, clientIndex, fields));
    const reply = this.envelopes.find(envelope => envelope.clientIndex === clientIndex);
    if (!reply) throw new Error(`${code} was not answered`);
    if (!reply.result) throw new Refused(reply.errorCode);
    const body = readEnvelopeBody(reply) as Replies[C];
    if ('sessionId' in body) this.session = body as typeof this.session;
    return body;
  }

  /** The code of a refusal; undefined when there is none. */
  refusal<C extends Code>(code: C, fields?: Requests[C] | null): number | undefined {
    try {
      this.ask(code, fields);
    } catch (error) {
      if (error instanceof Refused) return error.code;
      throw error;
    }
    return undefined;
  }

  get playerId(): number {
    return this.session.player?.playerId ?? 0;
  }

  /** Goes on with another client's session, which has read everything up to a message. */
  reconnect(before: TestPlayer, serverIndex = before.envelopes.at(-1)!.serverIndex) {
    const { sessionId } = before.session;
    this.session = before.session;
    this.clientIndex = before.clientIndex + 1000;
    return this.ask(CmdCode.PlayerReconnect, {
      serverIndex,
      sessionId,
      playerId: before.playerId,
      clientVO: {} as net.CmdClientVO,
    });
  }

  read(frame: Uint8Array): net.ServerCmdData {
    const envelope = net.ServerCmdData.decode(frame);
    this.envelopes.push(envelope);
    const appended = envelope.appendData?.appendItem ?? [];
    for (const { id, data } of appended) this.pushes.push([String(id), CmdProto[id]!.reply.decode(data)]);
    if (!envelope.clientIndex) this.pushes.push([String(envelope.messageId), readEnvelopeBody(envelope)]);
    return envelope;
  }

  heard<C extends keyof Messages>(code: C): Messages[C][] {
    return this.pushes.filter(([each]) => each === code).map(([, body]) => body as Messages[C]);
  }
}

export function requestFrame(code: string, clientIndex: number, fields?: object | null): Uint8Array {
  const data = fields ? CmdProto[code]!.request!.encode(fields).finish() : undefined;
  return net.ClientCmdData.encode({ messageId: Number(code), clientIndex, clientTime: 1, data }).finish();
}

export const unpacked = ({ compress, data }: net.ServerCmdData): Uint8Array => (compress ? unzlibSync(data) : data);

export const readEnvelopeBody = (envelope: net.ServerCmdData): object =>
  CmdProto[envelope.messageId]!.reply.decode(unpacked(envelope));
