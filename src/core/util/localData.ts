import { StringUtil } from '../text/StringUtil';

/** The beginning of keys for data that belongs to the device and not to a player. */
export const DEVICE_KEY = 'sgh5';

/** The data stored on the device under this key; null if there is none or it can't be read. */
export function getLocalData<T = unknown>(key: string): T | null {
  try {
    return StringUtil.jsonToObj<T>(localStorage.getItem(key));
  } catch {
    // Some browsers don't allow access to stored data.
    return null;
  }
}

/** Stores an object or a list on the device. Other values are ignored. */
export function saveLocalData(key: string, value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  try {
    localStorage.setItem(key, JSON.stringify(value));
  } catch (reason) {
    console.warn(`${key} is not kept: ${reason}`);
  }
}
