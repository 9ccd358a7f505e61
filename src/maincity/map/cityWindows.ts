import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Offers what can be built on an empty plot; `kind` is the one that the player has come for. */
export function showResBuildSelect(plotId: number, kind?: number): void {
  PopPanelManager.creatPanel('mainCity.ResBuildSelectView')?.open(plotId, kind);
}
