import { Controller } from '../bus/Controller';
import { EventName } from '../bus/EventName';
import { Timer } from '../time/Timer';
import { TimeUtil } from './TimeUtil';

/**
 * Sends `NEW_DAY` at midnight, for views that are open then. If the connection was lost at midnight, the event is sent
 * later.
 */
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
