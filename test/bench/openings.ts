import { GameSocket } from '#core/wire/GameSocket';
import { onFault } from '#engine/base/fault';
import { BinarySocket } from '#engine/net/BinarySocket';
import { closeWindows, openAtOnce, waysToWindows } from '#test/game/allWindows';
import { PHONE } from '#test/game/phonePace';
import { opened, timeWork } from '#test/game/timeFrames';

/** When a window opens for the first time, no frame may take more milliseconds of script time than this. */
const LIMIT = 100;

/** One limit for each window. They are filled in by `measure`, since the windows are known only then. */
export const limits: Record<string, number> = {};
export const atLogin = true;
export const start = 'late';

/** Frames in which a window is made, drawn and filled, and shows the server's answer. */
const FRAMES = 6;

export async function measure(): Promise<Record<string, number>> {
  await opened();
  const answers = timeAnswers();
  const figures: Record<string, number> = {};
  // Some windows report a fault when they open without the data that other windows give them. It doesn't matter here.
  const before = onFault(() => {});
  for (const step of waysToWindows()) {
    const frames = await timeWork(
      (n) => n < FRAMES,
      (n) => n === 0 && openAtOnce(step),
    );
    const way = JSON.stringify(step);
    figures[way] = Math.max(...frames, ...answers());
    limits[way] = LIMIT;
    closeWindows();
  }
  onFault(before);
  return figures;
}

/** Returns a function that tells how long it took to handle each message since the function was last called. */
function timeAnswers(): () => number[] {
  const socket = GameSocket.getInstance();
  let times: number[] = [];
  let begun = 0;
  socket.addEventListener(BinarySocket.DATA, () => (begun = performance.now()), null, false, 1);
  socket.addEventListener(BinarySocket.DATA, () => times.push(PHONE * (performance.now() - begun)), null, false, -1);
  return () => {
    const last = times;
    times = [];
    return last;
  };
}
