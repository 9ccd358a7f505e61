import { Clock } from '#engine/time/Clock';

const TRIES = 4;
const PAUSE = 1000;

/** Tries again when loading fails; the failure of the last try is the answer. */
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
