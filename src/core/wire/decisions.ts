import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { currentTap, tap } from '#engine/touch/tapping';

/** A decision of the player, made by a tap or by answering a question. */
export interface Decision {
  /** When the player saw what he decided about, on the engine's clock. */
  readonly seenAt: number;
  /** The tap with which this began. Repeating it asks the same question again. */
  readonly tap: EngineTouchEvent | null;
  /** The player has read what he decided about, in a question. */
  readonly isRead?: boolean;
}

class Decisions {
  /** The decision that was passed to `runAs`, while its function is running. */
  agreed: Decision | null = null;
  /** The decision of the last tap. */
  tapped: Decision | null = null;
  /** When the last question was shown. */
  askedAt = Number.NEGATIVE_INFINITY;
}

/** The decision that is being carried out now; null if the game is acting by itself. */
export function currentDecision(): Decision | null {
  const decisions = single(Decisions);
  if (decisions.agreed) return decisions.agreed;
  const event = currentTap();
  // The decision counts from the start of the touch. When the finger is already down, the player can't react to a
  // change any more.
  if (event && decisions.tapped?.tap !== event) decisions.tapped = { seenAt: event.begunAt, tap: event };
  return event && decisions.tapped;
}

/** Call this when a question is shown. Keep the result, and pass it to `carryOut` with the player's answer. */
export function questionShown(): Decision {
  const { now } = Clock.getInstance();
  single(Decisions).askedAt = now;
  return { seenAt: now, tap: currentDecision()?.tap ?? null, isRead: true };
}

/** Whether a question was shown at this time or later. If so, the second tap of a double tap would answer it unread. */
export const isAskedSince = (time: number): boolean => single(Decisions).askedAt >= time;

/** Runs a function as part of an earlier decision. */
export function runAs(decision: Decision | null, run: () => void): void {
  const decisions = single(Decisions);
  const outer = decisions.agreed;
  decisions.agreed = decision;
  try {
    run();
  } finally {
    decisions.agreed = outer;
  }
}

/** Repeats the tap with which the decision began, if the player could still tap that object. */
export function tapAgain({ tap: event }: Decision): boolean {
  if (!event?.target.stage || isHidden(event.target)) return false;
  tap(event.target, event.stageX, event.stageY, event.touchPointID, event.begunAt);
  return true;
}

const isHidden = ({ visible, parent }: DisplayObject): boolean => !visible || (parent !== null && isHidden(parent));
