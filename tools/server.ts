import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type Handler, serveFiles } from './files';
import { optional } from './optional';
import { buildPage } from './page';

/** What `backend/start.ts` offers: its sockets, and its answers to HTTP calls (`false`: not one of them). */
interface Backend {
  attach(server: Server): void;
  handle: Handler;
}

const gameFolder = 'generated/game';

/**
 * Serves page, content and local back end on one port of this computer; port 0 takes a free one. With `live` the page
 * comes from its sources and reloads when they change. Returns the address.
 */
export async function startServer(port: number, live = false): Promise<string> {
  const server = createServer((request, response) => void answer(handlers, request, response));
  const backend = await optional<Backend>('backend/start.ts');
  const files = live ? serveFiles(new Map(), gameFolder) : serveFiles(await buildPage(), gameFolder);
  const handlers = [backend.handle, files, live && (await serveSources(server))].filter(handler => !!handler);
  backend.attach?.(server);
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, '127.0.0.1', resolve));
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
}

async function answer(handlers: Handler[], request: IncomingMessage, response: ServerResponse) {
  try {
    for (const handle of handlers) if (await handle(request, response)) return;
    response.writeHead(404, { 'Content-Type': 'text/plain' }).end('Not found');
  } catch (error) {
    console.error(error);
    if (!response.headersSent) response.writeHead(500);
    response.end();
  }
}

async function serveSources(server: Server): Promise<Handler> {
  const vite = await import('vite');
  const { middlewares } = await vite.createServer({
    appType: 'mpa',
    logLevel: 'warn',
    server: { middlewareMode: true, hmr: { server } },
  });
  return (request, response) =>
    new Promise((resolve, reject) => {
      response.once('close', () => resolve(true));
      middlewares(request, response, (error: unknown) => (error ? reject(error) : resolve(false)));
    });
}

// Tests start this file as a process of its own and are told the address.
if (process.send) {
  process.send(await startServer(0));
  process.once('disconnect', () => process.exit());
}
