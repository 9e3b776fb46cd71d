import type { Enumeration, Field, Message, Schema } from './Schema';

const scalarTypes: Record<string, string> = {
  int32: 'number',
  int64: 'number',
  double: 'number',
  bool: 'boolean',
  string: 'string',
  bytes: 'Uint8Array',
};

/** What the compiler knows of the protocol: the shape of each message, the classes in `net`, the bodies of each code. */
export function writeTypes({ messages, enumerations }: Schema): string {
  const named = messages.filter(message => message.code !== undefined);
  const bodies = (role: Message['role']) =>
    named.filter(message => message.role === role).map(message => `  '${message.code}': ${writeBody(message)};`);
  return [
    '/** The messages as they are read and written; what is optional here can be absent. */',
    'export namespace net {',
    ...enumerations.map(writeAlias),
    ...messages.map(writeInterface),
    '}',
    '',
    'interface Net {',
    ...enumerations.map(writeMembers),
    ...messages.map(message => `  readonly ${message.name}: ${classes[message.role]}<net.${message.name}>;`),
    '}',
    '',
    '/** What each command sends; undefined where it has no body. */',
    'export interface Requests {',
    ...bodies('request'),
    '}',
    '',
    'export interface Replies {',
    ...bodies('reply'),
    '}',
    '',
    'export interface Pushes {',
    ...bodies('push'),
    '}',
  ].join('\n');
}

const classes: Record<Message['role'], string> = {
  request: 'RequestType',
  reply: 'ReplyType',
  push: 'ReplyType',
  record: 'RecordType',
  message: 'RecordType',
};

function writeBody(message: Message): string {
  return message.bare ? 'undefined' : `net.${message.name}`;
}

function writeAlias({ name, members }: Enumeration): string {
  return `  /** ${members.map(member => `${member.name} ${member.value}`).join(', ')} */\n  export type ${name} = number;`;
}

function writeMembers({ name, members }: Enumeration): string {
  const texts = members.map(member => `readonly ${member.name}: ${member.value}`);
  return `  readonly ${name}: { ${texts.join('; ')}; readonly [value: number]: string };`;
}

function writeInterface(message: Message): string {
  const fields = message.fields.map(field => `    ${writeField(field, message)};\n`);
  return `  export interface ${message.name} {${fields.length > 0 ? `\n${fields.join('')}  ` : ''}}`;
}

/** A reader may rely on lists; a request may leave them out. */
function writeField(field: Field, message: Message): string {
  const type = scalarTypes[field.type] ?? field.type;
  if (field.mode === 'repeated') return `${field.name}${message.role === 'request' ? '?' : ''}: ${type}[]`;
  return `${field.name}${field.mode === 'optional' ? '?' : ''}: ${type}`;
}
