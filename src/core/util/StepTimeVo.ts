/** A call that is made after a number of steps of a scene's own loop. */
export class StepTimeVo<Args extends unknown[] = unknown[]> {
  private step = 0;

  constructor(
    private readonly endStep: number,
    private readonly target: unknown,
    private readonly callback: ((...args: Args) => void) | null,
    private readonly args: Args,
  ) {}

  /** Counts a step, and returns whether the call is due. */
  check(): boolean {
    return ++this.step > this.endStep;
  }

  /** Makes the call. Returns false if there is no callback. */
  callBack(): boolean {
    this.callback?.apply(this.target, this.args);
    return this.callback != null;
  }
}
