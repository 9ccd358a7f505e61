// npm run shot -- NAME... [--size 640x1386]... [--tap WHAT]... [--wait MS] [--out FILE]
// Opens a page of the gallery, the client itself for "client" (in the app for "client?shell=app"), or else the window
// of that name, taps what it is told to, and writes .build/shots/NAME.png, with the size in the name when that is not
// the usual one. WHAT is a text on the screen, a part of a skin such as "gBtnSell", or X,Y; @EVENT or @EVENT=JSON
// sends an event over the bus instead. The name "city" is the player's city without a window.
import { existsSync } from 'node:fs';
import { parseArgs } from 'node:util';
import type { JSHandle, Page } from 'playwright-core';
import { openSandbox } from '#sandbox/openSandbox';
import { Player } from '#test/e2e/Player';
import { complaints, openBrowser } from './browser';

const USUAL_SIZE = '640x1136';
const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', multiple: true, default: [USUAL_SIZE] },
    tap: { type: 'string', multiple: true, default: [] },
    out: { type: 'string' },
    wait: { type: 'string', default: '0' },
  },
});
const sandbox = await openSandbox();
const browser = await openBrowser();
let failed = false;
for (const size of values.size) for (const name of positionals) await shoot(name, size);
await browser.close();
await sandbox.close();
process.exit(failed ? 1 : 0);

async function shoot(name: string, size: string): Promise<void> {
  const [width, height] = size.split('x').map(Number);
  const page = await browser.newPage({ viewport: { width, height }, hasTouch: true });
  const found = complaints(page);
  try {
    if (name.startsWith('client')) await openPage(page, name.slice('client'.length));
    else if (existsSync(`test/gallery/${name}.page.ts`)) await openPage(page, `test/gallery/index.html#${name}`);
    else await openWindow(page, name);
    for (const what of values.tap) await tap(page, what);
    await page.waitForTimeout(Number(values.wait));
  } catch (error) {
    found.push(`${name}: ${error}`);
  }
  const file = `.build/shots/${(values.out ?? name).replace(/\W+/g, '-')}${size === USUAL_SIZE ? '' : `-${size}`}.png`;
  await page.screenshot({ path: file });
  console.log(file);
  for (const line of new Set(found)) console.error(line);
  failed ||= found.length > 0;
  await page.close();
}

async function tap(page: Page, what: string): Promise<void> {
  const [x, y] = what.split(',').map(Number);
  if (x >= 0 && y >= 0) await page.touchscreen.tap(x, y);
  else if (what.startsWith('@')) await send(page, what.slice(1));
  else await new Player(page, '/src/engine/Engine.ts').tap(what);
  await settle(page);
}

async function send(page: Page, what: string): Promise<void> {
  const [event, data] = what.split(/=(.*)/);
  const client = await moduleOf<typeof import('../test/gallery/openWindow')>(page, '/test/gallery/openWindow.ts');
  await client.evaluate(({ send }, [event, data]) => send(event, data && JSON.parse(data)), [event, data]);
}

async function openPage(page: Page, path: string): Promise<void> {
  await page.goto(`${sandbox.address}/${path}`);
  await page.waitForSelector('body[data-ready]', { timeout: 20_000 });
}

/** Logs a player in who has been here before, and opens the window in his game. */
async function openWindow(page: Page, name: string): Promise<void> {
  sandbox.world.createRole('刘备', 1);
  await page.addInitScript(() => localStorage.setItem('qzt_player', 'true'));
  await openPage(page, '');
  const client = await moduleOf<typeof import('../test/gallery/openWindow')>(page, '/test/gallery/openWindow.ts');
  await client.evaluate(({ openWindow }, window) => openWindow(window), name);
  await settle(page);
}

/** Waits until the page shows all that it needs. */
async function settle(page: Page): Promise<void> {
  const client = await moduleOf<typeof import('../test/gallery/settle')>(page, '/test/gallery/settle.ts');
  await client.evaluate(({ settle }) => settle());
}

/** A module as the page has it. */
function moduleOf<Module>(page: Page, path: string): Promise<JSHandle<Module>> {
  const load = (from: string): Promise<Module> => import(/* @vite-ignore */ from);
  return page.evaluateHandle(load, path) as Promise<JSHandle<Module>>;
}
