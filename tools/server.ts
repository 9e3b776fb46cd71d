import type { Server } from 'node:http';
import { type Handler, serveFiles } from './files';
import { listen, serverOf } from './listen';
import { buildPage, readPage } from './page';

/**
 * Serves page, content and local back end on one port of this computer; port 0 takes a free one. With `live` the page
 * comes from its sources and reloads when they change; else from the folder PAGE, or it is built. Returns the address.
 */
export async function startServer(port: number, live = false): Promise<string> {
  const handlers: Handler[] = [];
  const server = serverOf(handlers);
  const { attach, handle } = await import('../backend/start'); // some of it is generated first
  handlers.push(handle);
  const { PAGE } = process.env;
  const page = live ? new Map() : PAGE ? readPage(PAGE) : await buildPage();
  handlers.push(serveFiles(page, 'generated/game'));
  if (live) handlers.push(await serveSources(server));
  attach(server);
  return listen(server, port);
}

async function serveSources(server: Server): Promise<Handler> {
  const vite = await import('vite');
  const { middlewares } = await vite.createServer({
    appType: 'mpa',
    logLevel: 'warn',
    // Players' files hold passwords' hashes and keys. The others are what it denies anyway.
    server: {
      middlewareMode: true,
      hmr: { server },
      fs: { deny: ['.env*', '.npmrc', '*.{crt,pem,key,p12,pfx,cer,der}', '**/.git/**', '**/.data*/**'] },
    },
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
