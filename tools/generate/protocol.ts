import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { checkSchema } from './protocol/checkSchema';
import { readSchema } from './protocol/readSchema';
import type { Schema } from './protocol/Schema';
import { writeConstructors, writeTable } from './protocol/writeTable';
import { writeTypes } from './protocol/writeTypes';

const root = join(dirname(fileURLToPath(import.meta.url)), '../..');

/** Turns `protocol/*.txt` into `generated/protocol.ts` and `generated/CmdCode.ts`; throws one error with every fault of the schema. */
export async function generateProtocol(): Promise<void> {
  const errors: string[] = [];
  const schema = await readSchema(join(root, 'protocol'), errors);
  checkSchema(schema, errors);
  if (errors.length > 0) throw new Error(errors.join('\n'));
  await mkdir(join(root, 'generated'), { recursive: true });
  await writeIfNew('protocol', writeModule(schema));
  await writeIfNew('CmdCode', writeCodes(schema));
}

async function writeIfNew(name: string, code: string) {
  const target = join(root, `generated/${name}.ts`);
  if ((await readFile(target, 'utf8').catch(() => '')) !== code) await writeFile(target, code);
}

function writeCodes({ messages }: Schema): string {
  const named = messages.filter(({ command }) => command).sort((one, other) => one.code! - other.code!);
  return `// Generated from protocol/*.txt by tools/generate/protocol.ts.
export const CmdCode = {
${named.map(({ command, code }) => `  ${command}: '${code}',\n`).join('')}} as const;
`;
}

function writeModule(schema: Schema): string {
  return `// Generated from protocol/*.txt by tools/generate/protocol.ts.
import { defineProtocol } from '#net/codec/defineProtocol';
import type { RecordType, ReplyType, RequestType } from '#net/codec/MessageType';

const protocol = defineProtocol(
  \`${writeTable(schema)}\`,
  [
${writeConstructors(schema)}  ],
);

/** Every class and enumeration of the protocol, by name. */
export const net = protocol.net as unknown as Net;

/** The classes of each command code. */
export const CmdProto = protocol.commands;

${writeTypes(schema)}
`;
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  generateProtocol().catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
}
