import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'chrome.exe'];

/** The browser for tests: the one that CHROMIUM names, else the first on the PATH. */
export function findChromium(): string {
  const { CHROMIUM, PATH = '' } = process.env;
  const places = PATH.split(delimiter).flatMap(folder => names.map(name => join(folder, name)));
  const found = CHROMIUM || places.find(canRun);
  if (found) return found;
  throw new Error(
    'No Chromium was found: install one (Debian: apt-get install chromium) or name yours, as in CHROMIUM=/path/to/chrome npm test',
  );
}

function canRun(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
