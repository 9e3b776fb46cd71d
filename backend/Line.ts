import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from './Context';
import { ErrorCode, Refusal } from './ErrorCode';
import type { AnyGuestHandler } from './Feature';
import { type Envelope, readBody, readRequest, refuse, writeBody, writeEnvelope } from './messages';
import type { Session } from './Session';
import type { World } from './World';

/** Clients send a heartbeat every 30 s, and at least every minute when their page is hidden. In ms. */
export const longestSilence = 180_000;

/** The client's end of a connection. */
export interface Client {
  send(frame: Uint8Array): void;
  close(): void;
}

/**
 * A client's connection. Each request is answered before the next is read, whatever it holds: a request that nobody can
 * answer is refused, and bytes that are none end the connection, since a client then sends again what still waits.
 */
export class Line {
  session: Session | null = null;
  heardAt: number;
  private isOpen = true;

  constructor(
    readonly world: World,
    private readonly client: Client,
  ) {
    this.heardAt = world.realTime();
    world.lines.add(this);
  }

  receive(frame: Uint8Array) {
    if (!this.isOpen) return;
    const now = this.world.realTime();
    if (now - this.heardAt > longestSilence) return this.close(); // the computer has slept: the client comes by a new one
    this.heardAt = now;
    const request = readRequest(frame);
    if (!request) this.close();
    else if (this.session?.hasAnswered(request.clientIndex)) this.session.repeat(request.clientIndex);
    else this.answer(request);
  }

  private answer(request: net.ClientCmdData) {
    const code = String(request.messageId);
    try {
      const guest = this.world.registry.guestHandlers.get(code);
      if (guest) this.answerGuest(guest, code, request);
      else this.answerPlayer(code, request);
    } catch (error) {
      if (!(error instanceof Refusal)) this.world.report(error);
      this.reply(request, refuse(error instanceof Refusal ? error : new Refusal(ErrorCode.ServerError)));
    }
  }

  private answerGuest(handler: AnyGuestHandler, code: string, request: net.ClientCmdData) {
    const body = readBody(code, request.data) as never;
    const data = this.world.transact(() => writeBody(code, handler(this, body, this.world) ?? {}));
    this.reply(request, { result: true, data });
  }

  private answerPlayer(code: string, request: net.ClientCmdData) {
    const player = this.session?.player;
    if (!player) throw new Refusal(ErrorCode.SessionEnded);
    const body = readBody(code, request.data);
    this.world.act(
      player,
      context => writeReply(code, body, context),
      (data, own) =>
        this.reply(request, { result: true, data, appendData: own.length ? { appendItem: own } : undefined }),
    );
  }

  private reply({ messageId, clientIndex, operationId }: net.ClientCmdData, envelope: Envelope) {
    const full = { ...envelope, messageId, clientIndex, operationId: operationId || undefined };
    // What was missed need not be told again with what is missed next time.
    const isKept = String(messageId) !== CmdCode.PlayerReconnect;
    if (this.session) this.session.send(full, this.world.realTime(), isKept);
    else this.write(writeEnvelope(full));
  }

  write(frame: Uint8Array) {
    if (this.isOpen) this.client.send(frame);
  }

  /** Takes the place of the line that the session had. */
  join(session: Session) {
    if (session.line !== this) session.line?.close();
    if (this.session) this.session.line = null;
    this.session = session;
    session.line = this;
  }

  close() {
    if (!this.isOpen) return;
    this.client.close();
    this.end();
  }

  /** Nothing comes or goes any more. */
  end() {
    if (!this.isOpen) return;
    this.isOpen = false;
    const { session, world } = this;
    world.lines.delete(this);
    if (session?.line !== this) return;
    session.line = null;
    session.lostAt = world.realTime();
    session.heardAt = this.heardAt;
    if (session.player) world.act(session.player, context => world.registry.tell('left', context));
  }
}

/** The encoded reply to a player's request, by the feature that knows it. */
export function writeReply(code: string, body: object, context: Context): Uint8Array {
  const handler = context.world.registry.handlers.get(code);
  if (!handler) throw new Refusal(ErrorCode.NotBuilt);
  const reply = writeBody(code, handler(context.player, body as never, context) ?? {});
  context.world.registry.answered(code, context);
  return reply;
}
