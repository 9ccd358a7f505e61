import type { PopPanel } from './PopPanel';

/** Every window that is opened by name, with its class. Features add theirs in their `register.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface Windows {}

export type WindowName = keyof Windows;

type WindowClass = new () => PopPanel;

const registered = new Map<string, WindowClass>();

/** Brings a window that others open by its name: `registerWindow('bag.BagView', BagView)`. */
export function registerWindow<Name extends WindowName>(name: Name, Class: new () => Windows[Name]): void;
export function registerWindow(name: string, Class: WindowClass): void {
  registered.set(name, Class);
}

/** Null for the windows of a feature that isn't there. */
export function windowClass(name: string): WindowClass | null {
  return registered.get(name) ?? null;
}

export function windowNames(): string[] {
  return [...registered.keys()];
}
