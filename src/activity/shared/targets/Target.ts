import type { IEventDispatcher } from '#engine/events/IEventDispatcher';
import type { PropLike } from '#ui/item/PropRow';

/** A goal with its awards, as an event's page lists it. */
export interface Target {
  readonly id: number;
  readonly need: number;
  readonly awards: readonly PropLike[];
}

/** A target's state, in the numbers of its own event. */
export class AwardGettedVo {
  constructor(
    readonly idGetted: number,
    public state: number,
  ) {}
}

/** Something of the player's that targets ask for, and where its changes are heard. */
export interface Standing {
  readonly value: () => number;
  readonly source: () => IEventDispatcher;
  readonly changes: readonly string[];
}
