import { spawnSync } from 'node:child_process';

interface Diagnostic {
  message: string;
  category: string;
  location: { path: string; start: { line: number } };
}

/** Lint and format, by the settings in biome.json. */
export async function checkLint(): Promise<string[]> {
  const command = ['node_modules/@biomejs/biome/bin/biome', 'check', '--reporter=json', '--diagnostic-level=warn'];
  const { stdout, stderr } = spawnSync(process.execPath, [...command, '--max-diagnostics=none'], {
    encoding: 'utf8',
    maxBuffer: 2 ** 28,
  });
  try {
    const diagnostics: Diagnostic[] = JSON.parse(stdout).diagnostics;
    return [...new Set(diagnostics.map(describe))];
  } catch {
    return [stderr.trim() || stdout.trim() || 'biome gave no answer'];
  }
}

function describe({ message, category, location: { path, start } }: Diagnostic): string {
  const isForm = category === 'format' || category.startsWith('assist/');
  if (isForm) return `${path}:1: not in the common form; npx biome check --write ${path}`;
  return `${path}:${start.line}: ${message} (${category})`;
}
