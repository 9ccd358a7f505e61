import type { PopPanel } from './PopPanel';

export type WindowClass = new () => PopPanel;

const registered = new Map<string, WindowClass>();

/** Brings a window that others open by its name: `registerWindow('bag.BagView', BagView)`. */
export function registerWindow(name: string, Class: WindowClass): void {
  registered.set(name, Class);
}

/** Null for the windows of a feature that isn't there. */
export function windowClass(name: string): WindowClass | null {
  return registered.get(name) ?? null;
}
