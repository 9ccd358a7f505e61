import { request } from './http';
import { showOffline } from './showFailure';

/**
 * Reloads the page as soon as it can be reached. Without a network, the browser would show its error page, which has no
 * way back in an app.
 */
export async function onLocationReload(): Promise<void> {
  try {
    if (location.protocol !== 'file:') await request(location.href, checkServer, { method: 'HEAD' });
    location.reload();
  } catch {
    showOffline(onLocationReload);
  }
}

/** While the server is out of order, it would answer with an error page, which has no way back either. */
async function checkServer({ status }: Response): Promise<void> {
  // 501 only means that the server doesn't know this kind of request.
  if (status >= 500 && status !== 501) throw new Error(`HTTP ${status}`);
}
