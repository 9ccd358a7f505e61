import type { QueueVo } from '#city/queue/QueueVo';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';

const TICKS_A_SECOND = 2;

/**
 * The base of the bars over a building that count down to a time of the server's clock. They run only while they are on
 * the stage.
 */
export abstract class CountdownBar extends BaseContainer {
  gTxtTime: Label;
  gProBarBg: Image;
  gProBg: Image;
  progress: UIProgressBar;
  /** The building's id. 0 if the bar has nothing to count, −1 if it belongs to no building. */
  protected gBuildId = 0;
  private gEndTime = 0;
  private gTotalTime = 0;

  protected override configUI(): void {
    this.progress = UIManager.createProgressBar(this.gProBg, this.gProBarBg, 0, 0, 3, 3);
    this.touchChildren = false;
    this.onTap(this, this.onTouchHandler);
  }

  override active(): void {
    super.active();
    this.start();
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.tick);
  }

  /** Removes the bar and forgets its job. */
  reset(): void {
    this.removeFromParent();
    this.count(0, 0, 0);
  }

  protected abstract onTouchHandler(): void;

  /** Called when the time is up. `watched` is false if it was up already when the bar was shown. */
  protected abstract onTimeUp(watched: boolean): void;

  protected get timeLeft(): number {
    return Math.max(0, this.gEndTime - GameManager.getInstance().clientTime);
  }

  protected get shownSeconds(): number {
    return Math.floor(this.timeLeft);
  }

  /**
   * Starts to count. With `queue`, the bar's whole length is the job's original time, so a speed-up makes it jump
   * forward.
   */
  protected count(buildId: number, startTime: number, endTime: number, queue?: QueueVo | null): void {
    Timer.remove(this, this.tick);
    this.gBuildId = buildId;
    this.gEndTime = endTime;
    this.gTotalTime = Math.max(endTime, queue?.constEndTime ?? 0) - startTime;
    if (this.gAlreadyShowed) this.start();
  }

  private start(): void {
    if (!this.gBuildId) return;
    if (this.draw()) Timer.add(TICKS_A_SECOND, 0, this, this.tick);
    else this.onTimeUp(false);
  }

  private tick(): void {
    if (this.draw()) return;
    Timer.remove(this, this.tick);
    this.onTimeUp(true);
  }

  /** Draws the bar, and returns whether there is time left. */
  private draw(): boolean {
    const { timeLeft, shownSeconds, gTotalTime } = this;
    this.gTxtTime.text = timeLeft ? TimeUtil.getTimeStrBySeconds7(shownSeconds) : '0';
    if (timeLeft) this.progress.setValue(gTotalTime - shownSeconds, gTotalTime);
    else this.progress.setValue(1, 1);
    return timeLeft > 0;
  }
}
