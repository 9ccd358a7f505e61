import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';

const TICKS_A_SECOND = 2;
const MOST_IDLE = 8;

const pool = new Pool(() => new MapCountDownProgress(), MOST_IDLE);

/** A bar on a map that counts down to a time of the server's clock, and then removes itself. */
export class MapCountDownProgress extends BaseContainer {
  /** Sent when the time is up, but not if it was up already when the bar was shown. */
  static readonly COUNT_DOWN_END = 'COUNT_DOWN_END';

  gImgProgress: Image;
  gImgProgressBg: Image;
  gLblTime: Label;
  gProgressBar: UIProgressBar;
  private gStartTime = 0;
  private gEndTime = 0;

  static getItem(): MapCountDownProgress {
    return pool.take();
  }

  constructor() {
    super('skins.mapCountDownProgress');
  }

  protected override configUI(): void {
    this.gProgressBar = UIManager.createProgressBar(this.gImgProgress, this.gImgProgressBg, 0, 0, 3, 3);
  }

  /** Sets the time. Call this before the bar is put on the stage. */
  setTime(start: number, end: number): void {
    this.gStartTime = start;
    this.gEndTime = end;
  }

  override active(): void {
    super.active();
    if (this.draw()) Timer.add(TICKS_A_SECOND, 0, this, this.tick);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.tick);
  }

  /** Removes the bar and gives it back to the pool. */
  reset(): void {
    this.removeFromParent();
    this.setTime(0, 0);
    pool.giveBack(this);
  }

  private tick(): void {
    if (this.draw()) return;
    // The bar is removed before the event is sent, so that a listener may show it again with another time.
    this.removeFromParent();
    this.dispatchEventWith(MapCountDownProgress.COUNT_DOWN_END);
  }

  /** Draws the bar, and returns whether there is time left. */
  private draw(): boolean {
    const left = Math.max(0, this.gEndTime - GameManager.getInstance().serverSec);
    this.gLblTime.text = left ? TimeUtil.getTimeStrBySeconds(left) : '0';
    this.gProgressBar.setValue(left, left ? this.gEndTime - this.gStartTime : 100);
    return left > 0;
  }
}
