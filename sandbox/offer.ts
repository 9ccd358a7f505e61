/*
 * Starts a sandbox for a person to play, on the first port that can be had, then sets up its game
 * and prints the addresses to open. Each try is a whole `openSandbox` call.
 */
import { RivalActs } from './game/rivals';
import { openSandbox } from './openSandbox';
import type { ServeOptions } from './serve';

/** Opens the stand-in for somebody to play, and says where. PORT names the port; otherwise 8000 or the next free one. */
export async function offer(options: Omit<ServeOptions, 'port'> = {}): Promise<void> {
  // Unset, 0 or not a number all count as no wish, so the search starts at 8000.
  const wanted = Number(process.env.PORT) || 0;
  for (let port = wanted || 8000; ; port++) {
    try {
      const { address, game } = await openSandbox({ ...options, port });
      game.rules(RivalActs).byThemselves = true;
      game.world.leadsNewcomers = true;
      game.world.choose({ start: 'new', guided: true });
      console.log(`open ${address}`);
      console.log(`     ${address}/?shell=app     inside of the native app`);
      console.log(`     ${address}/?shell=wechat  as a mini game`);
      console.log(`     ${address}/?start=late&gm with everything open, as a game master; also start=middle`);
      return;
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
      // Without a wish, 8000 being taken leads to 8001; a port asked for by name is never swapped
      // for another.
      if (!wanted) continue;
      console.error(`port ${port} is taken`);
      process.exit(1);
    }
  }
}
