import type { LevelName } from './levels';

/** What the operator has decided for this page. The build writes it into the page itself, not into a script. */
export interface PageSettings {
  readonly level: LevelName;
  /** The pairs that a page would otherwise read from its address. */
  readonly query: string;
  /** Logs developers in without an app. */
  readonly login?: { readonly uid: string; readonly key: string };
  /** Names the build in reports of errors. Not part of a script, which players would load anew for it. */
  readonly build?: string;
}

export const SETTINGS_ID = 'settings';

export function readSettings(): PageSettings {
  return JSON.parse(document.getElementById(SETTINGS_ID)?.textContent ?? '');
}
