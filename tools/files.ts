import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, posix } from 'node:path';
import { contentPolicy } from './contentPolicy';
import { brotli, gzipped, isPackable } from './packed';
import type { Page } from './page';

/** Answers a request, or leaves it to the next one by `false`. */
export type Handler = (request: IncomingMessage, response: ServerResponse) => Promise<boolean>;

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.atlas': 'application/json; charset=utf-8',
  '.sk': 'application/json; charset=utf-8',
  '.ani': 'application/json; charset=utf-8',
  '.xml': 'text/xml; charset=utf-8',
  '.fnt': 'text/xml; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.wav': 'audio/wav',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Files with a hash in their name never change: all code of the page, and content like `gg.1a2b3c4d.webp`. */
const hashed = /^code\/|[-.][0-9a-f]{8,}\.\w+$/;

/** A page that is measured travels as small as the published one. */
const quality = process.env.MINIFY ? 11 : 5;
const packers = { br: (body: Buffer) => brotli(body, quality), gzip: gzipped };
type Packing = keyof typeof packers;

/** Serves the built page, and below the same root the folder with the game's content. */
export function serveFiles(page: Page, folder: string): Handler {
  const packed = new Map<string, Promise<Buffer>>();
  const packedOf = (tag: string, body: Buffer, way: Packing) => {
    const key = `${way} ${tag}`;
    if (!packed.has(key)) packed.set(key, packers[way](body));
    return packed.get(key)!;
  };
  return async (request, response) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') return false;
    const path = pathOf(request);
    const body = path === null ? null : (page.get(path) ?? (await contentOf(folder, path)));
    if (path === null || !body) return false;
    const tag = `"${createHash('sha1').update(body).digest('base64url')}"`;
    const type = types[extname(path)] ?? 'application/octet-stream';
    response.setHeader('Content-Type', type);
    response.setHeader('Cache-Control', hashed.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache');
    response.setHeader('ETag', tag);
    response.setHeader('X-Content-Type-Options', 'nosniff');
    response.setHeader('Content-Security-Policy', contentPolicy());
    response.setHeader('Vary', 'Accept-Encoding');
    if (request.headers['if-none-match'] === tag) {
      response.writeHead(304).end();
      return true;
    }
    const way = isPackable(path) && packingFor(String(request.headers['accept-encoding']));
    if (way) response.setHeader('Content-Encoding', way);
    const sent = way ? await packedOf(tag, body, way) : body;
    response.setHeader('Content-Length', sent.length).end(request.method === 'HEAD' ? undefined : sent);
    return true;
  };
}

const packingFor = (accepted: string): Packing | undefined =>
  (['br', 'gzip'] as const).find(way => new RegExp(`\\b${way}\\b`).test(accepted));

/** The path below the root, or null for one that leads out of it or is no path at all. */
function pathOf(request: IncomingMessage): string | null {
  try {
    const asked = decodeURIComponent((request.url ?? '/').split('?')[0]).replaceAll('\\', '/');
    const path = posix.normalize(`/${asked}`); // from the root there is no way up
    if (path.includes('\0')) return null;
    return path.endsWith('/') ? `${path.slice(1)}index.html` : path.slice(1);
  } catch {
    return null;
  }
}

async function contentOf(folder: string, path: string): Promise<Buffer | null> {
  const file = join(folder, path);
  return (await stat(file).catch(() => null))?.isFile() ? readFile(file) : null;
}
