/*
 * Enters the world with taps at fixed places, while one program file fails at first, then drops
 * the connection and waits for a second entry. Entries are counted from the messages that the game
 * server received.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { C_ENTER_WORLD } from '#boot/start/messages';
import { openSandbox, type Sandbox } from '#sandbox/openSandbox';
import { complaints, openBrowser } from '../../tools/browser';

/** Without a graphics card each frame takes long. */
const PATIENCE = { timeout: 30_000, interval: 500 };

let sandbox: Sandbox;
let browser: Browser;
beforeAll(async () => {
  sandbox = await openSandbox({ built: true });
  browser = await openBrowser();
});
afterAll(async () => {
  await browser?.close();
  await sandbox?.close();
});

test('a player enters the world, although a file came late, and again after the connection was lost', async () => {
  sandbox.world.createRole('刘备', 1);
  const page = await browser.newPage({ viewport: { width: 320, height: 568 }, hasTouch: true });
  const found = complaints(page);
  await page.addInitScript(() => localStorage.setItem('qzt_player', 'true'));
  await page.route('**/assets/features-*', (route) => route.abort(), { times: 1 });
  await page.goto(sandbox.address);
  await page.waitForSelector('body[data-ready]');
  const starts = () => sandbox.game.sentOf(C_ENTER_WORLD).length;
  // The poll repeats these taps until an entry is counted. An entry that arrives after the return
  // is seen in the next round.
  const enter = async () => {
    // Beside the bulletin, which goes, and then on the button below it.
    await page.touchscreen.tap(4, 4);
    await page.touchscreen.tap(160, 485);
    return starts();
  };
  await expect.poll(enter, PATIENCE).toBe(1);
  // The aborted file leaves a complaint of its own, which is expected here.
  expect(found.filter((complaint) => !complaint.includes('ERR_FAILED'))).toEqual([]);
  sandbox.game.drop();
  // Polls `starts` instead of `enter`: without taps, the client has to reconnect by itself.
  await expect.poll(starts, PATIENCE).toBe(2);
});
