import { getDataXHR } from './getDataXHR';
import { page } from './page';

const TIP_TIME = 4000;

/** Asks for the tips that are shown while something loads. */
export function loadProgressTips(): void {
  getDataXHR(`resource/assets/progress_tips.json?v=${Math.random()}`, (text) => {
    page.progressTipsData = JSON.parse(text);
    showTip();
  });
}

/** Gives the player something to read as long as the page's own bar runs. */
function showTip(): void {
  const line = typeof document === 'undefined' ? null : document.getElementById('txtTip');
  if (!line) return;
  line.textContent = getProgressTipsdata();
  setTimeout(showTip, TIP_TIME);
}

/** One of the tips; empty before they are there. */
export function getProgressTipsdata(): string {
  const tips = page.progressTipsData ?? [];
  return tips[Math.floor(Math.random() * tips.length)] ?? '';
}
