/** Milliseconds that a player needs to read a few words. */
const SHOWN = 2500;

/** Shows a few words over the page, with or without an engine. */
export function toastMsg(text: string): void {
  if (typeof document === 'undefined') return;
  const toast = document.createElement('div');
  toast.className = 'toast';
  toast.textContent = text;
  document.body.append(toast);
  setTimeout(() => toast.remove(), SHOWN);
}
