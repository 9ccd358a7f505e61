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

/** A bar over a building that runs towards a moment of the server's clock, for as long as it is on the stage. */
export abstract class CountdownBar extends BaseContainer {
  gTxtTime: Label;
  gProBarBg: Image;
  gProBg: Image;
  progress: UIProgressBar;
  /** 0 while the bar has nothing to count; −1 for one that belongs to no building. */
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

  /** Takes the bar off and has it forget its job. */
  reset(): void {
    this.removeFromParent();
    this.count(0, 0, 0);
  }

  protected abstract onTouchHandler(): void;

  /** `watched` is false when the time was already up as the bar was shown. */
  protected abstract onTimeUp(watched: boolean): void;

  protected get timeLeft(): number {
    return Math.max(0, this.gEndTime - GameManager.getInstance().clientTime);
  }

  protected get shownSeconds(): number {
    return Math.floor(this.timeLeft);
  }

  /** With its queue, the bar keeps the length that the job had at first, and so jumps forward by the time saved. */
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

  /** Says whether there is time left. */
  private draw(): boolean {
    const { timeLeft, shownSeconds, gTotalTime } = this;
    this.gTxtTime.text = timeLeft ? TimeUtil.getTimeStrBySeconds7(shownSeconds) : '0';
    if (timeLeft) this.progress.setValue(gTotalTime - shownSeconds, gTotalTime);
    else this.progress.setValue(1, 1);
    return timeLeft > 0;
  }
}
