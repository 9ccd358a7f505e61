import { Engine, FRAME_TIME } from '#engine/Engine';
import { ResourceManager } from '#engine/res/ResourceManager';

/** Resolves when the screen shows all that it needs. Only what has been drawn can be looked at and tapped. */
export async function settle(): Promise<void> {
  await drawn();
  await ResourceManager.getInstance().settled();
  await drawn();
}

function drawn(): Promise<void> {
  return new Promise((done) => Engine.getInstance().clock.setTimeout(done, null, 2 * FRAME_TIME));
}
