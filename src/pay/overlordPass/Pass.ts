import type { Signal } from '#core/bus/EventName';
import type { IEventDispatcher } from '#engine/events/IEventDispatcher';
import type { WindowName } from '#ui/window/windows';

/** What differs between the passes. They share their rules and windows. */
export interface Pass {
  /** The pass's `OPERATE_ACTIVITY_TYPE`. */
  readonly activity: number;
  /** The `SystemIconID` of its icon on the HUD. */
  readonly icon: number;
  /** The `MoneyType` of the coins that raise the pass's level. */
  readonly coin: number;
  /** The events after a change of tasks, payments or levels. */
  readonly events: { readonly tasks: Signal; readonly pay: Signal; readonly levels: Signal };
  /** The dispatcher and the event that tell of a change in the player's coins. */
  readonly coinChange: () => readonly [source: IEventDispatcher, type: string];
  readonly windows: { readonly main: WindowName; readonly levels: WindowName; readonly pay: WindowName };
  readonly texts: { readonly rules: number; readonly timeLeft: number };
  /** The URL of the picture at the top of the window. */
  readonly painting: () => string;
}
