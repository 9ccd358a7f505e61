import { readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createServer as createVite } from 'vite';
import { serveFolder } from './serveFolder';

/** Answers a request, or returns false so that the next handler is asked. */
export type Handler = (request: IncomingMessage, response: ServerResponse) => Promise<boolean> | boolean;

export interface RunningSandbox {
  readonly address: string;
  readonly server: Server;
  close(): Promise<void>;
}

/** The client's files. */
interface Client {
  answer: Handler;
  /** The page that the address asks for, before settings are put into it. */
  page(url: string): Promise<string>;
  close(): Promise<void>;
}

export interface ServeOptions {
  /** With 0, any free port is used. */
  port?: number;
  /** Serves what `npm run build` made, not the sources as they are on disk. */
  built?: boolean;
  /** The folder of the built client, if it isn't `dist`. */
  folder?: string;
  /** A script that the page runs before everything else. */
  prologue?: string;
}

/** Serves the client. A request goes to the handlers first. `dress` prepares the page. */
export async function serve(
  handlers: readonly Handler[],
  dress: (page: Client['page']) => Handler,
  { port = 0, built, folder = 'dist', prologue = '' }: ServeOptions = {},
): Promise<RunningSandbox> {
  const server = await listen(createServer(), port);
  const client = built ? serveBuild(folder) : await serveSources();
  const page = async (url: string) =>
    (await client.page(url)).replace('<head>', () => `<head><script>${prologue}</script>`);
  const all = [...handlers, dress(page), client.answer];
  server.on('upgrade', (request, socket) => {
    if (!isOwn(request)) socket.destroy();
  });
  server.on('request', async (request, response) => {
    try {
      if (!isOwn(request)) return void response.writeHead(403).end();
      for (const handler of all) if (await handler(request, response)) return;
      response.writeHead(404).end();
    } catch (error) {
      console.error(request.url, error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    }
  });
  return {
    address: `http://127.0.0.1:${portOf(server)}`,
    server,
    async close() {
      await client.close();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}

/**
 * This server sends the operator's keys. So it refuses requests from other sites, even if a site uses a domain name
 * that leads to this machine.
 */
function isOwn({ headers: { host = '', origin } }: IncomingMessage): boolean {
  return /^(127\.0\.0\.1|localhost)(:\d+)?$/.test(host) && (origin === undefined || origin === `http://${host}`);
}

function serveBuild(folder: string): Client {
  return {
    answer: serveFolder(folder),
    page: async () => readFileSync(`${folder}/index.html`, 'utf8'),
    close: async () => {},
  };
}

async function serveSources(): Promise<Client> {
  // Vite tells the page of faults over a socket. That socket gets a port of its own: Vite's usual port is the same in
  // every process, and the page's port is the game's.
  const news = await listen(createServer(), 0);
  const vite = await createVite({
    server: { middlewareMode: true, hmr: false, ws: { server: news, clientPort: portOf(news) } },
    appType: 'mpa',
    logLevel: 'warn',
  });
  return {
    answer(request, response) {
      vite.middlewares(request, response);
      return true;
    },
    page: (url) => vite.transformIndexHtml(url, readFileSync('index.html', 'utf8')),
    async close() {
      await vite.close();
      news.close();
    },
  };
}

function listen(server: Server, port: number): Promise<Server> {
  return new Promise((resolve, reject) => {
    server.once('error', reject).listen(port, '127.0.0.1', () => resolve(server));
  });
}

function portOf(server: Server): number {
  return (server.address() as AddressInfo).port;
}
