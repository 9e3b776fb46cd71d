import { readdirSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';
import { parseSync } from 'vite';

/** `static` is needed before the file's own code runs, `dynamic` when the code asks for it, `type` never. */
export interface Import {
  /** Path from the project's folder. */
  target: string;
  /** As it is written. */
  request: string;
  kind: 'static' | 'dynamic' | 'type';
  line: number;
  /** Local names of what is imported. */
  names: string[];
}

/** One file of `src/` with what it imports from other files there; packages and generated code are left out. */
export class Source {
  readonly imports: Import[] = [];

  constructor(
    readonly path: string,
    readonly text: string,
  ) {
    const { staticImports, staticExports, dynamicImports } = parseSync(path, text).module;
    for (const { moduleRequest, entries, start } of staticImports) {
      const isType = entries.length > 0 && entries.every(entry => entry.isType);
      this.add(
        moduleRequest.value,
        start,
        isType ? 'type' : 'static',
        entries.map(entry => entry.localName.value),
      );
    }
    for (const { entries, start } of staticExports)
      for (const { moduleRequest, isType } of entries)
        if (moduleRequest) this.add(moduleRequest.value, start, isType ? 'type' : 'static');
    for (const { moduleRequest, start } of dynamicImports)
      this.add(text.slice(moduleRequest.start + 1, moduleRequest.end - 1), start, 'dynamic');
  }

  private add(request: string, start: number, kind: Import['kind'], names: string[] = []) {
    const target = resolve(this.path, request);
    if (target) this.imports.push({ target, request, kind, line: this.lineAt(start), names });
  }

  lineAt(offset: number): number {
    return this.text.slice(0, offset).split('\n').length;
  }
}

function resolve(from: string, request: string): string | null {
  if (['#mui', '#mui/early', '#commands', '#protocol'].includes(request)) return null;
  if (request.startsWith('#')) return `src/${request.slice(1)}.ts`;
  if (request.startsWith('.')) return `${posix.join(posix.dirname(from), request)}.ts`;
  return null;
}

/** The game's code without its tests. */
export function readSources(): Source[] {
  return readdirSync('src', { recursive: true, encoding: 'utf8' })
    .map(path => `src/${path.replaceAll('\\', '/')}`)
    .filter(path => path.endsWith('.ts') && !path.endsWith('.test.ts'))
    .map(path => new Source(path, readFileSync(path, 'utf8')));
}
