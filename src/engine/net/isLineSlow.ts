/** In milliseconds. The first script has 250 KB, and usually comes much sooner. */
const USUAL = 4000;

/**
 * Whether the page's scripts have taken long to load. Then files that the player can do without should be loaded last.
 */
export function isLineSlow(): boolean {
  const files = performance.getEntriesByType?.('resource') ?? [];
  return files.some(({ name, duration }) => /\.js(\?|$)/.test(name) && duration > USUAL);
}
