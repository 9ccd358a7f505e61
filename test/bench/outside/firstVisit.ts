import { readdirSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Browser } from 'playwright-core';
import { build } from 'vite';
import { openSandbox } from '#sandbox/openSandbox';
import { Player } from '#test/e2e/Player';
import { screenOf } from '../../../tools/browser';
import { type Line, type Passed, slowLine } from '../../../tools/slowLine';

/**
 * How much a new phone downloads before the player can play, and how long that takes on a slow line if he taps at once.
 * The limit in seconds is high, since a busy machine without a graphics card draws slowly.
 */
export const limits = {
  'megabytes until the login': 1.2,
  'megabytes until the city stands': 6,
  'megabytes with all that moves in it': 7.2,
  'seconds until the city stands': 17,
};
export const isTimed = false;

const MEGABYTE = 1e6;
/** In bytes per second. This is 4 Mbit/s. */
const SLOW = 500_000;
const ROUND_TRIP = 60;
const VIEWPORT = { width: 160, height: 284 };
/** If no new file was requested for this many milliseconds, everything is loaded. */
const SILENCE = 4000;
const NAMED = 12;

export async function measure(browser: Browser): Promise<Record<string, number>> {
  const folder = resolve(`.build/visit-${process.pid}`);
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
  await build({ logLevel: 'warn', build: { outDir: folder, chunkSizeWarningLimit: Number.POSITIVE_INFINITY } });
  const sandbox = await openSandbox({ built: true, folder });
  sandbox.world.createRole('刘备', 1);
  const visitOn = async (bytesASecond: number, roundTrip: number) => {
    const line = await slowLine(Number(new URL(sandbox.address).port), bytesASecond, roundTrip);
    const figures = await visit(browser, line, folder);
    line.close();
    return figures;
  };
  // The sample draws its pictures when they are first asked for, so the first visit doesn't count.
  await visitOn(Number.POSITIVE_INFINITY, 0);
  const figures = await visitOn(SLOW, ROUND_TRIP);
  await sandbox.close();
  return figures;
}

async function visit(browser: Browser, line: Line, folder: string): Promise<Record<string, number>> {
  const { files } = line;
  const context = await browser.newContext({ viewport: VIEWPORT, hasTouch: true });
  const page = await context.newPage();
  const program = readdirSync(`${folder}/assets`).find((file) => file.startsWith('main-'));
  const player = new Player(screenOf(page), `assets/${program}`);
  const start = performance.now();
  const seconds = () => (performance.now() - start) / 1000;
  await page.goto(line.address, { waitUntil: 'commit' });
  await player.tap('同意');
  const login = { weight: weigh(files), time: seconds() };
  await player.tap('gBtnClose');
  await player.tap('gBtnStart');
  await player.placeOf('gBtnBag');
  const city = { weight: weigh(files), time: seconds() };
  for (let count = 0; count < files.length; await new Promise((go) => setTimeout(go, SILENCE))) count = files.length;
  const largest = [...files].sort((a, b) => b.bytes - a.bytes).slice(0, NAMED);
  const figures = {
    'megabytes until the login': login.weight,
    'megabytes until the city stands': city.weight,
    'megabytes with all that moves in it': weigh(files),
    'seconds until the login': login.time,
    'seconds until the city stands': city.time,
    ...Object.fromEntries(largest.map((file) => [file.path.replace(/\?.*/, ''), file.bytes / MEGABYTE])),
  };
  await context.close();
  return figures;
}

function weigh(files: readonly Passed[]): number {
  return files.reduce((sum, { bytes }) => sum + bytes, 0) / MEGABYTE;
}
