import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { checkSchema } from './protocol/checkSchema';
import { readSchema } from './protocol/readSchema';
import { writeTypes } from './protocol/writeTypes';

const root = join(dirname(fileURLToPath(import.meta.url)), '../..');

/** Turns `protocol/*.txt` into `generated/protocol.ts`; throws one error with every fault of the schema. */
export async function generateProtocol(): Promise<void> {
  const errors: string[] = [];
  const schema = await readSchema(join(root, 'protocol'), errors);
  checkSchema(schema, errors);
  if (errors.length > 0) throw new Error(errors.join('\n'));
  const target = join(root, 'generated/protocol.ts');
  await mkdir(dirname(target), { recursive: true });
  await writeFile(target, writeTypes(schema));
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  generateProtocol().catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
}
