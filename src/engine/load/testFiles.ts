import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FileKind } from './files';
import { loader } from './Loader';

/**
 * For tests: files by path, in place of a server's. Objects are served as JSON, pictures are `{ width, height }`. What
 * is missing fails. Returns the addresses as they are asked for.
 */
export function serveFiles(contents: Record<string, unknown>): string[] {
  const asked: string[] = [];
  loader.source = async (address: string, kind: FileKind) => {
    asked.push(address);
    const content = contents[address];
    if (content === undefined) throw new Error('404');
    return (kind === 'text' && typeof content !== 'string' ? JSON.stringify(content) : content) as string;
  };
  return asked;
}

/** For tests with real content, such as a whole fight in Node: the files of a folder. Of pictures only the size is read. */
export function serveFolder(folder: string) {
  loader.source = async (address: string, kind: FileKind) => {
    const path = join(folder, address.replace(/\?.*/, ''));
    if (kind === 'text') return readFile(path, 'utf8');
    if (kind === 'bytes') return new Uint8Array(await readFile(path)).buffer;
    const { default: sharp } = await import('sharp');
    const { width, height } = await sharp(path).metadata();
    return { width, height } as ImageBitmap;
  };
}
