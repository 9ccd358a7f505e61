import { md5 } from './md5';

/** The pairs as `key=value`, joined by "&", in their order and without encoding. */
export function pairsText(pairs: Readonly<Record<string, unknown>>): string {
  return Object.entries(pairs)
    .map(([key, value]) => `${key}=${value ?? ''}`)
    .join('&');
}

/** The Unix time in whole seconds, which every service needs. */
export function unixTime(): number {
  return Math.floor(Date.now() / 1000);
}

/**
 * The address of a request to a web service. It contains the data, the Unix time in seconds, and a digest of both
 * together with the service's key.
 */
export function signedUrl(address: string, data: string, time: number, key: string): string {
  return `${address}?data=${encodeURIComponent(data)}&time=${time}&sign=${md5(`${data}${time}${key}`)}`;
}
