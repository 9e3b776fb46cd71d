import { decodeMessage } from './decodeMessage';
import { encodeMessage } from './encodeMessage';
import { type Layout, type MessageConstructor, readLayout } from './Layout';
import type { Reader } from './Reader';
import type { Writer } from './Writer';

/**
 * One class of the protocol. Its layout is worked out from the generated table when the first message is made.
 * A message is a plain object that holds the fields which were set or received; all others read as the class defaults.
 */
export class MessageType<T extends object> {
  private known?: Layout;

  constructor(
    readonly name: string,
    private readonly source: string,
    private readonly types: Record<string, unknown>,
    private readonly Message?: MessageConstructor,
  ) {}

  get layout(): Layout {
    return (this.known ??= readLayout(this.name, this.source, this.types, this.Message));
  }

  /** A message of its own lists, and of those values that are neither undefined nor null. */
  create(values?: Partial<T>): T {
    const { prototype, fields } = this.layout;
    const message = Object.create(prototype);
    for (const field of fields) if (field.repeated) message[field.name] = [];
    for (const name in values) if (values[name] != null) message[name] = values[name];
    return message;
  }
}

/** What the client sends. */
export class RequestType<T extends object> extends MessageType<T> {
  encode(message: T, writer?: Writer): Writer {
    return encodeMessage(this, message, writer);
  }
}

/** Replies and pushes, which the client receives. */
export class ReplyType<T extends object> extends MessageType<T> {
  decode(source: Uint8Array | Reader, length?: number): T {
    return decodeMessage(this, source, length);
  }
}

/** What requests and replies nest. */
export class RecordType<T extends object> extends ReplyType<T> {
  encode(message: T, writer?: Writer): Writer {
    return encodeMessage(this, message, writer);
  }
}
