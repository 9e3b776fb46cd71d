import type { Page } from 'playwright-core';
import type { Report } from '../../tools/bench/Figure';
import { atMainScreen, newPlayer, register, tap } from './game/newPlayer';

const [bytesInSecond, latency] = [1_600_000 / 8, 150];
/** So long a new player reads and types before he presses the button, and so long one who is in a hurry. */
const [stay, shortStay] = [15_000, 5_000];

/** What somebody on a phone line waits for. */
export async function run(report: Report) {
  await newPlayer(async (page, address) => {
    await visitUnmeasured(page, address);
    const session = await slowDown(page);
    let bytes = 0;
    session.on('Network.loadingFinished', ({ encodedDataLength }) => {
      bytes += encodedDataLength;
    });
    const timed = async (name: string, act: () => Promise<void>) => {
      const start = performance.now();
      await act();
      report(name, performance.now() - start, 'ms');
    };
    const visit = () => seeLogin(page, address);
    await timed('phone line: to the login screen', visit);
    report('phone line: what has travelled by then', bytes / 1024, 'KB');
    const seen = performance.now();
    await register(page);
    await page.waitForTimeout(Math.max(0, stay - (performance.now() - seen)));
    await timed('phone line: from the start button to the island', () => setSail(page));
    await page.goto('about:blank'); // the island's end is no part of the next visit
    bytes = 0;
    await timed('phone line, second visit: to the login screen', visit);
    report('phone line, second visit: what has travelled by then', bytes / 1024, 'KB');
  });
  await newPlayer(async (page, address) => {
    await visitUnmeasured(page, address);
    await slowDown(page);
    await seeLogin(page, address);
    const seen = performance.now();
    await register(page);
    await page.waitForTimeout(Math.max(0, shortStay - (performance.now() - seen)));
    const pressed = performance.now();
    await setSail(page);
    report('phone line, in a hurry: from the start button to the island', performance.now() - pressed, 'ms');
  });
}

async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  const line = { offline: false, latency, downloadThroughput: bytesInSecond, uploadThroughput: bytesInSecond };
  await session.send('Network.emulateNetworkConditions', line);
  return session;
}

async function setSail(page: Page) {
  await tap(page, 'btnStart');
  await atMainScreen(page); // until then the sailing picture hides the island
}

/** Published files lie there ready packed. The local server packs each when it is first asked for. */
async function visitUnmeasured(page: Page, address: string) {
  const other = await page.context().browser()!.newPage();
  await seeLogin(other, address);
  await other.waitForLoadState('networkidle'); // what the island needs comes meanwhile
  await other.close();
}

async function seeLogin(page: Page, address: string) {
  await page.goto(address, { waitUntil: 'commit' });
  await page.waitForFunction(() => globalThis.game?.find('username') && !document.getElementById('loading'));
}
