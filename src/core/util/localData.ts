import { StringUtil } from '../text/StringUtil';

/** Begins the key of what belongs to the device and not to a player. */
export const DEVICE_KEY = 'sgh5';

/** What the device has kept under the key; null when that is nothing or can't be read. */
export function getLocalData<T = unknown>(key: string): T | null {
  try {
    return StringUtil.jsonToObj<T>(localStorage.getItem(key));
  } catch {
    // A browser that keeps nothing may refuse even to be asked.
    return null;
  }
}

/** Keeps an object or a list; anything else changes nothing. */
export function saveLocalData(key: string, value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  try {
    localStorage.setItem(key, JSON.stringify(value));
  } catch (reason) {
    console.warn(`${key} is not kept: ${reason}`);
  }
}
