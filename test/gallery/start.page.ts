import { GameStartView } from '#boot/start/GameStartView';
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';

/** The screen before the platform's login, on a page whose game files are on another server. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  globalThis.gameCdnUrl = '';
  stage.addChild(new GameStartView());
}
