import type { IEventDispatcher } from './IEventDispatcher';

/** What a dispatcher hands to its listeners. Subclasses narrow `data` or add members of their own. */
export class EngineEvent {
  static readonly ADDED_TO_STAGE = 'addedToStage';
  static readonly REMOVED_FROM_STAGE = 'removedFromStage';
  /** Raised on the stage alone; what isn't on it has `Clock.addFrame`. */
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

  /** The object the event was dispatched on. */
  target: IEventDispatcher | null = null;
  /** The object whose listeners run now; differs from `target` while the event bubbles. */
  currentTarget: IEventDispatcher | null = null;
  private stops = 0;

  constructor(
    readonly type: string,
    readonly bubbles = false,
    public data?: unknown,
  ) {}

  /** The remaining listeners of the current object still run, those of its parents don't. */
  stopPropagation(): void {
    this.stops |= 1;
  }

  /** No listener runs any more. */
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
