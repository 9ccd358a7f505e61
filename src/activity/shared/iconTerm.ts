import { Timer } from '#core/time/Timer';
import { showTopIcon } from './IconDots';

/** Takes an icon away once its feature has no seconds left, which no message tells. */
export function endIconWhenOver(icon: number, left: () => number): void {
  Timer.add(1, 0, icon, tick, null, icon, left);
}

function tick(_: false, [icon, left]: [number, () => number]): void {
  if (left() > 0) return;
  Timer.remove(icon, tick);
  showTopIcon(icon, false);
}
