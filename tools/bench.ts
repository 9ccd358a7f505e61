// npm run bench [-- NAME... --profile]: runs the measurements of test/bench in Chromium.
import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Browser, JSHandle, Page } from 'playwright-core';
import { STARTS } from '#sandbox/Account';
import { openSandbox } from '#sandbox/openSandbox';
import { Player } from '#test/e2e/Player';
import { PHONE } from '#test/game/phonePace';
import { bundleForBench } from './benchBundle';
import { complaints, openBrowser, screenOf } from './browser';
import { sources } from './files';
import { startProfile } from './profile';
import { takeTurn } from './turn.mjs';

/** The whole stage in fewer pixels than it has: without a graphics card, painting them would be most of the wait. */
const SMALL = { width: 320, height: 568 };
const TINY = { width: 160, height: 284 };

/**
 * A file of test/bench: what it measures, and how much each figure may be at most; others are only told. It has an
 * empty stage; one that exports `atLogin` has the whole client instead, whose player taps on start as soon as `measure`
 * runs; with `asMaster` he may send GM commands, and `start` says where he is in the game. One that counts and times
 * nothing says so by `isTimed = false`: it runs once and in few pixels. One that goes by the clock, since it also waits,
 * has `isSlowed`, by which the whole browser takes a phone's pace. What begins before there is a page lies in
 * `outside/`, runs here, and is handed the browser.
 */
interface Bench {
  limits: Record<string, number>;
  measure(): Promise<Record<string, number>> | Record<string, number>;
}

interface OutsideBench {
  limits: Record<string, number>;
  measure(browser: Browser): Promise<Record<string, number>>;
}

/** Neighbours on the machine only ever make a figure higher, so the lowest of so many counts. */
const MOST_ROUNDS = 3;
/** Of hundreds with one limit, such as those of every window, only the highest are of interest. */
const MANY = 100;
const MOST_TOLD = 24;

const OUTSIDE = import.meta.glob<OutsideBench>('../test/bench/outside/*.ts');

const ENGINE = 'src/engine/Engine.ts';
const FEATURES = 'src/boot/start/features.ts';
const LEAVE_ALONE = 'test/game/leaveAlone.ts';

const profiles = process.argv.includes('--profile');
const chosen = process.argv.slice(2).filter((word) => word !== '--profile');
const files = sources(['test/bench']).filter(
  (file) => !chosen.length || chosen.some((name) => file.endsWith(`/${name}.ts`)),
);
await takeTurn('browser');
// The build weighs what a player waits for before the first screen.
let tooSlow = chosen.length ? 0 : (spawnSync('npm', ['run', '--silent', 'build'], { stdio: 'inherit' }).status ?? 1);
const folder = resolve(`.build/bench-${process.pid}`);
process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
const inPage = files.filter((file) => !OUTSIDE[`../${file}`]);
await bundleForBench(folder, [ENGINE, FEATURES, LEAVE_ALONE, ...inPage]);
const sandbox = await openSandbox({ built: true, folder });
const browser = await openBrowser();
for (const file of files) {
  const outside = await OUTSIDE[`../${file}`]?.();
  if (outside) {
    tell(outside.limits, await outside.measure(browser));
    continue;
  }
  if (needsLogin(file) && !isUntimed(file)) await rehearse(file);
  const { limits, figures } = await measureIn(file);
  for (let round = 1; round < MOST_ROUNDS && !isUntimed(file) && isTooSlow(limits, figures); round++) {
    const again = (await measureIn(file)).figures;
    for (const name in figures) figures[name] = Math.min(figures[name], again[name]);
  }
  tell(limits, figures);
}
await browser.close();
await sandbox.close();
process.exit(tooSlow ? 1 : 0);

async function measureIn(file: string): Promise<{ limits: Bench['limits']; figures: Record<string, number> }> {
  const atLogin = needsLogin(file);
  const isTimed = !isUntimed(file);
  const viewport = isTimed ? SMALL : TINY;
  const page = await browser.newPage({ viewport, hasTouch: true });
  const found = complaints(page);
  const bench = await (atLogin ? openLogin : openEmpty)(page, file);
  const devTools = await page.context().newCDPSession(page);
  await page.exposeFunction('devTools', (method: 'Runtime.enable', params?: object) => devTools.send(method, params));
  if (isSlowed(file)) await devTools.send('Emulation.setCPUThrottlingRate', { rate: PHONE });
  const endProfile = profiles ? await startProfile(devTools) : null;
  const [measured] = await Promise.all([
    bench.evaluate(async ({ limits, measure }) => ({ limits, figures: await measure() })),
    atLogin && playerOf(page).tap('gBtnStart'),
  ]);
  if (endProfile) console.log(await endProfile());
  for (const line of new Set(found)) console.error(line);
  await page.close();
  return measured;
}

function tell(limits: Record<string, number>, figures: Record<string, number>): void {
  const names = Object.keys({ ...limits, ...figures });
  if (names.length > MANY) names.sort((a, b) => figures[b] - figures[a]).splice(MOST_TOLD);
  for (const name of names) {
    const limit = limits[name];
    const figure = figures[name];
    const good = limit === undefined || figure <= limit;
    if (!good) tooSlow++;
    const note = limit === undefined ? '' : ` (at most ${limit})`;
    console.log(`${good ? '  ' : '✗ '}${name}: ${Number(figure.toPrecision(3))}${note}`);
  }
}

function isTooSlow(limits: Record<string, number>, figures: Record<string, number>): boolean {
  return Object.entries(figures).some(([name, figure]) => figure > limits[name]);
}

function needsLogin(file: string): boolean {
  return readFileSync(file, 'utf8').includes('export const atLogin');
}

function isUntimed(file: string): boolean {
  return readFileSync(file, 'utf8').includes('export const isTimed = false');
}

function isSlowed(file: string): boolean {
  return readFileSync(file, 'utf8').includes('export const isSlowed');
}

async function openEmpty(page: Page, file: string): Promise<JSHandle<Bench>> {
  await page.goto(`${sandbox.address}/test/bench/index.html`);
  await page.waitForSelector('body[data-ready]');
  return load(page, file);
}

async function openLogin(page: Page, file: string): Promise<JSHandle<Bench>> {
  const source = readFileSync(file, 'utf8');
  const start = STARTS.find((name) => source.includes(`export const start = '${name}'`)) ?? 'middle';
  if (!sandbox.world.player) sandbox.world.createRole('刘备', 1);
  sandbox.world.choose({ start, gm: source.includes('export const asMaster') });
  await page.goto(sandbox.address);
  await playerOf(page).tap('同意');
  await playerOf(page).tap('gBtnClose');
  // They come while the player reads the notice.
  await load(page, FEATURES);
  await (await load<typeof import('#test/game/leaveAlone')>(page, LEAVE_ALONE)).evaluate((it) => it.leaveAlone());
  return load(page, file);
}

/** The sample draws a picture when it is first asked for, which no real server has to. */
async function rehearse(file: string): Promise<void> {
  const page = await browser.newPage({ viewport: SMALL, hasTouch: true });
  const bench = await openLogin(page, file);
  await Promise.all([bench.evaluate(({ measure }) => measure()), playerOf(page).tap('gBtnStart')]);
  await page.close();
}

function playerOf(page: Page): Player {
  return new Player(screenOf(page), addressOf(ENGINE));
}

function load<Module = Bench>(page: Page, file: string): Promise<JSHandle<Module>> {
  return page.evaluateHandle((path): Promise<Module> => import(path), addressOf(file));
}

function addressOf(file: string): string {
  return `/${file.replace(/\.ts$/, '.js')}`;
}
