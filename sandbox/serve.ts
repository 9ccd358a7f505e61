import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createServer as createVite } from 'vite';

/** Answers a request, or says false so that the next one is asked. */
export type Handler = (request: IncomingMessage, response: ServerResponse) => Promise<boolean> | boolean;

export interface Sandbox {
  readonly address: string;
  readonly server: Server;
  close(): Promise<void>;
}

/** Serves the client's sources as they are on disk; what the handlers answer comes first. */
export async function serve(handlers: readonly Handler[], port = 0): Promise<Sandbox> {
  const vite = await createVite({ server: { middlewareMode: true, hmr: false }, appType: 'mpa', logLevel: 'warn' });
  const server = createServer(async (request, response) => {
    try {
      for (const handler of handlers) if (await handler(request, response)) return;
      vite.middlewares(request, response);
    } catch (error) {
      console.error(request.url, error);
      response.writeHead(500).end(String(error));
    }
  });
  await new Promise<void>((resolve) => server.listen(port, '127.0.0.1', resolve));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    server,
    async close() {
      await vite.close();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
