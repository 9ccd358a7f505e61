import { Controller } from '../bus/Controller';
import { EventName } from '../bus/EventName';
import { Timer } from '../time/Timer';
import { TimeUtil } from './TimeUtil';

/** Tells what stays open over midnight that a new day has begun, also one that began while the connection was lost. */
export class DayController extends Controller {
  private today = 0;

  override gameStartCallBack(): void {
    this.today ||= TimeUtil.getZeroTimeToday();
    Timer.add(1, 0, this, this.awaitMidnight);
  }

  override clear(): void {
    this.today = 0;
    Timer.remove(this, this.awaitMidnight);
  }

  private awaitMidnight(): void {
    const today = TimeUtil.getZeroTimeToday();
    if (today === this.today) return;
    this.today = today;
    this.dispatcherEvent(EventName.NEW_DAY);
  }
}
