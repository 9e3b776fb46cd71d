import { build, type Rolldown } from 'vite';

/** Built files by their path from the page's folder. */
export type Page = Map<string, Buffer>;

/** Builds a page without writing a file: several servers of one checkout can't get into each other's way. */
export async function buildPage(mode?: 'bench' | 'release'): Promise<Page> {
  const result = (await build({ mode, logLevel: 'warn', build: { write: false } })) as Rolldown.RolldownOutput;
  return new Map(
    result.output.map(file => [file.fileName, Buffer.from(file.type === 'chunk' ? file.code : file.source)]),
  );
}
