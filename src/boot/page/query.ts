import { page } from './page';

/** The value of a name in the start query, ignoring upper and lower case. Null if it is missing. */
export function getQueryString(name: string): string | null {
  const [, value] = new RegExp(`(?:^|&)${name}=([^&]*)`, 'i').exec(page.windowLocationStr) ?? [];
  return value === undefined ? null : unescaped(value);
}

/** Stores all pairs of the start query for the client, with their values unchanged. */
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
