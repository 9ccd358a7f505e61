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

/** A bar on a map that drains until a moment of the server's clock, and then takes itself off. */
export class MapCountDownProgress extends BaseContainer {
  /** Not for a bar whose time was already up when it was shown. */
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

  /** Before the bar is put on the stage. */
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

  /** Takes the bar off and gives it back. */
  reset(): void {
    this.removeFromParent();
    this.setTime(0, 0);
    pool.giveBack(this);
  }

  private tick(): void {
    if (this.draw()) return;
    // First, so that a listener may show it again with another time.
    this.removeFromParent();
    this.dispatchEventWith(MapCountDownProgress.COUNT_DOWN_END);
  }

  /** Says whether there is time left. */
  private draw(): boolean {
    const left = Math.max(0, this.gEndTime - GameManager.getInstance().serverSec);
    this.gLblTime.text = left ? TimeUtil.getTimeStrBySeconds(left) : '0';
    this.gProgressBar.setValue(left, left ? this.gEndTime - this.gStartTime : 100);
    return left > 0;
  }
}
