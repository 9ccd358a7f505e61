import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Label } from './Label';

/** The time until a moment. Unlike `countDown` it goes on off the stage, and says `COMPLETE` there too. */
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

  /** In the server's seconds. */
  set endTime(value: number) {
    this.end = value;
    this.show();
    // Twice a second: a frame that comes late would else cost a number.
    if (!this.running) Timer.add(1, 0, this, this.tick);
    this.running = true;
  }

  /** Of the characters. */
  set size(value: number) {
    this.gLabel.size = value;
  }

  /** A pattern of `TimeUtil.getTimeStrBySeconds`, which may have markup. */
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
    // First, so that whoever hears of the end may set another.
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
    // Markup takes far longer, and a city has many of these.
    if (time.includes('<')) this.gLabel.htmlText = time;
    else this.gLabel.text = time;
    return left;
  }
}
