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

/** Shows the stage in fewer pixels. Without a graphics card, painting them all would take most of the time. */
const SMALL = { width: 320, height: 568 };
const TINY = { width: 160, height: 284 };

/**
 * A file of test/bench. `measure` returns figures; `limits` has the most that a figure may be, and figures without a
 * limit are only printed. A bench runs on an empty stage, unless it exports one of these:
 * - `atLogin`: it gets the whole client, and a player who taps on start as soon as `measure` runs. `start` says how far
 *   he is in the game, and with `asMaster` he may send GM commands.
 * - `isTimed = false`: it counts instead of timing, so it runs only once, and in few pixels.
 * - `isSlowed`: it also waits, so the whole browser is slowed down to a phone's speed.
 *
 * A bench that has to begin before there is a page lies in `outside/`. It runs in Node and gets the browser.
 */
interface Bench {
  limits: Record<string, number>;
  measure(): Promise<Record<string, number>> | Record<string, number>;
}

interface OutsideBench {
  limits: Record<string, number>;
  measure(browser: Browser): Promise<Record<string, number>>;
}

interface Measured {
  limits: Record<string, number>;
  figures: Record<string, number>;
  /** The machine's speed meanwhile, as a share of the reference in `MACHINE`. */
  speed: number;
}

/** How often a bench runs. Other work on the machine only makes a figure higher, so the lowest one counts. */
const MOST_ROUNDS = 3;
/**
 * If a bench returns more than `MANY` figures, such as one for every window, only the `MOST_TOLD` highest are printed.
 */
const MANY = 100;
const MOST_TOLD = 24;

const OUTSIDE = import.meta.glob<OutsideBench>('../test/bench/outside/*.ts');

const ENGINE = 'src/engine/Engine.ts';
const FEATURES = 'src/boot/start/features.ts';
const LEAVE_ALONE = 'test/game/leaveAlone.ts';
const MACHINE = 'test/game/machineSpeed.ts';

const profiles = process.argv.includes('--profile');
const chosen = process.argv.slice(2).filter((word) => word !== '--profile');
const files = sources(['test/bench']).filter(
  (file) => !chosen.length || chosen.some((name) => file.endsWith(`/${name}.ts`)),
);
await takeTurn('browser');
// The build checks the size of what a player loads before the first screen.
let tooSlow = chosen.length ? 0 : (spawnSync('npm run --silent build', { shell: true, stdio: 'inherit' }).status ?? 1);
const folder = resolve(`.build/bench-${process.pid}`);
process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
const inPage = files.filter((file) => !OUTSIDE[`../${file}`]);
await bundleForBench(folder, [ENGINE, FEATURES, LEAVE_ALONE, MACHINE, ...inPage]);
const sandbox = await openSandbox({ built: true, folder });
const browser = await openBrowser();
const once = files.length;
for (const [turn, file] of files.entries()) {
  const outside = await OUTSIDE[`../${file}`]?.();
  if (outside) {
    tell(outside.limits, await outside.measure(browser));
    continue;
  }
  const isTimed = !isUntimed(file);
  if (needsLogin(file) && isTimed) await rehearse(file);
  const best = await measureIn(file);
  const { limits, figures } = best;
  // Whether the machine may be the reason for what is too slow, and not the client.
  const isInDoubt = () => isTimed && isTooSlow(limits, figures) && !isTooSlow(limits, figures, best.speed);
  // The machine may be faster later, so the bench runs again after all others. Its figures can't be corrected instead:
  // other work hardly changes the usual frame, but makes the slowest ones many times longer.
  if (turn < once && isInDoubt()) {
    files.push(file);
    continue;
  }
  for (let round = 1; round < MOST_ROUNDS && isTimed && isTooSlow(limits, figures); round++) {
    const again = await measureIn(file);
    for (const name in figures) figures[name] = Math.min(figures[name], again.figures[name]);
    best.speed = Math.max(best.speed, again.speed);
  }
  tell(limits, figures);
  if (isTimed) console.log(`  machine ${best.speed.toFixed(2)}${isInDoubt() ? ', which may be the reason' : ''}`);
}
await browser.close();
await sandbox.close();
process.exit(tooSlow ? 1 : 0);

async function measureIn(file: string): Promise<Measured> {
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
    bench.evaluate(
      async ({ limits, measure }, { watchMachine }) => {
        const speed = watchMachine();
        return { limits, figures: await measure(), speed: speed() };
      },
      await load<typeof import('#test/game/machineSpeed')>(page, MACHINE),
    ),
    atLogin && playerOf(page).tap('gBtnStart'),
  ]);
  if (endProfile) console.log(await endProfile());
  for (const line of new Set(found)) console.error(line);
  await page.close();
  return { ...measured, speed: measured.speed * (isSlowed(file) ? PHONE : 1) };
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

function isTooSlow(limits: Record<string, number>, figures: Record<string, number>, speed = 1): boolean {
  return Object.entries(figures).some(([name, figure]) => figure * speed > limits[name]);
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
  // A player gets the features while he reads the notice, so they are there before the measurement.
  await load(page, FEATURES);
  await (await load<typeof import('#test/game/leaveAlone')>(page, LEAVE_ALONE)).evaluate((it) => it.leaveAlone());
  return load(page, file);
}

/** A first run that isn't measured. It makes the sample draw its pictures, which a real server needn't do. */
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
