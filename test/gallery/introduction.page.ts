/*
 * Asks PopPanelManager for the panel by its name and opens it for the village; if no panel is
 * returned, nothing is opened.
 */
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';
import { FunIntroductionType } from '#ui/intro/FunIntroductionType';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** A function that is explained on several pages. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  PopPanelManager.creatPanel('FunIntroductionTabPanel')?.showPanel(FunIntroductionType.VILLAGE);
}
