import { existsSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { withLock } from './lock';
import { optional } from './optional';

/** Each comes when all else of its kind is there. */
const results = ['generated/protocol.ts', 'generated/mui.ts', 'generated/game/version.json'];

/** Whether a game has been made, now or before. */
export const isWhole = () => results.every(file => existsSync(file));

/** Makes generated code and the game's content anew where their sources have changed. Returns what went wrong. */
export async function generate(): Promise<string[]> {
  return withLock('generate', async () => [
    ...(await attempt('tools/generate/protocol.ts', 'generateProtocol')),
    ...(await attempt('content/scenes/writeViews.ts', 'generateViews')),
    ...(await attempt('content/build.ts', 'buildContent')),
  ]);
}

async function attempt(path: string, name: string): Promise<string[]> {
  try {
    await (await optional<Record<string, () => Promise<void>>>(path))[name]?.();
    return [];
  } catch (error) {
    return (error instanceof Error ? error.message : String(error)).split('\n');
  }
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const problems = await generate();
  for (const problem of problems) console.error(problem);
  process.exit(problems.length ? 1 : 0);
}
