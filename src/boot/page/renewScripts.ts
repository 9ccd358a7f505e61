import { request } from './http';

/**
 * Loads the program's scripts again without the browser's cache. Otherwise a reloaded page would get a damaged script
 * from there again.
 */
export async function renewScripts(): Promise<void> {
  const files = performance.getEntriesByType('resource').map(({ name }) => name);
  const scripts = files.filter((file) => /\.js(\?|$)/.test(file));
  await Promise.allSettled(scripts.map((script) => request(script, async () => {}, { cache: 'reload' })));
}
