import type { IEventDispatcher } from '#engine/events/IEventDispatcher';
import type { PropLike } from '#ui/item/PropRow';

/** A goal on an event's page, with its awards. */
export interface Target {
  readonly id: number;
  readonly need: number;
  readonly awards: readonly PropLike[];
}

/** A target's state as the event's own messages number it. */
export class AwardGettedVo {
  constructor(
    readonly idGetted: number,
    public state: number,
  ) {}
}

/** The player's value that targets are compared with, and the events that tell of its changes. */
export interface Standing {
  readonly value: () => number;
  readonly source: () => IEventDispatcher;
  readonly changes: readonly string[];
}
