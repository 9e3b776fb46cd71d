import { expect, test } from 'vitest';
import { checkSchema } from './checkSchema';
import { readFamily, readSchema } from './readSchema';
import type { Schema } from './Schema';

function check(text: string): string[] {
  const schema: Schema = { messages: [], enumerations: [] };
  const errors: string[] = [];
  readFamily('protocol/x.txt', text, schema, errors);
  checkSchema(schema, errors);
  return errors;
}

test.each([
  ['record A\n  item 1 CmdItemVO', "2: unknown type 'CmdItemVO' of field 'item'"],
  ['record A\n  one 1 int32\n  two 1 int32', '3: number 1 does not rise after 1'],
  ['record A\n  one 1 int32\n  one 2 int32', "3: A has a second field 'one'"],
  ['record A\n  one 1 int32 repeated default 1', "2: 'one' cannot have a default"],
  ['record A\n  one 1 int32 requird', "2: 'requird' is none of required, repeated, default"],
  ['record A\nrecord A', '2: A stands already at protocol/x.txt:1'],
  ['enum A\n  one 1\n  two 1', "3: A has the name or the value of 'two' twice"],
  ['push 5 CmdABC\npush 5 CmdBBC', '2: code 5 belongs already to CmdABC'],
  ['push 5 CmdARspMsg', '1: the push CmdARspMsg is not named Cmd...BC'],
  ['request 5 CmdAReqMsg', '1: code 5 has a request without a reply'],
  ['request 5 CmdAReqMsg\nreply 5 CmdBRspMsg', '2: CmdBRspMsg answers CmdAReqMsg, but is named otherwise'],
  ['reqest 5 CmdAReqMsg', "1: 'reqest' is none of enum, request, reply, push, record, message (fields are indented)"],
  ['  one 1 int32', '1: a field or member stands under no class'],
])('names the line of a fault: %j', (text, error) => {
  expect(check(`${text}\n`)).toEqual([`protocol/x.txt:${error}`]);
});

test('no message has got lost', async () => {
  const errors: string[] = [];
  const { messages, enumerations } = await readSchema('protocol', errors);
  const count = (role: string) => messages.filter(message => message.role === role).length;
  expect(errors).toEqual([]);
  expect(messages.length).toBeGreaterThanOrEqual(1156);
  expect(enumerations.length).toBeGreaterThanOrEqual(30);
  expect(count('request')).toBeGreaterThanOrEqual(411);
  expect(count('push')).toBeGreaterThanOrEqual(133);
});
