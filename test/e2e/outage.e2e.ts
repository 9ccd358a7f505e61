/*
 * Starts a late player's game, then answers its resource requests with 503 for a while and expects
 * the client to ask again for what it missed. The route handler and the test share `missing` and
 * `fails`: the handler records paths, and the test flips the switch.
 */
import { expect, test } from 'vitest';
import { playBuilt } from './playBuilt';

const PATIENCE = { timeout: 120_000 };
/** Milliseconds for which all files fail. By then the client has made its usual number of attempts. */
const OUTAGE = 8000;

const table = playBuilt();

test('a window gets its pictures although the file server failed for a while', async () => {
  const { sandbox, player, page } = table();
  await page.goto(`${sandbox.address}/?start=late&gm`, { waitUntil: 'commit' });
  for (const button of ['同意', 'gBtnClose', 'gBtnStart']) await player.tap(button);
  await player.placeOf('gBtnBag');
  const missing = new Set<string>();
  let fails = true;
  await page.route(/\/resource\/.*\.(json|png|jpg)/, (route) => {
    const { pathname } = new URL(route.request().url());
    // A path leaves the set when it is requested again after the outage, so an empty set means
    // that no failed file was given up.
    if (fails) missing.add(pathname);
    else missing.delete(pathname);
    return fails ? route.fulfill({ status: 503 }) : route.continue();
  });
  await player.tapPast(['gBtnLeave', 'gBtnClose'], '武将');
  await new Promise((over) => setTimeout(over, OUTAGE));
  // Without a failed file the last expectation would hold trivially.
  expect(missing).not.toEqual(new Set());
  fails = false;
  await expect.poll(() => [...missing], PATIENCE).toEqual([]);
});
