import { page } from './page';

/** Milliseconds a percent: slow enough to creep on while nothing new is known. */
const PACE = 200;

let creeping: ReturnType<typeof setInterval> | undefined;

const element = (id: string) => (typeof document === 'undefined' ? null : document.getElementById(id));

/** Moves the page's own loading bar, in percent: it jumps to where it was going before, creeps on from there, and never goes back. */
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

/** The client has something to show by itself, and the cover fades from it. */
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
