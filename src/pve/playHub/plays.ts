import { type BusEvent, EventName } from '#core/bus/EventName';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';

const dots = new Map<number, () => boolean>();
/** The plays whose red dot is shown in the hub, but doesn't count for the HUD's button. */
export const quietPlays = new Set<number>();
/**
 * The events after which the red dots of plays are worked out again. The first one is sent for changes without an event
 * of their own.
 */
export const playDotEvents = new Set<BusEvent>([EventName.GAMEPANEL_RED_TIP]);

/** Registers the red dot of a function's play, and the events after which it may have changed. */
export function registerPlay(systemId: number, hasDot: () => boolean, ...on: BusEvent[]): void {
  dots.set(systemId, hasDot);
  for (const event of on) playDotEvents.add(event);
}

export const playWaits = (systemId: number): boolean =>
  SystemOpenManager.getInstance().isSystempOpen(systemId) && !!dots.get(systemId)?.();

export const anyPlayWaits = (): boolean => [...dots.keys()].some((id) => !quietPlays.has(id) && playWaits(id));
