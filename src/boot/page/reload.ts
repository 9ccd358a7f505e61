import { request } from './http';
import { showFailure } from './showFailure';

/** Begins anew as soon as the page can be reached: what browsers show without a network is a dead end in an app. */
export async function onLocationReload(): Promise<void> {
  try {
    if (location.protocol !== 'file:') await request(location.href, async () => {}, { method: 'HEAD' });
    location.reload();
  } catch {
    showFailure('网络开小差了，请检查网络', onLocationReload);
  }
}
