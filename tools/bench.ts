// npm run bench [-- NAME...]: runs the measurements of test/bench in Chromium, its processor slowed to a phone's.
import { spawnSync } from 'node:child_process';
import { openSandbox } from '#sandbox/openSandbox';
import { complaints, openBrowser } from './browser';
import { sources } from './files';

/** A phone's processor against a desktop core. */
const SLOWER = 4;

/** A file of test/bench: what it measures, and how much each figure may be at most. */
interface Bench {
  limits: Record<string, number>;
  measure(): Promise<Record<string, number>> | Record<string, number>;
}

const chosen = process.argv.slice(2);
const files = sources(['test/bench']).filter(
  (file) => !chosen.length || chosen.some((name) => file.endsWith(`/${name}.ts`)),
);
// The build weighs what a player waits for before the first screen.
let tooSlow = chosen.length ? 0 : (spawnSync('npm', ['run', '--silent', 'build'], { stdio: 'inherit' }).status ?? 1);
const sandbox = await openSandbox();
const browser = await openBrowser();
for (const file of files) {
  const page = await browser.newPage({ viewport: { width: 640, height: 1136 } });
  const found = complaints(page);
  await page.goto(`${sandbox.address}/test/bench/index.html`);
  await page.waitForSelector('body[data-ready]');
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const { limits, figures } = await page.evaluate(async (path) => {
    const bench = (await import(/* @vite-ignore */ path)) as Bench;
    return { limits: bench.limits, figures: await bench.measure() };
  }, `/${file}`);
  for (const [name, limit] of Object.entries(limits)) {
    const figure = figures[name];
    const good = figure <= limit;
    if (!good) tooSlow++;
    console.log(`${good ? '  ' : '✗ '}${name}: ${Number(figure.toPrecision(3))} (at most ${limit})`);
  }
  for (const line of new Set(found)) console.error(line);
  await page.close();
}
await browser.close();
await sandbox.close();
process.exit(tooSlow ? 1 : 0);
