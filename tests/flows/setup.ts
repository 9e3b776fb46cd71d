import { spawnSync } from 'node:child_process';
import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { findChromium } from '../../tools/chromium';

declare module 'vitest' {
  interface ProvidedContext {
    browser: string;
  }
}

/** One browser for all flows; each page has a session of its own. */
export default async function setup(project: TestProject) {
  spawnSync(process.execPath, ['--import', 'tsx', 'tools/generate.ts'], { stdio: 'inherit' });
  const browser = await chromium.launchServer({ executablePath: findChromium(), args: ['--mute-audio'] });
  project.provide('browser', browser.wsEndpoint());
  return () => browser.close();
}
