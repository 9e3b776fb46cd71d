import { fork } from 'node:child_process';
import { once } from 'node:events';
import { rmSync, writeFileSync } from 'node:fs';
import { build } from 'vite';
import type { Figure, Report } from './Figure';

const runner = `const { run } = await import(process.argv[2]);
await run((...figure) => process.send(figure));
process.disconnect();
`;

/** Runs a benchmark without a page, built like the page's code: the tools' own loader would slow down some of it. */
export async function measureInNode(name: string): Promise<Figure[]> {
  const outDir = `.cache/bench-${process.pid}`;
  try {
    await build({
      configFile: false,
      logLevel: 'warn',
      // Left outside, pixi would be loaded before the stand-ins for what it expects of a page.
      ssr: { noExternal: ['pixi.js'] },
      build: { ssr: `tests/bench/${name}.ts`, outDir },
    });
    writeFileSync(`${outDir}/run.mjs`, runner);
    return await collect(`${outDir}/run.mjs`, `./${name}.js`);
  } finally {
    rmSync(outDir, { recursive: true, force: true });
  }
}

async function collect(file: string, bench: string): Promise<Figure[]> {
  const figures: Figure[] = [];
  const child = fork(file, [bench], { execArgv: ['--expose-gc'] });
  child.on('message', message => {
    const [name, value, unit, reference] = message as Parameters<Report>;
    figures.push({ name, value, unit, reference });
  });
  const [code] = await once(child, 'exit');
  if (code) throw new Error(`it ended with code ${code}`);
  return figures;
}
