import { tellAbsent } from '#ui/message/leadTo';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { WindowName, Windows } from '#ui/window/windows';

/** A window of the city's; the player is told when this client hasn't got it. */
export function cityWindow<Name extends Extract<WindowName, `mainCity.${string}`>>(name: Name): Windows[Name] | null {
  const window = PopPanelManager.creatPanel(name);
  if (!window) tellAbsent();
  return window;
}

/** Offers what can be built on an empty plot; `kind` is the one that the player has come for. */
export function showResBuildSelect(plotId: number, kind?: number): void {
  cityWindow('mainCity.ResBuildSelectView')?.open(plotId, kind);
}
