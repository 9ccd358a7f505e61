import { page } from './page';

/** The value of that name in the start query, whatever its case; null when it isn't there. */
export function getQueryString(name: string): string | null {
  const [, value] = new RegExp(`(?:^|&)${name}=([^&]*)`, 'i').exec(page.windowLocationStr) ?? [];
  return value === undefined ? null : unescaped(value);
}

/** Gives the client all pairs of the start query, their values as they stand there. */
export function getQueryStringList(): void {
  if (!page.parameters) return;
  const pairs = page.windowLocationStr.split('&').map((pair) => pair.split('='));
  page.parameters.indexParameters = Object.fromEntries(pairs.map(([key, value = '']) => [key, value]));
}

function unescaped(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
