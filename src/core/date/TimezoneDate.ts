import { TimeUtil } from './TimeUtil';

/** What the calendar and the clock on the game server's wall show at a moment, wherever the phone is. */
export class TimezoneDate {
  private readonly date = new Date(0);

  /** The moment, in milliseconds. */
  setTime(time: number): void {
    this.date.setTime(time + TimeUtil.OFFSET_HOUR * 3_600_000);
  }

  /** From 0 for Sunday. */
  getDay(): number {
    return this.date.getUTCDay();
  }

  getFullYear(): number {
    return this.date.getUTCFullYear();
  }

  /** From 0 for January. */
  getMonth(): number {
    return this.date.getUTCMonth();
  }

  getDate(): number {
    return this.date.getUTCDate();
  }

  getHours(): number {
    return this.date.getUTCHours();
  }

  getMinutes(): number {
    return this.date.getUTCMinutes();
  }

  getSeconds(): number {
    return this.date.getUTCSeconds();
  }
}
