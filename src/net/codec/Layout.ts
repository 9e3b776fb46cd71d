import type { MessageType } from './MessageType';

/** How a value is written: its letter in the table, its wire type, and what it reads as when it is not set. */
const kinds = {
  int32: { letter: '', wireType: 0, fallback: 0 },
  int64: { letter: 'l', wireType: 0, fallback: 0 },
  bool: { letter: 'b', wireType: 0, fallback: false },
  double: { letter: 'd', wireType: 1, fallback: 0 },
  string: { letter: 's', wireType: 2, fallback: '' },
  bytes: { letter: 'y', wireType: 2, fallback: new Uint8Array() },
  message: { letter: undefined, wireType: 2, fallback: undefined },
};

export type Kind = keyof typeof kinds;

export interface Field {
  name: string;
  kind: Kind;
  /** Its place in the layout. */
  place: number;
  /** Its number and wire type, as they stand before each value. */
  key: number;
  required: boolean;
  repeated: boolean;
  /** What the field reads as when it is not set. */
  fallback: unknown;
  /** The class of a nested message. */
  type?: MessageType<object>;
}

/** Makes a complete message at once: from the values of all fields, of which it takes the required and the lists. */
export type MessageConstructor = new (values: unknown[]) => Record<string, unknown>;

export interface Layout {
  name: string;
  fields: Field[];
  optional: Field[];
  /** The places of the lists. */
  lists: number[];
  /** How many fields are required. */
  required: number;
  /** The fields by key. A list of numbers stands here twice: its values may also come as one block. */
  byKey: (Field | undefined)[];
  /** As many undefined values as there are fields. Copying it is quicker than filling an array anew. */
  blank: unknown[];
  /** The class defaults. Not enumerable, so that copying a message copies only what it holds. */
  prototype: object;
  Message?: MessageConstructor;
}

const noElements: readonly unknown[] = Object.freeze([]);

/**
 * Reads a class's line of the generated table. Fields are parted by commas, each as: its number, if it does not follow
 * the one before; its name; "*" for a list, "?" for an optional field, else ":"; the letter of its kind or the name of
 * its class, if it is no int32; "=" and its default. What a constructor names is not named again.
 */
export function readLayout(
  name: string,
  source: string,
  types: Record<string, unknown>,
  Message?: MessageConstructor,
): Layout {
  const prototype = Message?.prototype ?? {};
  const layout: Layout = {
    name,
    fields: [],
    optional: [],
    lists: [],
    required: 0,
    byKey: [],
    blank: [],
    prototype,
    Message,
  };
  const names = Message ? Object.keys(new Message([])) : [];
  let number = 0;
  for (const text of source === '' ? [] : source.split(',')) {
    const [, ownNumber, ownName, mode, type, fallback] = /^(\d*)(\w*)([:*?]?)(\w*)=?(.*)$/.exec(text)!;
    const kind = (Object.keys(kinds) as Kind[]).find(each => kinds[each].letter === type) ?? 'message';
    number = ownNumber ? Number(ownNumber) : number + 1;
    addField(layout, number, {
      name: ownName || names.shift()!,
      kind,
      place: layout.fields.length,
      key: number * 8 + kinds[kind].wireType,
      required: mode !== '*' && mode !== '?',
      repeated: mode === '*',
      fallback: mode === '*' ? noElements : fallback ? Number(fallback) : kinds[kind].fallback,
      type: kind === 'message' ? (types[type!] as MessageType<object>) : undefined,
    });
  }
  return layout;
}

function addField(layout: Layout, number: number, field: Field): void {
  layout.fields.push(field);
  layout.blank.push(undefined);
  if (field.required) layout.required++;
  else if (field.repeated) layout.lists.push(field.place);
  else layout.optional.push(field);
  while (layout.byKey.length < number * 8 + 8) layout.byKey.push(undefined);
  layout.byKey[field.key] = field;
  if (field.repeated) layout.byKey[number * 8 + 2] = field;
  Object.defineProperty(layout.prototype, field.name, { value: field.fallback, writable: true });
}
