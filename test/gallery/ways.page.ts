import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';
import { GetWayPanel } from '#ui/reward/GetWayPanel';

/** More ways to get something than there is room for. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  GetWayPanel.show([1, 2, 3, 4, 5]);
}
