/** The CSS pixels of the page that the device keeps for its notch and its home bar. */
export function safeArea(): { top: number; bottom: number } {
  // Only a style can ask for them.
  const probe = document.body.appendChild(document.createElement('div'));
  probe.style.cssText = 'position:fixed;padding:env(safe-area-inset-top) 0 env(safe-area-inset-bottom)';
  const { paddingTop, paddingBottom } = getComputedStyle(probe);
  probe.remove();
  return { top: Number.parseFloat(paddingTop) || 0, bottom: Number.parseFloat(paddingBottom) || 0 };
}
