/*
 * Sends a late player through the rooms and scenes in a browser stripped of newer functions, and
 * expects no complaints.
 */
import { expect, test } from 'vitest';
import { beOldPhone } from './beOldPhone';
import { playBuilt } from './playBuilt';
import { visitRooms } from './visitRooms';

const table = playBuilt();

test('a late player with an old phone opens a window of each room, and visits every scene', async () => {
  const { sandbox, player, page, found } = table();
  // Has to be added before `goto`, so that the client's scripts already find the functions gone.
  await page.addInitScript(beOldPhone);
  await page.goto(`${sandbox.address}/?start=late&gm`, { waitUntil: 'commit' });
  await visitRooms(player, sandbox);
  expect(found).toEqual([]);
});
