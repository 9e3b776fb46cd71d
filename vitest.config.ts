import { defineConfig } from 'vitest/config';

/** `unit` stands beside the code and runs in plain Node; `flows` plays the started game in Chromium. */
export default defineConfig({
  cacheDir: '.cache/vite',
  test: {
    isolate: false,
    // Requests fail with a number, and are often sent and forgotten; the page passes over them, too.
    onUnhandledError: ({ message }) => !/^-?\d+$/.test(message),
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{src,tools,content,backend,protocol,tests}/**/*.test.ts'],
          exclude: ['tests/flows/**'],
          environment: 'node',
          setupFiles: ['src/engine/navigator.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'flows',
          include: ['tests/flows/**/*.test.ts'],
          globalSetup: 'tests/flows/setup.ts',
          maxWorkers: 4,
          sequence: { groupOrder: 1 },
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
