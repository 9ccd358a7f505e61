/*
 * Checks how the client starts inside different hosts and how it recovers from a failed download.
 * The tests share one sandbox and one browser, but open their own pages. What the host passed on
 * is read from the reports that reach the sandbox's world.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSandbox, type Sandbox } from '#sandbox/openSandbox';
import { complaints, openBrowser } from '../../tools/browser';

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

/** Whether the operator has heard of the player on that device. */
const reported = (device: string) => () =>
  sandbox.world.reports.some(({ data }) => data.includes(`&device=${device}&`) && data.includes('&account_id=player&'));

test.each([
  ['app', 'Sandbox'],
  ['wechat', 'Chrome'],
])('the client opens in its host and has the account from there: %s', async (shell, device) => {
  const page = await browser.newPage({ viewport: { width: 320, height: 568 } });
  const found = complaints(page);
  // The sandbox outlives a single case, so a report of the case before could otherwise satisfy the
  // poll below.
  sandbox.world.reports.length = 0;
  await page.goto(`${sandbox.address}/?shell=${shell}`);
  await page.waitForSelector('body[data-ready]');
  await expect.poll(reported(device)).toBe(true);
  expect(found).toEqual([]);
  await page.close();
});

test('a player whose network fails is told, and can try again', async () => {
  const page = await browser.newPage({ viewport: { width: 320, height: 568 } });
  // Both routes abort one request and then step aside, so the second attempt gets the real files.
  await page.route('**/*.sg*', (route) => route.abort(), { times: 1 });
  await page.route('**/assets/main-*', (route) => route.abort(), { times: 1 });
  await page.goto(sandbox.address);
  // The click waits until the retry text is on the page, which proves that the player was told.
  await page.click('text=重试');
  await page.waitForSelector('body[data-ready]');
  await page.close();
});
