/*
 * Runs the client's own `GameSocket` against a game attached to a bare HTTP server: a ping, a
 * stop, a refused connection, then a ping again.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { GameSocket } from '#core/wire/GameSocket';
import { C_PING, M_PING } from '#core/wire/messages';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Link } from '#engine/net/BinarySocket';
import { attachGame } from './socket';

test('a client talks to the game over a port, also after the server was gone', async () => {
  const server = createServer();
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const game = attachGame(server);
  // A fixed clock makes the time in the ping's answer predictable.
  game.clock = () => 1234;
  const socket = new GameSocket();
  // Node throws on an `error` event that nobody listens to, and the refused connection below
  // raises one.
  socket.open = (address) => new WebSocket(address).on('error', () => {}) as unknown as Link;
  const next = (type: string) => new Promise((resolve) => socket.once(type, resolve));
  const port = (server.address() as AddressInfo).port;
  const ping = async () => {
    socket.connect('127.0.0.1', port);
    await next(EngineEvent.CONNECT);
    const answer = new Promise<M_PING>((resolve) => socket.addMsgListener(M_PING, resolve));
    socket.sendCmd(C_PING.CMD);
    return (await answer).time;
  };

  expect(await ping()).toBe(1234);
  // Listening starts before the stop, so the event can't slip by.
  const closed = next(EngineEvent.CLOSE);
  game.stop();
  await closed;
  socket.connect('127.0.0.1', port);
  await next(EngineEvent.CLOSE);
  // `verifyClient` reads this flag at every handshake, so the same server accepts clients again.
  game.running = true;
  expect(await ping()).toBe(1234);
  expect(game.sentOf(C_PING)).toHaveLength(2);

  socket.close();
  await new Promise((resolve) => server.close(resolve));
});
