import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { DetailKind } from '../detail/levelTables';

/** Opens the choice of buildings for an empty plot. `kind` is selected first. */
export function showResBuildSelect(plotId: number, kind?: number): void {
  PopPanelManager.creatPanel('mainCity.ResBuildSelectView')?.open(plotId, kind);
}

/** Opens the list of what each level of a building brings. */
export function showDetails(kind: DetailKind, buildId: number): void {
  PopPanelManager.creatPanel(`mainCity.${kind}BuildDetailView`)?.open(buildId);
}
