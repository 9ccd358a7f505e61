import { request } from './http';
import { showFailure } from './showFailure';

/**
 * Reloads the page as soon as it can be reached. Without a network, the browser would show its error page, which has no
 * way back in an app.
 */
export async function onLocationReload(): Promise<void> {
  try {
    if (location.protocol !== 'file:') await request(location.href, async () => {}, { method: 'HEAD' });
    location.reload();
  } catch {
    showFailure('网络开小差了，请检查网络', onLocationReload);
  }
}
