import type { Handler } from '../serve';

/**
 * Refuses an address that can't be decoded. The handlers after this one would fail on it, which would look like a fault
 * of the server.
 */
export const refuseUnreadable: Handler = async ({ url = '' }, response) => {
  try {
    decodeURIComponent(new URL(url, 'http://page/').pathname);
    return false;
  } catch {
    response.writeHead(400).end();
    return true;
  }
};
