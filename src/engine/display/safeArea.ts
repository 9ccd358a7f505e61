/** The heights that the device's notch and its home bar cover, in CSS pixels. */
export function safeArea(): { top: number; bottom: number } {
  // These values can only be read with a CSS style.
  const probe = document.body.appendChild(document.createElement('div'));
  probe.style.cssText = 'position:fixed;padding:env(safe-area-inset-top) 0 env(safe-area-inset-bottom)';
  const { paddingTop, paddingBottom } = getComputedStyle(probe);
  probe.remove();
  return { top: Number.parseFloat(paddingTop) || 0, bottom: Number.parseFloat(paddingBottom) || 0 };
}
