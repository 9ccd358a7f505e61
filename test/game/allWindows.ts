// For the benches that open every window there is.
import { LayerManager } from '#core/app/LayerManager';
import { playStep } from '#test/tour/playStep';
import type { Step, Visit } from '#test/tour/Visit';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { windowNames } from '#ui/window/windows';

const visits = import.meta.glob<{ default: Visit[] }>('/src/**/visits.ts', { eager: true });

/** Steps that open all registered windows, then those that only open by an event or with data. */
export function waysToWindows(): Step[] {
  const steps = Object.values(visits).flatMap(({ default: all }) => all.flatMap(({ steps }) => steps));
  const shortcuts = steps.filter((step) => (typeof step === 'string' ? step.startsWith('@OPEN') : 'open' in step));
  const distinct = new Map(shortcuts.map((step) => [JSON.stringify(step), step]));
  return [...windowNames().map((name) => ({ open: name })), ...distinct.values()];
}

export function openAtOnce(step: Step): void {
  // Only what a step does at once is measured. So its pauses never end.
  playStep(step, () => new Promise(() => {})).catch(() => {});
}

export function closeWindows(): void {
  PopPanelManager.getInstance().closeAll();
  const { popLayer, subPopLayer, topPopLayer } = LayerManager;
  for (const layer of [popLayer, subPopLayer, topPopLayer]) layer.removeChildren();
}
