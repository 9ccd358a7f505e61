import type { Handler } from '../serve';

/** An address that can't be decoded is the asker's mistake, and would be taken for one of ours further on. */
export const refuseUnreadable: Handler = async ({ url = '' }, response) => {
  try {
    decodeURIComponent(new URL(url, 'http://page/').pathname);
    return false;
  } catch {
    response.writeHead(400).end();
    return true;
  }
};
