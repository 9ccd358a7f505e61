import { opened } from '#test/game/timeFrames';

const OPENING = 'seconds from the tap on start to the open city';

export const limits = { [OPENING]: 4 };

/** The bench gets the whole client. The player taps on start as soon as `measure` runs. */
export const atLogin = true;
export const isSlowed = true;
export const start = 'late';

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const start = await new Promise<number>((tapped) => {
    window.addEventListener('pointerup', ({ timeStamp }) => tapped(timeStamp), { once: true, capture: true });
  });
  await opened();
  return { [OPENING]: (performance.now() - start) / 1000 };
}
