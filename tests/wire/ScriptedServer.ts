import { CmdCode } from '#net/CmdCode';
import { decodeMessage } from '#net/codec/decodeMessage';
import { encodeMessage } from '#net/codec/encodeMessage';
import type { Socket } from '#net/Socket';
import { CmdProto, net, type Pushes, type Replies } from '#protocol';
import { Client } from './Client';
import type { Peer } from './Wire';

export interface Received {
  code: string;
  clientIndex: number;
  // biome-ignore lint/suspicious/noExplicitAny: each code has fields of its own
  body: any;
  bytes: Uint8Array;
}

type Envelope = Partial<net.ServerCmdData>;
type Answer = (request: Received) => object | number | null;

const player = { playerId: 5, nickname: '小橘', personality: {}, openServerTime: 1.69e12 };

/**
 * A game server that knows nothing of the game: it notes what comes, and answers as a test says. The login works. An
 * answer of a number is a refusal, null none at all.
 */
export class ScriptedServer implements Peer {
  readonly received: Received[] = [];
  client: Socket | null = null;
  connections = 0;
  private serverIndex = 0;
  /** A request that comes once more gets its old reply. */
  private readonly answered = new Map<number, Uint8Array>();
  private readonly sent: { index: number; frame: Uint8Array }[] = [];

  readonly answers: Partial<Record<string, Answer>> = {
    [CmdCode.PlayerLogin]: () => ({ sessionId: 's1', serverTime: 1.7e12, player }),
    [CmdCode.PlayerAllData]: ({ body }) => ({ data: body.cmdCode.map(emptyReply) }),
    [CmdCode.PlayerReconnect]: ({ body: { serverIndex } }) => ({
      result: true,
      messages: this.sent.filter(({ index }) => index > serverIndex).map(({ frame }) => frame),
    }),
    [CmdCode.HeartBeat]: () => ({ systemStamp: 1.7e12 }),
  };

  /** With a client that has entered. */
  static async enter() {
    const server = new ScriptedServer();
    const client = new Client(server);
    await client.enter();
    server.received.length = 0;
    return { server, client };
  }

  connect(client: Socket) {
    this.client ??= client;
    this.connections++;
    return { receive: (frame: Uint8Array) => this.receive(frame, client), closed: () => {} };
  }

  private receive(bytes: Uint8Array, client: Socket) {
    const { messageId, clientIndex, data } = net.ClientCmdData.decode(bytes);
    const code = String(messageId);
    const request = { code, clientIndex, bytes, body: data && decodeMessage(CmdProto[code]!.request!, data) };
    this.received.push(request);
    // Pushes go on with the old connection until the new one has the session.
    if (code === CmdCode.PlayerLogin || code === CmdCode.PlayerReconnect) this.client = client;
    const told = this.answered.get(clientIndex);
    if (told) {
      this.client?.send(told);
      return;
    }
    const answer = (this.answers[code] ?? (() => ({})))(request);
    if (answer === null) return;
    const reply =
      typeof answer === 'number'
        ? this.envelope({ messageId, clientIndex, errorCode: answer })
        : this.frame(code, answer, { clientIndex });
    this.answered.set(clientIndex, reply);
    this.send(reply);
  }

  reply(code: keyof Replies, clientIndex: number, fields: object, envelope: Envelope = {}) {
    this.send(this.frame(code, fields, { clientIndex, ...envelope }));
  }

  push<C extends keyof Pushes>(code: C, fields: Pushes[C], envelope: Envelope = {}) {
    this.send(this.frame(code, fields, envelope));
  }

  /** What the client has not read when its line breaks is sent again after it. */
  send(frame: Uint8Array) {
    this.sent.push({ index: this.serverIndex, frame });
    this.client?.send(frame);
  }

  /** Bytes that are no message, in place of one. */
  babble(bytes: Uint8Array) {
    this.serverIndex++;
    this.send(bytes);
  }

  frame(code: string, fields: object, envelope: Envelope = {}): Uint8Array {
    return this.envelope({ messageId: Number(code), result: true, data: body(code, fields), ...envelope });
  }

  envelope(fields: Envelope): Uint8Array {
    return encodeMessage(net.ServerCmdData, {
      serverIndex: ++this.serverIndex,
      ...fields,
    } as net.ServerCmdData).finish();
  }

  /** Codes of what came, but for the login's. */
  get codes(): string[] {
    return this.received
      .map(({ code }) => code)
      .filter(code => code !== CmdCode.PlayerLogin && code !== CmdCode.PlayerAllData);
  }
}

export const body = (code: string, fields: object): Uint8Array => encodeMessage(CmdProto[code]!.reply, fields).finish();

const emptyReply = (cmdCode: number) => ({ cmdCode, data: body(String(cmdCode), {}) });
