import { type BusEvent, EventName } from '#core/bus/EventName';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';

const dots = new Map<number, () => boolean>();
/** The plays whose dot shows in the hub, and not on the HUD's button. */
export const quietPlays = new Set<number>();
/** The HUD's button is told of every change, also of one that no event of the play's own stands for. */
export const playDotEvents = new Set<BusEvent>([EventName.GAMEPANEL_RED_TIP]);

/** Brings the red dot of the play that stands for a function, and the events after which it may have changed. */
export function registerPlay(systemId: number, hasDot: () => boolean, ...on: BusEvent[]): void {
  dots.set(systemId, hasDot);
  for (const event of on) playDotEvents.add(event);
}

export const playWaits = (systemId: number): boolean =>
  SystemOpenManager.getInstance().isSystempOpen(systemId) && !!dots.get(systemId)?.();

export const anyPlayWaits = (): boolean => [...dots.keys()].some((id) => !quietPlays.has(id) && playWaits(id));
