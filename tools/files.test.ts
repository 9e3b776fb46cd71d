import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type IncomingMessage, request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliDecompressSync, gunzipSync } from 'node:zlib';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { serveFiles } from './files';
import { listen, serverOf } from './listen';

const folder = mkdtempSync(join(tmpdir(), 'files-'));
const page = new Map([
  ['index.html', Buffer.from('<p>page')],
  ['code/start-Bx3k9ZqA.js', Buffer.from('1')],
]);
const server = serverOf([serveFiles(page, join(folder, 'game'))]);
let address = '';

beforeAll(async () => {
  mkdirSync(join(folder, 'game/res'), { recursive: true });
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  writeFileSync(join(folder, 'game/res/a b.json'), '{}');
  writeFileSync(join(folder, 'game/ui.1a2b3c4d.json'), '{}');
  address = await listen(server);
});

afterAll(() => {
  server.close();
  rmSync(folder, { recursive: true });
});

/** Asks for a path just as it is written. */
async function get(path: string, headers = {}) {
  const answer = await new Promise<IncomingMessage>((resolve, reject) =>
    request(address, { path, headers, agent: false }, resolve).on('error', reject).end(),
  );
  let body = '';
  answer.setEncoding('latin1');
  for await (const part of answer) body += part;
  return { status: answer.statusCode, headers: answer.headers, body };
}

test('the page and the content share one root, with their types', async () => {
  const index = await get('/?r=canvas');
  expect(index.body).toBe('<p>page');
  expect(index.headers['content-type']).toContain('text/html');
  expect((await get('/res/a%20b.json?v=1')).headers['content-type']).toContain('application/json');
  expect((await get('/res')).status).toBe(404);
});

test('names with a hash are kept for good, others are asked for again', async () => {
  for (const path of ['/code/start-Bx3k9ZqA.js', '/ui.1a2b3c4d.json'])
    expect((await get(path)).headers['cache-control']).toContain('immutable');
  const first = await get('/res/a%20b.json');
  expect(first.headers['cache-control']).toBe('no-cache');
  expect((await get('/res/a%20b.json', { 'If-None-Match': first.headers.etag })).status).toBe(304);
});

test.each([
  ['gzip, br', 'br', brotliDecompressSync],
  ['gzip', 'gzip', gunzipSync],
])('who can unpack %s gets texts packed', async (accepted, way, unpack) => {
  const { headers, body } = await get('/', { 'Accept-Encoding': accepted });
  expect(headers['content-encoding']).toBe(way);
  expect(unpack(Buffer.from(body, 'latin1')).toString()).toBe('<p>page');
});

test.each([
  '/../secret.txt',
  '/%2e%2e/secret.txt',
  '/..%5csecret.txt',
  '/res/..%2f..%2fsecret.txt',
  '//../secret.txt',
  '/%00',
  '/%zz',
])('%s leads nowhere', async path => {
  expect((await get(path)).status).toBe(404);
});
