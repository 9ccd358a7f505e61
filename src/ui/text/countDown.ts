import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import type { Label } from './Label';

type Write = (seconds: number) => string;

/**
 * Shows the time that is left until `end` (in seconds of the server's time), and calls back when it is over. The
 * countdown stops when the label leaves the stage, so start it each time the view is shown. Stop it before a label is
 * returned to the pool.
 */
export function countDown(
  label: Label,
  end: number,
  write: Write = (seconds) => TimeUtil.getTimeStrBySeconds(seconds),
  over?: () => void,
): void {
  // The text is updated twice a second. With one update a second, some numbers would be shown longer than others.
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
