import { mkdirSync } from 'node:fs';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { WebSocketServer } from 'ws';
import { random, seedRandom } from '#engine/random';
import { allTables } from '../content/tables/all';
import type { Handler } from '../tools/files';
import { keepLock } from '../tools/lock';
import { Backend } from './Backend';
import { captainsOf } from './captains/captains';
import { FileStore } from './store/FileStore';

/** No request is as long as this. */
const longest = 2 ** 20;
const commandPath = '/backend';
const localHosts = ['127.0.0.1', 'localhost', '[::1]'];

/** Tests name the moment at which the game starts, and a number that decides all luck. */
const { MOMENT, SEED } = process.env;
const ahead = MOMENT ? Date.parse(MOMENT) - Date.now() : 0;
if (SEED) seedRandom(Number(SEED));

const backend = new Backend({
  store: new FileStore(takeFolder()),
  now: () => Date.now() + ahead,
  random,
  gm: true,
  tables: allTables(),
});

/**
 * Where the players are kept: DATA, or `.data`. Two games would wipe what was won in the other, so a second one takes the
 * next free folder, or does not start if DATA names one that is taken.
 */
function takeFolder(): string {
  const { DATA } = process.env;
  let reason = '';
  for (let number = 1; ; number++) {
    const folder = DATA || `.data${number > 1 ? number : ''}`;
    const lock = join(folder, 'lock');
    const holder = lockFolder(folder, lock);
    if (!holder) {
      if (reason) console.log(`${reason} This one has others, in ${folder}; DATA names another folder.`);
      return folder;
    }
    reason ||= `A running game, process ${holder}, has the players in ${folder}. (If it is none, delete ${lock}.)`;
    if (DATA) throw unusable(reason);
  }
}

function lockFolder(folder: string, lock: string): number {
  try {
    mkdirSync(folder, { recursive: true });
    return keepLock(lock);
  } catch (error) {
    throw unusable(`No players can be kept in ${folder} (${(error as Error).message}).`);
  }
}

function unusable(reason: string) {
  return Object.assign(new Error(reason), { code: 'EBUSY' });
}

/** Takes the game's sockets at "/server", and lets the back end's time pass for as long as the server runs. */
export function attach(server: Server) {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: longest });
  server.on('upgrade', (request, socket, head) => {
    // Others may listen on the same server, such as the one that reloads the page.
    const isOurs = request.url?.split('?')[0] === '/server';
    if (!isOurs && server.listenerCount('upgrade') > 1) return;
    if (!isOurs || !isOwnPage(request) || backend.isDown) return void socket.destroy();
    sockets.handleUpgrade(request, socket, head, client => {
      const line = backend.connect({ send: frame => client.send(frame), close: () => client.close() });
      client.on('message', (frame, isBinary) => {
        if (isBinary) line.receive(frame as Buffer);
        else client.close();
      });
      client.on('close', () => line.closed());
      client.on('error', () => client.terminate());
    });
  });
  const timer = setInterval(() => {
    backend.tick();
    captainsOf(backend.world).refresh(); // so that nobody who asks for them has to wait
  }, 100);
  const leave = () => {
    backend.end();
    process.exit();
  };
  process.on('SIGINT', leave).on('SIGTERM', leave); // a second one, as npm sends, must not cut the saving short
  server.on('close', () => {
    clearInterval(timer);
    backend.end();
    process.off('SIGINT', leave).off('SIGTERM', leave);
  });
}

/** For the back end's own pages: they are text, and a form that comes back here. */
const pagePolicy = "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; base-uri 'none'";

/** Answers the game's HTTP calls, and opens the few pages that lie outside of it; `false` for all others. */
export const handle: Handler = async (request, response) => {
  if (request.method === 'GET') return showPage(request, response);
  if (request.method !== 'POST') return false;
  if (!isOwnPage(request)) {
    response.writeHead(403, { 'Content-Type': 'text/plain' }).end('Only the page of the game itself may do that');
    return true;
  }
  const { pathname } = new URL(`http://local${request.url ?? '/'}`);
  const body = await readText(request);
  if (pathname === commandPath) {
    command(response, body);
    return true;
  }
  if (showPage(request, response, body)) return true;
  const reply = await backend.http(pathname, body, `http://${request.headers.host}`);
  if (!reply) return false;
  response.writeHead(reply.status, { 'Content-Type': reply.type, 'Cache-Control': 'no-store' }).end(reply.text);
  return true;
};

function showPage({ url = '/', headers }: IncomingMessage, response: ServerResponse, body = ''): boolean {
  const page = backend.page(url.split('?')[0], body, `http://${headers.host}`);
  if (page === null) return false;
  const kind = { 'Content-Type': 'text/html; charset=utf-8', 'Content-Security-Policy': pagePolicy };
  response.writeHead(200, { ...kind, 'Cache-Control': 'no-store' }).end(page);
  return true;
}

async function readText(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  let length = 0;
  for await (const part of request) {
    length += part.length;
    if (length > longest) throw new Error('A call is too long');
    parts.push(part);
  }
  return Buffer.concat(parts).toString();
}

/** The game's own page, or a program on this computer; no other page that is open beside it. */
function isOwnPage({ headers }: IncomingMessage): boolean {
  const { host = '', origin = `http://${host}` } = headers;
  return localHosts.includes(host.replace(/:\d+$/, '')) && origin === `http://${host}`;
}

/** A command of the console: `["clock", 3600000]`. */
function command(response: ServerResponse, body: string) {
  const answer = (status: number, reply: unknown) =>
    response
      .writeHead(status, { 'Content-Type': 'application/json; charset=utf-8' })
      .end(JSON.stringify(reply ?? null));
  try {
    const [name, argument] = JSON.parse(body);
    answer(200, backend.command(name, argument));
  } catch (error) {
    answer(400, (error as Error).message);
  }
}
