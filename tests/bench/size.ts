import { gzipSync } from 'node:zlib';
import { build, type Rolldown } from 'vite';
import type { Report } from '../../tools/bench/Figure';

/** Chunks that the start awaits before anything can be seen, beside those that the page itself names. */
const awaited = /^code\/webgl-/;

const shared = /^src\/(engine|mvc|frame|net|login|view)\//;

/** What each feature adds to these chunks, packed, the largest first. */
function featuresIn(chunks: Rolldown.OutputChunk[]): [name: string, size: number][] {
  const sizes = new Map<string, number>();
  for (const { code, modules } of chunks) {
    const lengths = Object.entries(modules).map(([id, { code }]) => [id, code?.length ?? 0] as const);
    const share = gzipSync(code, { level: 9 }).length / lengths.reduce((sum, [, length]) => sum + length, 1);
    for (const [id, length] of lengths) {
      const path = id.slice(process.cwd().length + 1).replaceAll('\\', '/');
      if (!/^src\/\w+\/\w+\//.test(path) || shared.test(path)) continue;
      const name = path.split('/').slice(1, 3).join('/');
      sizes.set(name, (sizes.get(name) ?? 0) + length * share);
    }
  }
  return [...sizes].sort(([, one], [, other]) => other - one);
}

/** What a player's phone must fetch and read before the login screen, as it travels. */
export async function run(report: Report) {
  const { output } = (await build({
    mode: 'release',
    logLevel: 'warn',
    build: { write: false },
  })) as Rolldown.RolldownOutput;
  const chunks = output.filter(file => file.type === 'chunk');
  const needed = new Set(chunks.filter(chunk => chunk.isEntry || awaited.test(chunk.fileName)));
  for (const chunk of needed) for (const other of chunks) if (chunk.imports.includes(other.fileName)) needed.add(other);
  const bytes = [...needed].reduce((sum, chunk) => sum + gzipSync(chunk.code, { level: 9 }).length, 0);
  report('script to the login screen', bytes / 1024, 'KB');
  for (const [name, size] of featuresIn([...needed])) report(`of that: ${name}`, size / 1024, 'KB');
  const later = chunks.filter(chunk => !needed.has(chunk));
  report(
    'script in later chunks',
    later.reduce((sum, chunk) => sum + gzipSync(chunk.code, { level: 9 }).length, 0) / 1024,
    'KB',
  );
}
