import { request } from './http';

/** Fetches the program's scripts past the browser's cache, from which a new page would get a damaged one again. */
export async function renewScripts(): Promise<void> {
  const files = performance.getEntriesByType('resource').map(({ name }) => name);
  const scripts = files.filter((file) => /\.js(\?|$)/.test(file));
  await Promise.allSettled(scripts.map((script) => request(script, async () => {}, { cache: 'reload' })));
}
