import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'esbuild';
import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { findChromium } from '../../tools/chromium';
import { buildPage, writePage } from '../../tools/page';

declare module 'vitest' {
  interface ProvidedContext {
    browser: string;
  }
}

/** One browser and one built page for all flows; each test has a session of its own. */
export default async function setup(project: TestProject) {
  rmSync('screenshots/changed', { recursive: true, force: true });
  spawnSync(process.execPath, ['--import', 'tsx', 'tools/generate.ts'], { stdio: 'inherit' });
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  writePage(await buildPage(), folder);
  const server = `.cache/server-${process.pid}.mjs`; // where it finds the packages that it needs
  await bundleServer(server);
  Object.assign(process.env, { PAGE: folder, BUNDLE: server }); // for the tests' processes, which are started later
  const browser = await chromium.launchServer({ executablePath: await findChromium(), args: ['--mute-audio'] });
  project.provide('browser', browser.wsEndpoint());
  return async () => {
    await browser.close();
    rmSync(folder, { recursive: true, force: true });
    rmSync(server, { force: true });
  };
}

const bundleServer = (outfile: string) =>
  build({
    entryPoints: ['tools/server.ts'],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'esm',
    packages: 'external',
    logLevel: 'error',
  });
