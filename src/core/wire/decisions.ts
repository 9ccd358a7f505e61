import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { currentTap, tap } from '#engine/touch/tapping';

/** What the player has decided by a tap or by the answer to a question. */
export interface Decision {
  /** When he was shown what he decided on, on the engine's clock. */
  readonly seenAt: number;
  /** The tap that it all began with. The same tap asks the same question anew. */
  readonly tap: EngineTouchEvent | null;
}

class Decisions {
  /** The decision that is being carried out after a question. */
  agreed: Decision | null = null;
  /** The decision of the latest tap. */
  tapped: Decision | null = null;
}

/** The decision that is being carried out; null for what the game does by itself. */
export function currentDecision(): Decision | null {
  const decisions = single(Decisions);
  if (decisions.agreed) return decisions.agreed;
  const event = currentTap();
  if (event && decisions.tapped?.tap !== event) decisions.tapped = { seenAt: Clock.getInstance().now, tap: event };
  return event && decisions.tapped;
}

/** To be kept by what shows a question, and handed to `carryOut` with the answer. */
export const questionShown = (): Decision => ({
  seenAt: Clock.getInstance().now,
  tap: currentDecision()?.tap ?? null,
});

/** Runs something as part of a decision that was made before. */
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

/** Repeats the tap that the decision began with, if what was tapped is still there. */
export function tapAgain({ tap: event }: Decision): boolean {
  if (!event?.target.stage) return false;
  tap(event.target, event.stageX, event.stageY, event.touchPointID);
  return true;
}
