import { GameStartView } from '#boot/start/GameStartView';
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';

/** What the player sees before the platform's login, on a page that has the game's files elsewhere. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  globalThis.gameCdnUrl = '';
  stage.addChild(new GameStartView());
}
