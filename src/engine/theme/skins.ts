import type { Skin } from './Skin';

const skins = new Map<string, Skin>();

/** Makes a skin known under its name; a later one of the same name takes its place for what is built from then on. */
export function registerSkin(name: string, skin: Skin): void {
  skins.set(name, skin);
}

export function findSkin(name: string): Skin | null {
  return skins.get(name) ?? null;
}
