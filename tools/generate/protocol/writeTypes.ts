import type { Enumeration, Field, Message, Schema } from './Schema';

const scalarTypes: Record<string, string> = {
  int32: 'number',
  int64: 'number',
  double: 'number',
  bool: 'boolean',
  string: 'string',
  bytes: 'Uint8Array',
};

/** The namespace `net` as the compiler sees it: an interface for each class, an alias for each enumeration. */
export function writeTypes(schema: Schema): string {
  const lines = [...schema.enumerations.map(writeEnumeration), ...schema.messages.map(writeInterface)];
  return `export namespace net {\n${lines.join('\n')}\n}\n`;
}

function writeEnumeration({ name, members }: Enumeration): string {
  return `  /** ${members.map(member => `${member.name} ${member.value}`).join(', ')} */\n  export type ${name} = number;`;
}

function writeInterface(message: Message): string {
  const fields = message.fields.map(field => `    ${writeField(field, message)};\n`);
  return `  export interface ${message.name} {${fields.length > 0 ? `\n${fields.join('')}  ` : ''}}`;
}

/** A reader may rely on lists, a sender may leave them out. */
function writeField(field: Field, message: Message): string {
  const type = scalarTypes[field.type] ?? field.type;
  if (field.mode === 'repeated') return `${field.name}${message.role === 'request' ? '?' : ''}: ${type}[]`;
  return `${field.name}${field.mode === 'optional' ? '?' : ''}: ${type}`;
}
