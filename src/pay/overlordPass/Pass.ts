import type { Signal } from '#core/bus/EventName';
import type { IEventDispatcher } from '#engine/events/IEventDispatcher';
import type { WindowName } from '#ui/window/windows';

/** What tells one pass from another; their rules and windows are the same. */
export interface Pass {
  /** Its `OPERATE_ACTIVITY_TYPE`. */
  readonly activity: number;
  /** The `SystemIconID` of its icon on the HUD. */
  readonly icon: number;
  /** The `MoneyType` that raises its level. */
  readonly coin: number;
  /** Sent when its tasks, payments or levels have changed. */
  readonly events: { readonly tasks: Signal; readonly pay: Signal; readonly levels: Signal };
  /** Who tells that the player has more of the coin, and by which event. */
  readonly coinChange: () => readonly [source: IEventDispatcher, type: string];
  readonly windows: { readonly main: WindowName; readonly levels: WindowName; readonly pay: WindowName };
  readonly texts: { readonly rules: number; readonly timeLeft: number };
  /** The address of the painting at the head of its window. */
  readonly painting: () => string;
}
