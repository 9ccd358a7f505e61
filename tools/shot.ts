// npm run shot -- NAME [--size 640x1386] [--tap X,Y]... [--wait MS]
// Opens a page of the gallery, the client itself for "client" (in the app for "client?shell=app"), or one of its
// windows for a name like "bag.BagView", taps where it is told to, and writes .build/shots/NAME.png.
import { parseArgs } from 'node:util';
import type { JSHandle, Page } from 'playwright-core';
import { openSandbox } from '#sandbox/openSandbox';
import { complaints, openBrowser } from './browser';

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '640x1136' },
    tap: { type: 'string', multiple: true, default: [] },
    wait: { type: 'string', default: '0' },
  },
});
const [width, height] = values.size.split('x').map(Number);
const sandbox = await openSandbox();
const browser = await openBrowser();
let failed = false;
for (const name of positionals) {
  const page = await browser.newPage({ viewport: { width, height } });
  const found = complaints(page);
  try {
    if (name.includes('.')) await openWindow(page, name);
    else if (name.startsWith('client')) await openPage(page, name.slice('client'.length));
    else await openPage(page, `test/gallery/index.html#${name}`);
    for (const tap of values.tap) {
      const [x, y] = tap.split(',').map(Number);
      await page.mouse.click(x, y);
      await settle(page);
    }
    await page.waitForTimeout(Number(values.wait));
  } catch (error) {
    found.push(`${name}: ${error}`);
  }
  const file = `.build/shots/${name.replace(/\W+/g, '-')}.png`;
  await page.screenshot({ path: file });
  console.log(file);
  for (const line of new Set(found)) console.error(line);
  failed ||= found.length > 0;
  await page.close();
}
await browser.close();
await sandbox.close();
process.exit(failed ? 1 : 0);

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
