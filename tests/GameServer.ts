import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** The started game with players of its own. Whoever starts it closes it. */
export class GameServer {
  private constructor(
    readonly address: string,
    private process: ChildProcess,
    private data: string,
  ) {}

  static async start(environment: NodeJS.ProcessEnv = {}): Promise<GameServer> {
    const data = mkdtempSync(join(tmpdir(), 'game-'));
    const { BUNDLE } = process.env; // the same in one file starts three times as fast
    const child = fork(BUNDLE ?? 'tools/server.ts', {
      execArgv: BUNDLE ? [] : ['--import', 'tsx'],
      env: { ...process.env, DATA: data, NODE_ENV: 'production', ...environment },
      stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
    });
    const [address] = await Promise.race([
      once(child, 'message'),
      once(child, 'exit').then(() => Promise.reject(new Error('The game did not start'))),
    ]);
    return new GameServer(address, child, data);
  }

  /** The players' files go last: until it has ended, the game writes them. */
  async close() {
    const ended = once(this.process, 'exit');
    this.process.disconnect();
    await ended;
    rmSync(this.data, { recursive: true, force: true });
  }
}
