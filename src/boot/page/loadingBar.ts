import { page } from './page';

/** Milliseconds per percent. This is slow, so that the bar still moves while no progress is reported. */
const PACE = 200;

let creeping: ReturnType<typeof setInterval> | undefined;

const element = (id: string) => (typeof document === 'undefined' ? null : document.getElementById(id));

/**
 * Reports progress to the page's own loading bar, in percent. The bar jumps to its last goal and moves slowly to the
 * new one. It never goes back.
 */
export function setLoadingProgress(percent: number): void {
  if (!element('loading')) return;
  clearInterval(creeping);
  page.curLoadingProgress = page.loadingProgress;
  page.loadingProgress = Math.max(percent, page.loadingProgress);
  show();
  creeping = setInterval(() => {
    if (page.curLoadingProgress >= page.loadingProgress) {
      clearInterval(creeping);
      return;
    }
    page.curLoadingProgress++;
    show();
  }, PACE);
}

/** Fades out the page's loading screen. Call this when the client can show something. */
export function hideLoading(): void {
  const cover = element('loading');
  cover?.classList.add('gone');
  cover?.addEventListener('animationend', () => cover.remove());
  clearInterval(creeping);
}

function show(): void {
  const bar = element('txtBar');
  if (!bar) return;
  bar.textContent = `${Math.floor(page.curLoadingProgress)}%`;
  bar.style.setProperty('--loaded', bar.textContent);
}
