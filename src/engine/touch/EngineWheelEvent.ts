import type { DisplayObject } from '../display/DisplayObject';
import { EngineEvent } from '../events/EngineEvent';

/** The mouse wheel turned over the target. */
export class EngineWheelEvent extends EngineEvent {
  static readonly WHEEL = 'wheel';

  declare target: DisplayObject;

  constructor(
    readonly stageX: number,
    readonly stageY: number,
    /** About 100 for a notch; positive when turned towards the player, which scrolls down. */
    readonly delta: number,
  ) {
    super(EngineWheelEvent.WHEEL, true);
  }
}
