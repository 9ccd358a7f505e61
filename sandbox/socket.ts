import type { Server } from 'node:http';
import { type RawData, WebSocketServer } from 'ws';
import { Game } from './game/Game';

/** Lets clients reach the game through the server's own port, under any path. */
export function attachGame(server: Server, game = new Game()): Game {
  const sockets = new WebSocketServer({ server, verifyClient: () => game.running });
  sockets.on('connection', (socket) => {
    game.join(socket);
    socket.on('close', () => game.leave(socket));
    socket.on('error', (error) => console.error('game socket:', error.message));
    socket.on('message', (data: RawData) => game.hear(new Uint8Array(data as Buffer), socket));
  });
  return game;
}
