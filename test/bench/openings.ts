import { GameSocket } from '#core/wire/GameSocket';
import { onFault } from '#engine/base/fault';
import { BinarySocket } from '#engine/net/BinarySocket';
import { closeWindows, openAtOnce, waysToWindows } from '#test/game/allWindows';
import { PHONE } from '#test/game/phonePace';
import { opened, timeWork } from '#test/game/timeFrames';

const SLOWEST = 'the window that opens slowest, for the first time';

/** Milliseconds of script without a break. */
export const limits = { [SLOWEST]: 100 };
export const atLogin = true;
export const start = 'late';

/** In which the window is made, drawn and filled, the server answers, and what it says is shown. */
const FRAMES = 6;
const NAMED = 10;

export async function measure(): Promise<Record<string, number>> {
  await opened();
  const answers = timeAnswers();
  const times: { way: string; time: number }[] = [];
  // Some windows are of no use without what others open them with, and say so.
  const before = onFault(() => {});
  for (const step of waysToWindows()) {
    const frames = await timeWork(
      (n) => n < FRAMES,
      (n) => n === 0 && openAtOnce(step),
    );
    times.push({
      way: typeof step === 'string' ? step : JSON.stringify(step),
      time: Math.max(...frames, ...answers()),
    });
    closeWindows();
  }
  onFault(before);
  times.sort((a, b) => b.time - a.time);
  const slowest = times.slice(0, NAMED).map(({ way, time }) => [way, time]);
  return { [SLOWEST]: times[0].time, ...Object.fromEntries(slowest) };
}

/** The answer gives how long the messages since it was last asked have taken. */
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
