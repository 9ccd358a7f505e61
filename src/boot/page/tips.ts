import { getDataXHR } from './getDataXHR';
import { page } from './page';

const TIP_TIME = 4000;

/** Loads the tips for loading screens. */
export function loadProgressTips(): void {
  getDataXHR(`resource/assets/progress_tips.json?v=${Math.random()}`, (text) => {
    page.progressTipsData = JSON.parse(text);
    showTip();
  });
}

/** Shows changing tips while the page's own loading bar is running. */
function showTip(): void {
  const line = typeof document === 'undefined' ? null : document.getElementById('txtTip');
  if (!line) return;
  line.textContent = getProgressTipsdata();
  setTimeout(showTip, TIP_TIME);
}

/** One of the tips; empty until they are loaded. */
export function getProgressTipsdata(): string {
  const tips = page.progressTipsData ?? [];
  return tips[Math.floor(Math.random() * tips.length)] ?? '';
}
