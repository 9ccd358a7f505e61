// npm run shot -- NAME [--size 640x1386] [--tap X,Y]... [--wait MS]
// Opens a page of the gallery, or the client itself for "client" (in the app for "client?shell=app"), taps where it is told to, and writes .build/shots/NAME.png.
import { parseArgs } from 'node:util';
import { openSandbox } from '#sandbox/openSandbox';
import { complaints, openBrowser } from './browser';

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '640x1136' },
    tap: { type: 'string', multiple: true, default: [] },
    wait: { type: 'string', default: '200' },
  },
});
const [width, height] = values.size.split('x').map(Number);
const sandbox = await openSandbox();
const browser = await openBrowser();
let failed = false;
for (const name of positionals) {
  const page = await browser.newPage({ viewport: { width, height } });
  const found = complaints(page);
  await page.goto(
    name.startsWith('client')
      ? `${sandbox.address}/${name.slice('client'.length)}`
      : `${sandbox.address}/test/gallery/index.html#${name}`,
  );
  await page
    .waitForSelector('body[data-ready]', { timeout: 20_000 })
    .catch(() => found.push(`"${name}" never got ready`));
  for (const tap of values.tap) {
    const [x, y] = tap.split(',').map(Number);
    await page.mouse.click(x, y);
    await page.waitForTimeout(100);
  }
  await page.waitForTimeout(Number(values.wait));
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
