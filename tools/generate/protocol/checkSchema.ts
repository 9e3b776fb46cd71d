import type { Enumeration, Field, Message, Place, Schema } from './Schema';
import { scalarKinds } from './Schema';

/** Names that a message's prototype or the codec would mistake for something else. */
const reservedNames = ['__proto__', 'constructor'];

const endings: Partial<Record<Message['role'], string>> = { request: 'ReqMsg', reply: 'RspMsg', push: 'BC' };

/** Checks the schema as a whole and adds to `errors` what is wrong, each with its file and line. */
export function checkSchema(schema: Schema, errors: string[]): void {
  const complain = (place: Place, text: string) => errors.push(`${place.file}:${place.line}: ${text}`);
  const classes = new Map<string, Message | Enumeration>();
  for (const each of [...schema.enumerations, ...schema.messages]) {
    const earlier = classes.get(each.name);
    if (earlier) complain(each, `${each.name} stands already at ${earlier.file}:${earlier.line}`);
    classes.set(each.name, each);
  }
  for (const enumeration of schema.enumerations) checkEnumeration(enumeration, complain);
  for (const message of schema.messages) {
    checkRole(message, complain);
    checkFields(message, classes, complain);
  }
  checkCodes(schema.messages, complain);
}

type Complain = (place: Place, text: string) => void;

function checkEnumeration(enumeration: Enumeration, complain: Complain): void {
  const { name, members } = enumeration;
  if (members.length === 0) complain(enumeration, `${name} has no members`);
  for (const [index, member] of members.entries()) {
    const first = members.findIndex(other => other.name === member.name || other.value === member.value);
    if (first !== index) complain(member, `${name} has the name or the value of '${member.name}' twice`);
  }
}

function checkRole(message: Message, complain: Complain): void {
  const ending = endings[message.role];
  if (ending && !(message.name.startsWith('Cmd') && message.name.endsWith(ending))) {
    complain(message, `the ${message.role} ${message.name} is not named Cmd...${ending}`);
  }
  if (message.bare && message.role !== 'request') complain(message, 'only a request can be bare');
}

function checkFields(message: Message, classes: Map<string, Message | Enumeration>, complain: Complain): void {
  let last = 0;
  const names = new Set<string>();
  for (const field of message.fields) {
    if (names.has(field.name)) complain(field, `${message.name} has a second field '${field.name}'`);
    if (reservedNames.includes(field.name)) complain(field, `'${field.name}' cannot name a field`);
    if (field.number <= last) complain(field, `number ${field.number} does not rise after ${last}`);
    if (field.number > 255) complain(field, `number ${field.number} is above 255, where the codec's tables end`);
    names.add(field.name);
    last = field.number;
    checkType(field, classes.get(field.type), complain);
  }
}

function checkType(field: Field, type: Message | Enumeration | undefined, complain: Complain): void {
  const scalar = (scalarKinds as readonly string[]).includes(field.type);
  if (!scalar && !type) complain(field, `unknown type '${field.type}' of field '${field.name}'`);
  if (type && 'role' in type && type.role !== 'record') complain(field, `${type.name} is no record`);
  const numeric = ['int32', 'int64', 'double'].includes(field.type) || (type && 'members' in type);
  if (field.default !== undefined && (!numeric || field.mode === 'repeated')) {
    complain(field, `'${field.name}' cannot have a default`);
  }
}

/** A code belongs to one request with its reply, or to one push. */
function checkCodes(messages: Message[], complain: Complain): void {
  const rows = new Map<number, Partial<Record<Message['role'], Message>>>();
  const commands = new Map<string, Message>();
  for (const message of messages) {
    if (!message.command) continue;
    const earlier = commands.get(message.command);
    if (earlier) complain(message, `the command ${message.command} stands already at ${earlier.file}:${earlier.line}`);
    commands.set(message.command, message);
  }
  for (const message of messages) {
    if (message.code === undefined) continue;
    const row = rows.get(message.code) ?? {};
    rows.set(message.code, row);
    const earlier = row[message.role] ?? (message.role === 'push' ? (row.request ?? row.reply) : row.push);
    if (earlier) complain(message, `code ${message.code} belongs already to ${earlier.name}`);
    else row[message.role] = message;
  }
  for (const [code, { request, reply }] of rows) {
    if (request && !reply) complain(request, `code ${code} has a request without a reply`);
    if (reply && !request) complain(reply, `code ${code} has a reply without a request`);
    if (request && reply && request.name.slice(0, -6) !== reply.name.slice(0, -6)) {
      complain(reply, `${reply.name} answers ${request.name}, but is named otherwise`);
    }
  }
}
