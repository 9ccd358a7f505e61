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
    const again = () => {
      window.removeEventListener('online', again);
      document.removeEventListener('visibilitychange', again);
      message.remove();
      void onLocationReload();
    };
    const message = showFailure('网络开小差了，请检查网络', again);
    // Phones cut a hidden page off from the network, which often works again when the player comes back.
    window.addEventListener('online', again);
    document.addEventListener('visibilitychange', again);
  }
}
