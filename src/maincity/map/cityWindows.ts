import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { DetailKind } from '../detail/levelTables';

/** Offers what can be built on an empty plot; `kind` is the one that the player has come for. */
export function showResBuildSelect(plotId: number, kind?: number): void {
  PopPanelManager.creatPanel('mainCity.ResBuildSelectView')?.open(plotId, kind);
}

/** What each level of a building brings. */
export function showDetails(kind: DetailKind, buildId: number): void {
  PopPanelManager.creatPanel(`mainCity.${kind}BuildDetailView`)?.open(buildId);
}
