import { getDataXHR } from './getDataXHR';
import { page } from './page';

/** Asks for the tips that are shown while something loads. */
export function loadProgressTips(): void {
  getDataXHR(`resource/assets/progress_tips.json?v=${Math.random()}`, (text) => {
    page.progressTipsData = JSON.parse(text);
  });
}

/** One of the tips; empty before they are there. */
export function getProgressTipsdata(): string {
  const tips = page.progressTipsData ?? [];
  return tips[Math.floor(Math.random() * tips.length)] ?? '';
}
