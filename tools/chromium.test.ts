import { chmodSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, dirname, join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { installedChromium } from './chromium';

const machine = mkdtempSync(join(tmpdir(), 'machine-'));
afterAll(() => rmSync(machine, { recursive: true }));

const place = (path: string) => join(machine, path);
const edge = place('Programs/Microsoft/Edge/Application/msedge.exe');
const chrome = place('Applications/Google Chrome.app/Contents/MacOS/Google Chrome');
const tools = place('tools/google-chrome');
for (const [file, mode] of [
  [place('notes/chromium'), 0o644],
  [edge, 0o755],
  [chrome, 0o755],
  [tools, 0o755],
] as const) {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, '');
  chmodSync(file, mode);
}
mkdirSync(place('sources/chromium'), { recursive: true });

/** A folder and a text that are called like a browser come first. */
const PATH = ['sources', 'notes', 'tools'].map(place).join(delimiter);

test.each([
  ['the one that is named', 'linux', { CHROMIUM: '/my/own', PATH }, '/my/own'],
  ['the first on the PATH that runs', 'linux', { PATH }, tools],
  ["a Mac's application", 'darwin', { PATH: place('notes'), HOME: machine }, chrome],
  ['a program of Windows', 'win32', { 'ProgramFiles(x86)': place('Programs') }, edge],
  ['none', 'linux', { PATH: place('notes'), HOME: machine }, undefined],
])('the browser for tests is %s', (_which, platform, env, found) => {
  expect(installedChromium(platform, env)).toBe(found);
});
