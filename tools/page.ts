import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import type { Rolldown } from 'vite';

/** Built files by their path from the page's folder. */
export type Page = Map<string, Buffer>;

/** Builds a page without writing a file: several servers of one checkout can't get into each other's way. */
export async function buildPage(mode?: 'bench' | 'release'): Promise<Page> {
  const { build } = await import('vite'); // it takes its time, and a server with a built page does without
  const result = (await build({ mode, logLevel: 'warn', build: { write: false } })) as Rolldown.RolldownOutput;
  return new Map(
    result.output.map(file => [file.fileName, Buffer.from(file.type === 'chunk' ? file.code : file.source)]),
  );
}

/** Keeps a built page in a folder, from which many servers take it. */
export function writePage(page: Page, folder: string) {
  for (const [path, content] of page) {
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), content);
  }
}

export function readPage(folder: string): Page {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(file => file.isFile());
  const paths = files.map(file => relative(folder, join(file.parentPath, file.name)));
  return new Map(paths.map(path => [path.replaceAll('\\', '/'), readFileSync(join(folder, path))]));
}
