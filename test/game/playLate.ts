import { enterWorld } from './startClient';
import type { Touchable } from './TestGame';

/** Plays late in the game, after these words of the console; `tap` taps one place after the other, as windows open. */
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
