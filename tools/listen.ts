import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Handler } from './files';

/** Asks one handler after the other until one answers. More may be added later. */
export const serverOf = (handlers: Handler[]): Server =>
  createServer((request, response) => void answer(handlers, request, response));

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

/** Opens a server to this computer alone; without a port it takes a free one. Returns its address. */
export async function listen(server: Server, port = 0): Promise<string> {
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, '127.0.0.1', resolve));
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
}
