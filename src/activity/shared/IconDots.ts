import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';

/**
 * The red dots of the HUD's icons at the top right. Some features report every second, so only changes are passed on to
 * the HUD.
 */
export class IconDots {
  private readonly lit = new Set<number>();

  set(icon: number, isLit: boolean): void {
    if (isLit === this.lit.has(icon)) return;
    if (isLit) {
      this.lit.add(icon);
      this.repeat(icon);
    } else {
      this.lit.delete(icon);
      GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, icon);
    }
  }

  /** Call this when an icon appears. The HUD drops a dot if its icon isn't there yet. */
  repeat(icon: number): void {
    if (this.lit.has(icon)) GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: icon });
  }
}

export function showTopIcon(icon: number, isShown: boolean): void {
  GameDispatcher.send(isShown ? EventName.ADD_RIGHT_TOP_ICON : EventName.REMOVE_RIGHT_TOP_ICON, icon);
}
