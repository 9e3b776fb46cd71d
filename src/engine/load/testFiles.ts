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
