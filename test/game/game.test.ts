import { expect, test } from 'vitest';
import { startClient } from '#boot/startClient';
import { GameSocket } from '#core/wire/GameSocket';
import { C_PING, M_PING } from '#core/wire/messages';
import { ResourceManager } from '#engine/res/ResourceManager';
import { TestGame } from './TestGame';

test('the client comes up to its first screen, and again after a failed download', async () => {
  const game = new TestGame();
  ResourceManager.getInstance().setFetch(async () => new Response(null, { status: 404 }));
  startClient();
  await game.until(() => game.texts().some((text) => text.includes('请检查网络')), 'the message');
  expect(game.faults.splice(0)).not.toEqual([]);

  game.online();
  await game.tap('请检查网络');
  await game.until(() => game.texts().includes('音乐'), 'the first screen');
  await game.tap('音乐');
  await game.tap('音乐');
});

test('a test plays the server as well', async () => {
  const game = new TestGame();
  const socket = GameSocket.getInstance();
  const times: number[] = [];
  socket.addMsgListener(M_PING, (message) => times.push(message.time));
  socket.connect('game');
  await game.run();
  socket.sendCmd(C_PING.CMD);
  game.server.now = () => 7;
  await game.run();
  game.server.send(M_PING, { time: 8 });
  expect(times).toEqual([7, 8]);
  expect(game.server.sentOf(C_PING)).toHaveLength(1);
});
