/*
 * Loads the built client in one page, with a sandbox and a browser that are opened before the
 * tests and closed after them. The page counts as ready once its body carries `data-ready`; then a
 * single tap has to fetch one sound. At the end a sample of the screenshot's pixels shows whether
 * anything was drawn, and the collected complaints have to be empty.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSandbox, type Sandbox } from '#sandbox/openSandbox';
import { complaints, openBrowser } from '../../tools/browser';

let sandbox: Sandbox;
let browser: Browser;
beforeAll(async () => {
  sandbox = await openSandbox({ built: true });
  browser = await openBrowser();
});
afterAll(async () => {
  // Both are still undefined if `beforeAll` failed early, hence the `?.`.
  await browser?.close();
  await sandbox?.close();
});

test('the built client opens, draws its first screen and plays what is tapped', async () => {
  const page = await browser.newPage({ viewport: { width: 360, height: 780 }, deviceScaleFactor: 2, hasTouch: true });
  const found = complaints(page);
  const sounds: string[] = [];
  page.on('response', (response) => {
    if (response.url().includes('/sound/') && response.ok()) sounds.push(response.url());
  });
  await page.goto(sandbox.address);
  await page.waitForSelector('body[data-ready]');
  // A page taller than the design shows more of the stage below, where the buttons are.
  await page.touchscreen.tap(240, 780 - 118);
  await expect.poll(() => sounds.length).toBe(1);
  // With two device pixels per CSS pixel the screenshot is 720 by 1560, so about 11,200 pixels are
  // sampled. A blank or plainly filled page would give far fewer than 1000 different colours.
  expect(new Set(await colours(await page.screenshot())).size).toBeGreaterThan(1000);
  expect(found).toEqual([]);
});

/** Every hundredth pixel of a screenshot. */
async function colours(png: Buffer): Promise<number[]> {
  const { createCanvas, loadImage } = await import('@napi-rs/canvas');
  const image = await loadImage(png);
  const canvas = createCanvas(image.width, image.height);
  const pen = canvas.getContext('2d');
  pen.drawImage(image, 0, 0);
  // The four bytes of a pixel are read as one 32-bit number, so equal numbers mean equal colours.
  const pixels = new Uint32Array(pen.getImageData(0, 0, image.width, image.height).data.buffer);
  return [...pixels].filter((_, i) => i % 100 === 0);
}
