import { host } from '#engine/host';

/** Where the client finds its services: addresses without a path. */
export interface Servers {
  productCode: string;
  api: Record<'release' | 'test' | 'overseas' | 'overseasTest' | 'development', string>;
  log: Record<'main' | 'overseas' | 'development', string>;
}

// Written into the page by its build; tests and tools that run the sources have neither.
declare const RELEASE: boolean | undefined;
declare const SERVERS: Servers | null | undefined;

/** This page is one to publish: nothing can drive it from outside, and an address without `verType` means "2". */
export const isRelease = typeof RELEASE !== 'undefined' && RELEASE;

const settings = typeof SERVERS === 'undefined' ? null : SERVERS;

/** The services of this build. A local page asks the origin that it came from for everything. */
export function servers(): Servers {
  if (settings) return settings;
  const { origin } = new URL(host.address || 'http://127.0.0.1');
  return {
    productCode: 'hw',
    api: { release: origin, test: origin, overseas: origin, overseasTest: origin, development: origin },
    log: { main: origin, overseas: origin, development: origin },
  };
}
