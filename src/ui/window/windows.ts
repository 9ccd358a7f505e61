import type { PopPanel } from './PopPanel';

/** All windows that are opened by their name, with their classes. Features add their windows in `register.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface Windows {}

export type WindowName = keyof Windows;

type WindowClass = new () => PopPanel;

const registered = new Map<string, WindowClass>();

/** Registers a window, so that other features can open it by its name: `registerWindow('bag.BagView', BagView)`. */
export function registerWindow<Name extends WindowName>(name: Name, Class: new () => Windows[Name]): void;
export function registerWindow(name: string, Class: WindowClass): void {
  registered.set(name, Class);
}

/** The class of a window. Null if its feature isn't loaded. */
export function windowClass(name: string): WindowClass | null {
  return registered.get(name) ?? null;
}

export function windowNames(): string[] {
  return [...registered.keys()];
}
