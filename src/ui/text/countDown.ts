import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import type { Label } from './Label';

type Write = (seconds: number) => string;

/**
 * Lets a label count down to a moment in the server's seconds and calls back once that has come. It ends when the
 * label has left the stage, so start it whenever the view is shown. A label from the pool has to be stopped first.
 */
export function countDown(
  label: Label,
  end: number,
  write: Write = (seconds) => TimeUtil.getTimeStrBySeconds(seconds),
  over?: () => void,
): void {
  // Twice a second, or the numbers would come at uneven intervals.
  Timer.add(1, 0, label, tick, null, label, end, write, over);
  show(label, end, write);
}

export function stopCountDown(label: Label): void {
  Timer.remove(label, tick);
}

function tick(_: false, [label, end, write, over]: [Label, number, Write, (() => void)?]): void {
  const left = label.stage ? show(label, end, write) : 0;
  if (left > 0) return;
  stopCountDown(label);
  if (label.stage) over?.();
}

function show(label: Label, end: number, write: Write): number {
  const left = Math.max(0, Math.ceil(end - GameManager.getInstance().clientTime));
  label.htmlText = write(left);
  return left;
}
