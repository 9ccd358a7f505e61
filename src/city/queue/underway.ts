import type { Attempt } from '#core/wire/Attempt';
import { single } from '#engine/base/single';

/** What has been sent to shorten a job. */
interface SpeedUp {
  /** The `SpeedUpJob.id`. */
  readonly job: string;
  readonly seconds: number;
  readonly tid: number;
  readonly count: number;
  readonly request: Attempt<unknown>;
}

class Underway {
  speedUps: readonly SpeedUp[] = [];
}

/**
 * The speed-ups whose answers haven't come yet. Players use items in quick succession, so none waits for the one
 * before.
 */
export const speedUpsUnderway = (): readonly SpeedUp[] =>
  single(Underway).speedUps.filter(({ request }) => request.isWaiting);

export function noteSpeedUp(speedUp: SpeedUp): void {
  single(Underway).speedUps = [...speedUpsUnderway(), speedUp];
}

/** How many of these items will be gone once all answers have come. */
export const itemsUnderway = (tid: number): number =>
  speedUpsUnderway().reduce((sum, speedUp) => sum + (speedUp.tid === tid ? speedUp.count : 0), 0);
