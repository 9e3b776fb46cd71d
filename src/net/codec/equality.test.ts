import protobuf from 'protobufjs';
import { expect, test } from 'vitest';
import { net } from '#protocol';
import { readSchema } from '../../../tools/generate/protocol/readSchema';
import type { Field, Message, Schema } from '../../../tools/generate/protocol/Schema';
import { decodeMessage } from './decodeMessage';
import { encodeMessage } from './encodeMessage';
import type { MessageType } from './MessageType';

const schema = await readSchema('protocol', []);
const messages = new Map(schema.messages.map(message => [message.name, message]));
const ours = net as unknown as Record<string, MessageType<object>>;

let seed = 20240229;
const chance = (limit: number) => (seed = (seed * 48271) % 2147483647) % limit;
const pick = <T>(...values: T[]) => values[chance(values.length)];

test('every class reads and writes the same bytes as protobufjs', () => {
  const types = reflect(schema);
  for (const { name } of schema.messages) {
    for (let count = 0; count < 5; count++) {
      const values = makeValues(messages.get(name)!, 0);
      const expected = types.lookupType(name).encode(values).finish();
      const actual = encodeMessage(ours[name], values).finish();
      expect(Buffer.from(actual).toString('hex'), name).toBe(Buffer.from(expected).toString('hex'));
      expect(toPlain(decodeMessage(ours[name], actual)), name).toEqual(readReference(types, name, actual));
    }
  }
});

test('a message cut off anywhere is refused or read like protobufjs reads it', () => {
  const types = reflect(schema);
  const attempt = (read: () => unknown) => {
    try {
      return read();
    } catch {
      return 'refused';
    }
  };
  const results = new Set<string>();
  for (const name of ['CmdChatVO', 'SpriteVO', 'CmdPlayerVO', 'ServerCmdData']) {
    const whole = encodeMessage(ours[name], makeValues(messages.get(name)!, 0)).finish();
    for (let length = 0; length < whole.length; length++) {
      const part = whole.slice(0, length);
      const actual = attempt(() => toPlain(decodeMessage(ours[name], part)));
      expect(actual, `${name} cut to ${length} bytes`).toEqual(attempt(() => readReference(types, name, part)));
      results.add(typeof actual);
    }
  }
  expect([...results].sort()).toEqual(['object', 'string']);
});

/** The same schema, as protobufjs knows it. */
function reflect({ messages, enumerations }: Schema): protobuf.Root {
  protobuf.util.Long = undefined as never;
  protobuf.configure();
  const root = new protobuf.Root();
  const numbers = new Set(enumerations.map(each => each.name));
  for (const message of messages) {
    const type = new protobuf.Type(message.name);
    for (const field of message.fields) {
      const kind = numbers.has(field.type) ? 'int32' : field.type;
      // Not "required": protobufjs would refuse messages that lack such a field, where ours reads its default.
      const rule = field.mode === 'repeated' ? 'repeated' : 'optional';
      type.add(new protobuf.Field(field.name, field.number, kind, rule, undefined, { packed: false }));
    }
    root.add(type);
  }
  return root;
}

/** Every required field, and by chance the others. */
function makeValues(message: Message, depth: number): Record<string, unknown> {
  const values: Record<string, unknown> = {};
  for (const field of message.fields) {
    if (field.mode === 'repeated') {
      values[field.name] = Array.from({ length: depth > 3 ? 0 : chance(4) }, () => makeValue(field, depth));
    } else if (field.mode === 'required' || chance(2)) {
      values[field.name] = makeValue(field, depth);
    }
  }
  return values;
}

function makeValue(field: Field, depth: number): unknown {
  const record = messages.get(field.type);
  if (record) return makeValues(record, depth + 1);
  switch (field.type) {
    case 'int64':
      return pick(
        0,
        1,
        -1,
        127,
        128,
        2 ** 31,
        2 ** 32 + 5,
        10 ** 13 + chance(1e9),
        2 ** 53 - 1,
        1 - 2 ** 53,
        -chance(1e9),
      );
    case 'bool':
      return chance(2) === 1;
    case 'double':
      return pick(0, -0.5, 1 / 3, chance(1e9), Number.MAX_VALUE);
    case 'string':
      return pick('', 'a', '海贼', '🏴', 'x'.repeat(chance(300)), '船长：一二三四五六七八九十');
    case 'bytes':
      return Uint8Array.from({ length: chance(300) }, () => chance(256));
    default:
      return pick(0, 1, -1, 127, 128, 16384, 2 ** 31 - 1, -(2 ** 31), chance(1e9));
  }
}

function readReference(types: protobuf.Root, name: string, bytes: Uint8Array): unknown {
  const type = types.lookupType(name);
  return toPlain(type.toObject(type.decode(bytes), { arrays: true }));
}

function toPlain(message: object): unknown {
  return JSON.parse(JSON.stringify(message, (_, value) => (value instanceof Uint8Array ? [...value] : value)));
}
