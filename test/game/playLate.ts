import { enterWorld } from './startClient';
import type { Touchable } from './TestGame';

/**
 * Enters the world late in the game and runs these GM commands. The returned `tap` taps places one after the other, and
 * leaves each the time to open its window.
 */
export async function playLate(...commands: string[]) {
  const game = await enterWorld({ start: 'late', gm: true });
  for (const command of commands) game.server.gm(command);
  await game.run();
  const tap = async (...places: Touchable[]) => {
    await game.run(400);
    await game.tapAll(places, 400);
  };
  return { game, tap };
}
