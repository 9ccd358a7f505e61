export const OFFLINE = '网络开小差了，请检查网络';

/** Shows an error over the whole page. A tap anywhere removes it and calls `retry`. */
export function showFailure(text: string, retry: () => void): Element {
  const cover = document.createElement('button');
  cover.className = 'failure';
  const message = document.createElement('span');
  message.textContent = text;
  const again = document.createElement('b');
  again.textContent = '重试';
  cover.append(message, again);
  cover.addEventListener('click', () => {
    cover.remove();
    retry();
  });
  document.body.append(cover);
  return cover;
}

/**
 * Tells the player that the network has failed, until he taps, the network is back, or he comes back to the page.
 * `retry` is called then. Phones cut a hidden page off from the network, so it isn't called while the page is hidden.
 */
export function showOffline(retry: () => void): void {
  const goOn = () => {
    if (document.hidden) return;
    window.removeEventListener('online', goOn);
    document.removeEventListener('visibilitychange', goOn);
    cover.remove();
    retry();
  };
  const cover = showFailure(OFFLINE, goOn);
  window.addEventListener('online', goOn);
  document.addEventListener('visibilitychange', goOn);
}
