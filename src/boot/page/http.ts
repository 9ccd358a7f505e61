import { shared } from '#engine/base/single';
import { fetchWhole } from '#engine/net/fetchWhole';

/** Milliseconds without a word after which nobody believes in an answer any more. */
const PATIENCE = 20_000;

class Network {
  /** Tests put their own in place of the browser's. */
  fetch = fetchWhole;
}

/** How the page and the login reach the web services. */
export const network = shared(Network);

/**
 * Asks, and reads the answer as `read` does. Fails when the network does or falls silent; throws at once when
 * the address is none.
 */
export function request<T>(url: string, read: (response: Response) => Promise<T>, options?: RequestInit): Promise<T> {
  const address = new URL(url, globalThis.location?.href ?? 'http://localhost/').href;
  return ask(address, read, options);
}

async function ask<T>(url: string, read: (response: Response) => Promise<T>, options?: RequestInit): Promise<T> {
  const controller = new AbortController();
  let limit: ReturnType<typeof setTimeout> | undefined;
  const heard = () => {
    clearTimeout(limit);
    limit = setTimeout(() => controller.abort(), PATIENCE);
  };
  heard();
  try {
    return await read(await network.fetch(url, { ...options, signal: controller.signal }, heard));
  } finally {
    clearTimeout(limit);
  }
}
