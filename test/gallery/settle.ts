import { Engine, FRAME_TIME } from '#engine/Engine';
import { ResourceManager } from '#engine/res/ResourceManager';

/** Resolves when everything on the screen is loaded and drawn. Before that, it can't be tapped. */
export async function settle(): Promise<void> {
  await drawn();
  await ResourceManager.getInstance().settled();
  await drawn();
}

function drawn(): Promise<void> {
  return new Promise((done) => Engine.getInstance().clock.setTimeout(done, null, 2 * FRAME_TIME));
}
