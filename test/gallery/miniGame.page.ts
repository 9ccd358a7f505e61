import { MiniGameView } from '#boot/miniGame/MiniGameView';
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';

/** The mini game, to be played from its rules to its end. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  stage.addChild(new MiniGameView());
}
