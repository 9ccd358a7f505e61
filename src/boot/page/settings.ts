import type { LevelName } from './levels';

/** The operator's settings for this page. The build writes them into the page itself and not into a script. */
export interface PageSettings {
  readonly level: LevelName;
  /** The pairs that a page would otherwise read from its address. */
  readonly query: string;
  /** Logs developers in without an app. */
  readonly login?: { readonly uid: string; readonly key: string };
  /**
   * The build's name for error reports. It isn't part of a script, since players would have to load that again for
   * every build.
   */
  readonly build?: string;
}

export const SETTINGS_ID = 'settings';

export function readSettings(): PageSettings {
  return JSON.parse(document.getElementById(SETTINGS_ID)?.textContent ?? '');
}
