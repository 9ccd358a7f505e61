import type { DisplayObject } from '../display/DisplayObject';
import { EngineEvent } from '../events/EngineEvent';

/** Sent when the mouse wheel is turned over the target. */
export class EngineWheelEvent extends EngineEvent {
  static readonly WHEEL = 'wheel';

  declare target: DisplayObject;

  constructor(
    readonly stageX: number,
    readonly stageY: number,
    /** About 100 for one step of the wheel. Positive values scroll down. */
    readonly delta: number,
  ) {
    super(EngineWheelEvent.WHEEL, true);
  }
}
