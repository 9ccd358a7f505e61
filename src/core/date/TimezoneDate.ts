import { TimeUtil } from './TimeUtil';

/** A point in time with the date and clock time of the game server's time zone, whatever the phone's is. */
export class TimezoneDate {
  private readonly date = new Date(0);

  /** Sets the point in time, in milliseconds. */
  setTime(time: number): void {
    this.date.setTime(time + TimeUtil.OFFSET_HOUR * 3_600_000);
  }

  /** The day of the week, from 0 for Sunday. */
  getDay(): number {
    return this.date.getUTCDay();
  }

  getFullYear(): number {
    return this.date.getUTCFullYear();
  }

  /** The month, from 0 for January. */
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
