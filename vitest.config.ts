import { resolve } from 'node:path';
import { defineConfig, type TestProjectInlineConfiguration } from 'vitest/config';
import { Order } from './tests/Order.ts';
import { processors, room } from './tools/machine.ts';

// Tests live where the players do, on every machine.
process.env.TZ = 'Asia/Shanghai';

type ProjectConfig = NonNullable<TestProjectInlineConfiguration['test']>;

const inNode: ProjectConfig = {
  environment: 'node',
  // One big file is read four times as fast as pixi's many small ones, and every test file reads it anew.
  alias: [{ find: /^pixi\.js$/, replacement: resolve('node_modules/pixi.js/dist/pixi.mjs') }],
  pool: 'threads',
  setupFiles: ['src/engine/navigator.ts', 'tests/setup.ts'],
  // A busy machine needs its time. A test that was cut off would run on, and disturb the next ones.
  testTimeout: 900_000,
  hookTimeout: 60_000,
};

/**
 * `unit` stands beside the code and runs in plain Node; `hour` plays the whole game there; `flows` plays the started
 * game in Chromium.
 */
export default defineConfig({
  cacheDir: '.cache/vite',
  test: {
    // Each of them may play the whole game; one processor is left for what they have in common.
    maxWorkers: Math.max(1, room(0.4) - 1),
    sequence: { sequencer: Order },
    // Requests fail with a number, and are often sent and forgotten; the page passes over them, too.
    onUnhandledError: ({ message }) => !/^-?\d+$/.test(message),
    projects: [
      {
        extends: true,
        test: {
          ...inNode,
          name: 'unit',
          include: ['{src,tools,content,backend,protocol,tests}/**/*.test.ts'],
          exclude: ['tests/flows/**', 'tests/hour/**'],
          // Loading the client's modules costs more than most tests: files share them, and `setup` clears up in between.
          isolate: false,
        },
      },
      {
        extends: true,
        // The whole game remembers more than `setup` can clear up.
        test: { ...inNode, name: 'hour', include: ['tests/hour/**/*.test.ts'], isolate: true },
      },
      {
        extends: true,
        test: {
          name: 'flows',
          include: ['tests/flows/**/*.test.ts'],
          globalSetup: 'tests/flows/setup.ts',
          isolate: false,
          // Each has a browser's page and a server of its own.
          maxWorkers: Math.min(room(0.8, 0.5), Math.max(2, Math.ceil(processors() / 2))),
          sequence: { groupOrder: 1 },
          // A browser without a graphics card on a busy machine needs its time.
          testTimeout: 900_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 90_000 } },
        },
      },
    ],
  },
});
