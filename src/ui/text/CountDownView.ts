import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Label } from './Label';

/**
 * A text with the time that is left. Unlike `countDown`, it continues while it isn't on the stage, and also sends
 * `COMPLETE` then.
 */
export class CountDownView extends Container {
  private readonly gLabel = this.addChild(new Label());
  private end = 0;
  private pattern = '{2}:{1}:{0}';
  private showDays = false;
  private running = false;

  constructor() {
    super();
    this.gLabel.textColor = ColorUtil.GREEN_NUM;
  }

  /** The end of the countdown, in seconds of the server's time. */
  set endTime(value: number) {
    this.end = value;
    this.show();
    // The text is updated twice a second. With one update a second, a late frame could skip a number.
    if (!this.running) Timer.add(1, 0, this, this.tick);
    this.running = true;
  }

  /** The font size. */
  set size(value: number) {
    this.gLabel.size = value;
  }

  /** Sets the format of the time, as in `TimeUtil.getTimeStrBySeconds`. It may have markup. */
  setStyle(pattern: string, showDays = false): void {
    this.pattern = pattern;
    this.showDays = showDays;
  }

  setTxtStrokeColor(color: number): void {
    this.gLabel.strokeColor = color;
    this.gLabel.stroke ||= 1;
  }

  dispose(): void {
    this.stop();
    this.gLabel.removeFromParent();
  }

  private tick(): void {
    if (this.show() > 0) return;
    // The countdown stops before the event is sent, so that a listener can start the next one.
    this.stop();
    this.dispatchEventWith(EngineEvent.COMPLETE);
  }

  private stop(): void {
    Timer.remove(this, this.tick);
    this.running = false;
  }

  private show(): number {
    const left = Math.round(Math.max(0, this.end - GameManager.getInstance().clientTime));
    const time = TimeUtil.getTimeStrBySeconds(left, this.pattern, this.showDays);
    // Markup is much slower than plain text, and a city shows many countdowns.
    if (time.includes('<')) this.gLabel.htmlText = time;
    else this.gLabel.text = time;
    return left;
  }
}
