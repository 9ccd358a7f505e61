/*
 * These tests check how `BinarySocket` handles the life of its connection, without a network.
 * `makeSocket` replaces `open`, so that each attempt adds a `FakeLink` to `links`, and it logs the
 * socket's events in `heard`. A test then plays the browser by setting `readyState` and calling
 * the handlers that `connect` has put on the link.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { collectFaults } from '#test/faults';
import { EngineEvent } from '../events/EngineEvent';
import { BinarySocket, type Link } from './BinarySocket';

class FakeLink implements Link {
  binaryType = '';
  readyState = 0;
  onopen: Link['onopen'] = null;
  onmessage: Link['onmessage'] = null;
  onerror: Link['onerror'] = null;
  onclose: Link['onclose'] = null;
  send = vi.fn();
  close = vi.fn();

  constructor(readonly address: string) {}

  /**
   * Four handlers are set after `connect`, and none may be left after the link is released.
   */
  get handlers() {
    return [this.onopen, this.onmessage, this.onerror, this.onclose].filter(Boolean).length;
  }
}

// `void` hides the result, since Vitest would call a returned function as a cleanup.
beforeEach(() => void collectFaults());
afterEach(() => void vi.unstubAllGlobals());

function makeSocket() {
  const links: FakeLink[] = [];
  const heard: string[] = [];
  const socket = new BinarySocket();
  socket.open = (address) => {
    if (address.includes('bad')) throw new SyntaxError(address);
    links.push(new FakeLink(address));
    return links[links.length - 1];
  };
  for (const type of [EngineEvent.CONNECT, EngineEvent.CLOSE, EngineEvent.ERROR, BinarySocket.DATA]) {
    // A `Uint8Array` in a template becomes its bytes joined by commas, as in "data 7,8".
    socket.addEventListener(type, (event: EngineEvent) => heard.push(event.data ? `${type} ${event.data}` : type));
  }
  return { socket, links, heard };
}

test('a new attempt silences the pending one, and closing leaves no handler behind', () => {
  const { socket, links, heard } = makeSocket();
  socket.connect('a:1');
  socket.connect('a:2');
  expect([links[0].handlers, links[0].close.mock.calls.length, heard.length]).toEqual([0, 1, 0]);

  expect(socket.send(new Uint8Array(1))).toBe(false);
  // `connected` reads this state from the link, so it is set before the handler is called, as a
  // browser does it.
  links[1].readyState = 1;
  links[1].onopen?.();
  links[1].onmessage?.({ data: new Uint8Array([7, 8]).buffer });
  expect(socket.send(new Uint8Array(1))).toBe(true);
  socket.close();
  // The second call finds no link, so `close` is logged once.
  socket.close();
  expect(heard).toEqual(['connect', 'data 7,8', 'close']);
  expect([links[1].handlers, socket.connected]).toEqual([0, false]);

  // A listener to `CLOSE` can connect again at once.
  socket.once(EngineEvent.CLOSE, () => socket.connect('a:4'));
  socket.connect('a:3');
  // `close` drops the old link before it sends `CLOSE`. In the other order, it would release the
  // link that the listener has just opened.
  links[2].onclose?.();
  expect(links[3].handlers).toBe(4);
});

test('an address that the browser refuses is a failed attempt', async () => {
  const { socket, heard } = makeSocket();
  socket.connect('bad');
  expect(heard).toEqual([]);
  // The microtask with `CLOSE` was queued first, so it has run when the test goes on.
  await Promise.resolve();
  expect(heard).toEqual(['close']);
});

test('a page that came over https opens encrypted sockets only', () => {
  const { socket, links } = makeSocket();
  const addresses = ['host:80', 'ws://host/wxs/a', 'wss://host', 'https://host', '//host'];
  for (const address of addresses) socket.connect(address);
  expect(links.map((l) => l.address)).toEqual([
    'ws://host:80',
    'ws://host/wxs/a',
    'wss://host',
    'wss://host',
    'ws://host',
  ]);
  vi.stubGlobal('location', { protocol: 'https:' });
  for (const address of addresses) socket.connect(address);
  expect(links.slice(5).every((l) => l.address.startsWith('wss://host'))).toBe(true);
});
