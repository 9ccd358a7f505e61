/*
 * Repeats the late player's tour in WebKit, with the same steps as in the other browser but
 * through a `WebKit` screen.
 */
import { expect, onTestFinished, test } from 'vitest';
import { openSandbox } from '#sandbox/openSandbox';
import { Player } from './Player';
import { visitRooms } from './visitRooms';
import { PROLOGUE, WebKit } from './WebKit';

// Only Linux has a WebKit with a driver that we can install.
test.skipIf(process.platform !== 'linux')('a late player visits every room and scene in WebKit', async () => {
  const sandbox = await openSandbox({ built: true, prologue: PROLOGUE });
  // Registered right after opening, so the sandbox is closed even if the browser fails to start.
  onTestFinished(() => sandbox.close());
  // The same shape as a page of 320 by 568: 568 × 340 / 320 is 603.5.
  const screen = await WebKit.open(340, 604);
  onTestFinished(() => screen.close());
  await screen.goto(`${sandbox.address}/?start=late&gm`);
  await visitRooms(new Player(screen), sandbox);
  expect(await screen.complaints()).toEqual([]);
});
