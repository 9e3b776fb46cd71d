import type { Enumeration, Field, Message, Schema } from './Schema';

const kinds: Record<string, string> = { int32: '', int64: 'l', bool: 'b', double: 'd', string: 's', bytes: 'y' };

/**
 * The protocol as the codec reads it at run time: one line a command (code, name and the fields of its two messages, or
 * of its push), a record or an enumeration. `Layout.ts` tells how fields are written.
 */
export function writeTable({ messages, enumerations }: Schema): string {
  const firstMembers = new Map(enumerations.map(each => [each.name, each.members[0]!.value]));
  const fields = (message: Message) => writeFields(message, firstMembers);
  const lines = messages.map(message => {
    if (message.code === undefined) return `${message.name};${fields(message)}`;
    if (message.role === 'push') return `${message.code}${message.name.slice(3, -2)};${fields(message)}`;
    if (message.role === 'reply') return '';
    const reply = messages.find(other => other.role === 'reply' && other.code === message.code)!;
    return `${message.code}${message.name.slice(3, -6)};${fields(message)};${fields(reply)}`;
  });
  return [...lines.filter(line => line !== ''), ...enumerations.map(writeMembers)].join('\n');
}

function writeFields(message: Message, firstMembers: Map<string, number>): string {
  const texts = message.fields.map((field, index) => {
    const follows = field.number === (message.fields[index - 1]?.number ?? 0) + 1;
    const name = hasConstructor(message) && field.mode !== 'optional' ? '' : field.name;
    return (follows ? '' : field.number) + name + writeType(field, firstMembers);
  });
  // A single field without a name, number or type would read as none.
  return texts.length === 1 && texts[0] === '' ? ':' : texts.join(',');
}

function writeType(field: Field, firstMembers: Map<string, number>): string {
  const firstMember = firstMembers.get(field.type);
  const type = firstMember === undefined ? (kinds[field.type] ?? field.type) : '';
  const mode = field.mode === 'repeated' ? '*' : field.mode === 'optional' ? '?' : type && ':';
  const fallback = field.mode === 'repeated' ? 0 : (field.default ?? firstMember ?? 0);
  return mode + type + (fallback ? `=${fallback}` : '');
}

function writeMembers({ name, members }: Enumeration): string {
  const texts = members.map((member, index) => {
    const follows = member.value === (members[index - 1]?.value ?? -1) + 1;
    return member.name + (follows ? '' : `=${member.value}`);
  });
  return `=${name};${texts.join(',')}`;
}

/** Records come in long lists, so each has a constructor that makes a complete one at once; in the table's order. */
export function writeConstructors({ messages }: Schema): string {
  const texts = messages.filter(hasConstructor).map(message => {
    const assignments = message.fields.map((field, place) =>
      field.mode === 'optional' ? '' : `this.${field.name}=v[${place}];`,
    );
    return `  function (this: any, v: any) {${assignments.join('')}},\n`;
  });
  return texts.join('');
}

function hasConstructor(message: Message): boolean {
  return message.code === undefined;
}
