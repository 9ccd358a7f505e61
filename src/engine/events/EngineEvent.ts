import type { IEventDispatcher } from './IEventDispatcher';

/** An event that listeners get. Subclasses can have a more exact type for `data`, or more members. */
export class EngineEvent {
  static readonly ADDED_TO_STAGE = 'addedToStage';
  static readonly REMOVED_FROM_STAGE = 'removedFromStage';
  /** Sent only by the stage, in each frame. Code without a stage can use `Clock.addFrame`. */
  static readonly ENTER_FRAME = 'enterFrame';
  static readonly RESIZE = 'resize';
  static readonly CHANGE = 'change';
  static readonly CHANGE_END = 'changeEnd';
  static readonly COMPLETE = 'complete';
  static readonly ERROR = 'error';
  static readonly CONNECT = 'connect';
  static readonly CLOSE = 'close';
  static readonly SOUND_COMPLETE = 'soundComplete';
  static readonly FOCUS_IN = 'focusIn';
  static readonly FOCUS_OUT = 'focusOut';
  static readonly LINK = 'link';

  /** The object that sent the event. */
  target: IEventDispatcher | null = null;
  /** The object whose listeners run now. While the event bubbles, this is a parent of `target`. */
  currentTarget: IEventDispatcher | null = null;
  private stops = 0;

  constructor(
    readonly type: string,
    readonly bubbles = false,
    public data?: unknown,
  ) {}

  /** Stops the event after the listeners of the current object. Those of its parents don't run. */
  stopPropagation(): void {
    this.stops |= 1;
  }

  /** Stops the event at once. No other listener runs. */
  stopImmediatePropagation(): void {
    this.stops |= 3;
  }

  get propagationStopped(): boolean {
    return this.stops !== 0;
  }

  get immediateStopped(): boolean {
    return this.stops > 1;
  }
}
