import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { bringMuster } from './MusterPanel';

/** A main window with tabs and a list. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  bringMuster();
  PopPanelManager.creatPanel('muster.MusterPanel', true)?.addTabBtnBubbleByIndex(1);
}
