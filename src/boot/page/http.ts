import { shared } from '#engine/base/single';
import { fetchWhole } from '#engine/net/fetchWhole';

/** A request fails if nothing has come for this many milliseconds. */
const PATIENCE = 20_000;

class Network {
  /** The function for requests, which tests can replace. */
  fetch = fetchWhole;
}

/** The network access that the page and the login use for the web services. */
export const network = shared(Network);

/**
 * Sends a request, and returns what `read` makes of the answer. Rejects if the network fails or stays silent. Throws at
 * once if the address is invalid.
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
