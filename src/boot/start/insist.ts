import { Clock } from '#engine/time/Clock';

const TRIES = 4;
const PAUSE = 1000;

/** Calls `load` again if it fails. If the last attempt fails too, its error is thrown. */
export async function insist<T>(load: () => Promise<T>): Promise<T> {
  for (let tries = 1; ; tries++) {
    try {
      return await load();
    } catch (error) {
      if (tries === TRIES) throw error;
      console.warn(`loading fails: ${error}`);
      await new Promise<void>((again) => Clock.getInstance().setTimeout(again, null, PAUSE));
    }
  }
}
