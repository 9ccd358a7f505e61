import { Timer } from '#core/time/Timer';
import { showTopIcon } from './IconDots';

/** Removes an icon when its feature's time is over. The server sends no message at that moment. */
export function endIconWhenOver(icon: number, left: () => number): void {
  Timer.add(1, 0, icon, tick, null, icon, left);
}

function tick(_: false, [icon, left]: [number, () => number]): void {
  if (left() > 0) return;
  Timer.remove(icon, tick);
  showTopIcon(icon, false);
}
