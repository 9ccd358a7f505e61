import { LayerManager } from '#core/app/LayerManager';
import { GameSocket } from '#core/wire/GameSocket';
import { onFault } from '#engine/base/fault';
import { BinarySocket } from '#engine/net/BinarySocket';
import { opened, timeWork } from '#test/game/timeFrames';
import { playStep } from '#test/tour/playStep';
import type { Step, Visit } from '#test/tour/Visit';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { windowNames } from '#ui/window/windows';

const SLOWEST = 'the window that opens slowest, for the first time';

/** Milliseconds of script without a break. */
export const limits = { [SLOWEST]: 100 };
export const atLogin = true;
export const start = 'late';

/** In which the server answers, and what it says is shown. */
const FRAMES = 3;
const NAMED = 10;

const visits = import.meta.glob<{ default: Visit[] }>('/src/**/visits.ts', { eager: true });

export async function measure(): Promise<Record<string, number>> {
  await opened();
  const answers = timeAnswers();
  const windows = PopPanelManager.getInstance();
  const times: { way: string; time: number }[] = [];
  // Some windows are of no use without what others open them with, and say so.
  const before = onFault(() => {});
  for (const step of ways()) {
    const frames = await timeWork(
      (n) => n < FRAMES,
      (n) => n === 0 && open(step),
    );
    times.push({
      way: typeof step === 'string' ? step : JSON.stringify(step),
      time: Math.max(...frames, ...answers()),
    });
    windows.closeAll();
    for (const layer of [LayerManager.popLayer, LayerManager.subPopLayer]) layer.removeChildren();
  }
  onFault(before);
  times.sort((a, b) => b.time - a.time);
  const slowest = times.slice(0, NAMED).map(({ way, time }) => [way, time]);
  return { [SLOWEST]: times[0].time, ...Object.fromEntries(slowest) };
}

/** All registered windows, then those that only open from the bus, or with something to show. */
function ways(): Step[] {
  const steps = Object.values(visits).flatMap(({ default: all }) => all.flatMap(({ steps }) => steps));
  const shortcuts = steps.filter((step) => (typeof step === 'string' ? step.startsWith('@OPEN') : 'open' in step));
  const distinct = new Map(shortcuts.map((step) => [JSON.stringify(step), step]));
  return [...windowNames().map((name) => ({ open: name })), ...distinct.values()];
}

function open(step: Step): void {
  // What it does at once is all that counts here; it would then wait for frames.
  playStep(step, () => new Promise(() => {})).catch(() => {});
}

/** The answer gives how long the messages since it was last asked have taken. */
function timeAnswers(): () => number[] {
  const socket = GameSocket.getInstance();
  let times: number[] = [];
  let begun = 0;
  socket.addEventListener(BinarySocket.DATA, () => (begun = performance.now()), null, false, 1);
  socket.addEventListener(BinarySocket.DATA, () => times.push(performance.now() - begun), null, false, -1);
  return () => {
    const last = times;
    times = [];
    return last;
  };
}
