/*
 * Follows a page through two releases: first its program file is gone and it has to reload, then a
 * kick for maintenance makes it fetch the version list again. Requests for the tables are logged
 * along the way, and their query strings show which release they belong to.
 */
import { expect, test } from 'vitest';
import { C_ENTER_WORLD } from '#boot/start/messages';
import { M_SYS_KICE } from '#core/wire/messages';
import { packVersions } from '../../tools/versionList';
import { playBuilt } from './playBuilt';

const PATIENCE = { timeout: 120_000 };
const MAINTENANCE = 2;

const built = playBuilt();

test('a page whose program has been taken away opens anew, and a kick brings the tables of the next release', async () => {
  const { sandbox, player, page } = built();
  const { world, game } = sandbox;
  world.createRole('刘备', 1);
  const tables: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('res_mpt')) tables.push(new URL(request.url()).search);
  });
  const entries = () => game.sentOf(C_ENTER_WORLD).length;

  // This fails once, so the page that opens after the click below gets its program.
  await page.route('**/assets/index-*', (route) => route.fulfill({ status: 404 }), { times: 1 });
  await page.goto(`${sandbox.address}/`, { waitUntil: 'commit' });
  await page.click('text=游戏未能打开');
  await player.tap('同意');
  await player.tap('gBtnClose');
  await player.tap('gBtnStart');
  await expect.poll(entries, PATIENCE).toBe(1);

  const next = packVersions({ main: 'next', files: { 'resource/assets/config/res_mpt.bin': 77 } });
  // Set after the first entry, so that the first login still works with the sandbox's own list.
  await page.route('**/fileTime.xx*', (route) => route.fulfill({ body: next }));
  game.send(M_SYS_KICE, { value: MAINTENANCE });
  await player.read('维护');
  await player.tap('确定');
  await player.tap('gBtnStart');
  await expect.poll(entries, PATIENCE).toBe(2);
  // Comparing whole arrays also demands exactly two requests in this order: one with another
  // version, then one with 77 from the new list.
  expect(tables).toEqual([expect.not.stringMatching(/=77$/), '?v=77']);
});
