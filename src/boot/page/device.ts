import { page } from './page';

const userAgent = () => globalThis.navigator?.userAgent.toLowerCase() ?? '';

export function isIos(): boolean {
  return /iphone|ipad|ipod/.test(userAgent());
}

function getUserBrowser(): string {
  const agent = userAgent();
  const has = (mark: string) => agent.includes(mark);
  if (has('micromessenger')) return 'micromessenger';
  if (has('msie') && !has('opera')) return 'IE';
  if (has('firefox')) return 'Firefox';
  if (has('chrome') && has('webkit') && has('mozilla')) return 'Chrome';
  if (has('opera')) return 'Opera';
  return has('webkit') ? 'Safari' : 'unKnow';
}

/** The phone's model if the app has reported it, or else the browser. */
export function getDeviceModel(): string {
  return page.device_model || getUserBrowser();
}

/**
 * Copies a text. This old method also works in old web views and on pages without https, where the new one is missing.
 */
export function copyToClipboard(text: string): void {
  const input = document.createElement('input');
  input.value = text;
  document.body.append(input);
  input.select();
  document.execCommand('Copy');
  input.remove();
}
