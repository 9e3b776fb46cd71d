import type { Field, Layout } from './Layout';
import type { MessageType } from './MessageType';
import { Writer } from './Writer';

type Values = Record<string, unknown>;

/** Appends a message to a writer. Any object with values under the class's field names will do; others are ignored. */
export function encodeMessage<T extends object>(type: MessageType<T>, message: T, writer = new Writer()): Writer {
  writeMessage(writer, type.layout, message as Values);
  return writer;
}

function writeMessage(writer: Writer, layout: Layout, message: Values): void {
  const { fields } = layout;
  for (let index = 0; index < fields.length; index++) {
    const field = fields[index];
    const value = message[field.name];
    if (field.repeated) {
      const elements = (value ?? field.fallback) as unknown[];
      for (let place = 0; place < elements.length; place++) writeField(writer, field, elements[place]);
    } else if (field.required) {
      if (value == null && field.type) throw new Error(`${layout.name} needs its ${field.name}`);
      writeField(writer, field, value ?? field.fallback);
    } else if (value != null && Object.hasOwn(message, field.name)) {
      writeField(writer, field, value);
    }
  }
}

function writeField(writer: Writer, field: Field, value: unknown): void {
  writer.uint32(field.key);
  switch (field.kind) {
    case 'int32':
      writer.int32(value as number);
      return;
    case 'int64':
      writer.int64(value as number);
      return;
    case 'bool':
      writer.uint32(value ? 1 : 0);
      return;
    case 'double':
      writer.double(value as number);
      return;
    case 'string':
      writer.string(String(value));
      return;
    case 'bytes':
      writer.block(value as Uint8Array);
      return;
    default: {
      const start = writer.open();
      writeMessage(writer, field.type!.layout, value as Values);
      writer.close(start);
    }
  }
}
