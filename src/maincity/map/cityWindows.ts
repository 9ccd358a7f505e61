import { tellAbsent } from '#ui/message/leadTo';
import type { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** A window of the city's; the player is told when this client hasn't got it. */
export function cityWindow<Panel extends PopPanel = PopPanel>(name: string): Panel | null {
  const window = PopPanelManager.creatPanel<Panel>(`mainCity.${name}`);
  if (!window) tellAbsent();
  return window;
}

/** Offers what can be built on an empty plot; `kind` is the one that the player has come for. */
export function showResBuildSelect(plotId: number, kind?: number): void {
  cityWindow<PopPanel & { open(plotId: number, kind?: number): void }>('ResBuildSelectView')?.open(plotId, kind);
}
