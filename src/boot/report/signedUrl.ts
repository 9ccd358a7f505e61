import { md5 } from './md5';

/** The pairs as `key=value` joined by "&", in their order and as they are. */
export function pairsText(pairs: Readonly<Record<string, unknown>>): string {
  return Object.entries(pairs)
    .map(([key, value]) => `${key}=${value ?? ''}`)
    .join('&');
}

/** The time in whole seconds, as every service wants it. */
export function unixTime(): number {
  return Math.floor(Date.now() / 1000);
}

/** How the web services are asked: the data, a Unix time in seconds, and a digest of both and the service's key. */
export function signedUrl(address: string, data: string, time: number, key: string): string {
  return `${address}?data=${encodeURIComponent(data)}&time=${time}&sign=${md5(`${data}${time}${key}`)}`;
}
