import type { Field, Layout } from './Layout';
import type { MessageType } from './MessageType';
import { Reader } from './Reader';

/** No class nests as deep as this. */
const deepest = 32;

/** Reads one message: all of the bytes, or `length` bytes from where a reader stands. Throws on damaged bytes. */
export function decodeMessage<T extends object>(type: MessageType<T>, source: Uint8Array | Reader, length?: number): T {
  const reader = source instanceof Reader ? source : new Reader(source);
  const end = length === undefined ? reader.bytes.length : reader.position + length;
  if (end > reader.bytes.length) throw new Error(`${type.name} runs past the end of its bytes`);
  return readMessage(reader, type.layout, end, 0) as T;
}

function readMessage(reader: Reader, layout: Layout, end: number, depth: number): object {
  if (depth > deepest) throw new Error(`${layout.name} is nested too deep`);
  const { byKey, lists } = layout;
  const values = layout.blank.slice();
  for (let index = 0; index < lists.length; index++) values[lists[index]] = [];
  let missing = layout.required;
  while (reader.position < end) {
    const key = reader.int32();
    const field = byKey[key];
    if (field === undefined) {
      skipValue(reader, key, depth);
    } else if (field.repeated) {
      const list = values[field.place] as unknown[];
      if (key === field.key) list.push(readValue(reader, field, end, depth));
      else readBlock(reader, field, list);
    } else {
      const value = readValue(reader, field, end, depth);
      if (field.required && values[field.place] === undefined) missing--;
      values[field.place] = value;
    }
  }
  if (reader.position !== end) throw new Error(`${layout.name} ends inside a value`);
  return makeMessage(layout, values, missing === 0);
}

function makeMessage(layout: Layout, values: unknown[], complete: boolean): object {
  const quick = complete && layout.Message !== undefined;
  const message: Record<string, unknown> = quick ? new layout.Message!(values) : Object.create(layout.prototype);
  const rest = quick ? layout.optional : layout.fields;
  for (let index = 0; index < rest.length; index++) {
    const { name, place } = rest[index];
    if (values[place] !== undefined) message[name] = values[place];
  }
  return message;
}

function readValue(reader: Reader, field: Field, end: number, depth: number): unknown {
  switch (field.kind) {
    case 'int32':
      return reader.int32();
    case 'int64':
      return reader.int64();
    case 'bool':
      return reader.int32() !== 0;
    case 'double':
      return reader.double();
    case 'string':
      return reader.string();
    case 'bytes':
      return reader.block();
    default: {
      const length = reader.uint32();
      const nestedEnd = reader.position + length;
      if (nestedEnd > end) throw new Error(`${field.name} runs past the end of its message`);
      return readMessage(reader, field.type!.layout, nestedEnd, depth + 1);
    }
  }
}

/** Numbers that stand behind one key and one length. */
function readBlock(reader: Reader, field: Field, list: unknown[]): void {
  const length = reader.uint32();
  const end = reader.position + length;
  if (end > reader.bytes.length) throw new Error(`${field.name} runs past the end of its bytes`);
  while (reader.position < end) list.push(readValue(reader, field, end, 0));
  if (reader.position !== end) throw new Error(`${field.name} ends inside a number`);
}

/** Passes over a field that the class does not declare. */
function skipValue(reader: Reader, key: number, depth: number): void {
  if (key >>> 3 === 0) throw new Error('a field has no number');
  switch (key & 7) {
    case 0:
      reader.skipVarint();
      return;
    case 1:
      reader.position += 8;
      return;
    case 2:
      reader.block();
      return;
    case 3:
      skipGroup(reader, key >>> 3, depth + 1);
      return;
    case 5:
      reader.position += 4;
      return;
    default:
      throw new Error(`wire type ${key & 7} does not exist here`);
  }
}

function skipGroup(reader: Reader, number: number, depth: number): void {
  if (depth > deepest) throw new Error('groups are nested too deep');
  while (reader.position < reader.bytes.length) {
    const key = reader.uint32();
    if ((key & 7) !== 4) skipValue(reader, key, depth);
    else if (key >>> 3 === number) return;
    else throw new Error('a group ends that has not begun');
  }
  throw new Error('a group has no end');
}
