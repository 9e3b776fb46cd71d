import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Enumeration, Field, Member, Message, Place, Role, Schema } from './Schema';

/**
 * Reads all families of a folder. What a line says wrong is added to `errors`, and reading goes on. A family looks so:
 *
 *     enum CmdRankType                        # "#" begins a comment
 *       rank_power 1
 *     request 53001 CmdArenaInfoReqMsg bare   # the client sends it without a body
 *     reply 53001 CmdArenaInfoRspMsg          # a push has a code too, a record or a plain message has none
 *       generals 1 int32 repeated
 *       type 2 CmdRankType required           # neither word: optional, and absent when it is not set
 *       rate 3 int32 default 1
 *     push 1105 CmdItemsBC as ItemBc          # what the command is called in code, if not after its class
 *     record CmdTitleVO unused                # the client neither sends nor reads it
 *
 * Numbers are what the two sides agree on: never change one, and give new fields new ones at the end.
 */
export async function readSchema(folder: string, errors: string[]): Promise<Schema> {
  const schema: Schema = { messages: [], enumerations: [] };
  const files = (await readdir(folder)).filter(file => file.endsWith('.txt')).sort();
  const texts = await Promise.all(files.map(file => readFile(join(folder, file), 'utf8')));
  files.forEach((file, index) => {
    readFamily(`protocol/${file}`, texts[index]!, schema, errors);
  });
  return schema;
}

export function readFamily(file: string, text: string, schema: Schema, errors: string[]): void {
  let message: Message | undefined;
  let enumeration: Enumeration | undefined;
  text.split(/\r?\n/).forEach((content, index) => {
    const place = { file, line: index + 1 };
    const words = content.replace(/#.*/, '').trim().split(/\s+/);
    if (words[0] === '') return;
    try {
      if (!/^\s/.test(content)) {
        message = enumeration = undefined;
        if (words[0] === 'enum') schema.enumerations.push((enumeration = readEnumeration(words, place)));
        else schema.messages.push((message = readMessage(words, place)));
      } else if (enumeration) {
        enumeration.members.push(readMember(words, place));
      } else if (message) {
        message.fields.push(readField(words, place));
      } else {
        throw new Error('a field or member stands under no class');
      }
    } catch (error) {
      errors.push(`${file}:${place.line}: ${(error as Error).message}`);
    }
  });
}

function readEnumeration(words: string[], place: Place): Enumeration {
  if (words.length !== 2) throw new Error('an enumeration is written: enum Name');
  return { ...place, name: readName(words[1]), members: [] };
}

function readMember(words: string[], place: Place): Member {
  if (words.length !== 2) throw new Error('a member is written: name value');
  return { ...place, name: readName(words[0]), value: readNumber(words[1]) };
}

const roles: Record<string, boolean> = { request: true, reply: true, push: true, record: false, message: false };

function readMessage(words: string[], place: Place): Message {
  const role = words.shift()!;
  if (!Object.hasOwn(roles, role)) {
    throw new Error(`'${role}' is none of enum, ${Object.keys(roles).join(', ')} (fields are indented)`);
  }
  const code = roles[role] ? readNumber(words.shift()) : undefined;
  const name = readName(words.shift());
  const as = words.indexOf('as');
  const command = as >= 0 ? readName(words.splice(as, 2)[1]) : commandOf(role, name);
  for (const word of words) {
    if (!['bare', 'unused'].includes(word)) throw new Error(`'${word}' is neither bare nor unused`);
  }
  return {
    ...place,
    name,
    role: role as Role,
    code,
    command,
    fields: [],
    bare: words.includes('bare'),
    unused: words.includes('unused'),
  };
}

/** `CmdItemUseReqMsg` is sent for `ItemUse`, and `CmdItemBC` comes as `ItemBc`, unless the line says otherwise. */
function commandOf(role: string, name: string): string | undefined {
  if (role === 'request') return name.slice('Cmd'.length, -'ReqMsg'.length);
  return role === 'push' ? `${name.slice('Cmd'.length, -'BC'.length)}Bc` : undefined;
}

function readField(words: string[], place: Place): Field {
  const [name, number, type, ...rest] = words;
  const field: Field = {
    ...place,
    name: readName(name),
    number: readNumber(number),
    type: readName(type),
    mode: 'optional',
  };
  while (rest.length > 0) {
    const word = rest.shift();
    if (word === 'required' || word === 'repeated') field.mode = word;
    else if (word === 'default') field.default = readNumber(rest.shift());
    else throw new Error(`'${word}' is none of required, repeated, default`);
  }
  return field;
}

function readName(word: string | undefined): string {
  if (!word || !/^[A-Za-z]\w*$/.test(word)) throw new Error(`a name is missing before '${word ?? 'the end'}'`);
  return word;
}

function readNumber(word: string | undefined): number {
  if (!word || !/^-?\d+$/.test(word)) throw new Error(`a whole number is missing before '${word ?? 'the end'}'`);
  return Number(word);
}
