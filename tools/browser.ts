import { existsSync } from 'node:fs';
import { type Browser, chromium, type Page } from 'playwright-core';

export async function openBrowser(): Promise<Browser> {
  const path = [process.env.CHROMIUM, '/usr/bin/chromium', '/usr/bin/google-chrome'].find((p) => p && existsSync(p));
  if (!path) throw new Error('no Chromium: install one, or name it in CHROMIUM');
  return chromium.launch({
    executablePath: path,
    args: [
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--autoplay-policy=no-user-gesture-required',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      // What is measured is the memory that is really kept.
      '--js-flags=--expose-gc',
      '--enable-precise-memory-info',
    ],
  });
}

/** Collects what the page complains of; a clean run leaves the list empty. */
export function complaints(page: Page): string[] {
  const found: string[] = [];
  page.on('pageerror', (error) => found.push(error.stack ?? String(error)));
  page.on('console', (message) => {
    if (message.type() === 'error') found.push(message.text());
  });
  return found;
}
