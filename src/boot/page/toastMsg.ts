/** Milliseconds for which a message is shown. */
const SHOWN = 2500;

/** Shows a short message over the page. This also works before the engine is running. */
export function toastMsg(text: string): void {
  if (typeof document === 'undefined') return;
  const toast = document.createElement('div');
  toast.className = 'toast';
  toast.textContent = text;
  document.body.append(toast);
  setTimeout(() => toast.remove(), SHOWN);
}
