/*
 * Checks which `Host` and `Origin` headers `serve` lets through, for a plain request and a socket
 * upgrade alike.
 */
import { get } from 'node:http';
import { expect, test } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { type Handler, serve } from './serve';

test('only the stand-in’s own page is answered, over HTTP and over a socket', async () => {
  // Stands where the page would, ahead of the client's files, so an allowed request ends here with
  // status 200.
  const secret: Handler = (_, response) => Boolean(response.end('keys'));
  const { address, server, close } = await serve([], () => secret, { built: true });
  new WebSocketServer({ server }).on('connection', (socket) => socket.close());
  // Gives a pair, HTTP first and socket second; a refused upgrade shows up as an `error` event.
  const answers = (headers: Record<string, string>) =>
    Promise.all([
      new Promise((done) => get(address, { headers }, (response) => done(response.resume().statusCode === 200))),
      new Promise((done) =>
        new WebSocket(address, { headers }).on('open', () => done(true)).on('error', () => done(false)),
      ),
    ]);
  // The third case passes although the port differs, because the origin is compared with the host
  // header and not with the real port.
  for (const [headers, allowed] of [
    [{}, true],
    [{ origin: address }, true],
    [{ host: 'localhost:9000', origin: 'http://localhost:9000' }, true],
    [{ host: 'localhost.other.example' }, false],
    [{ origin: 'http://other.example' }, false],
    [{ origin: 'null' }, false],
  ] as const) {
    expect([headers, await answers(headers)]).toEqual([headers, [allowed, allowed]]);
  }
  await close();
});
