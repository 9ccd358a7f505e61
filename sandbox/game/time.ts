import { TimeUtil } from '#core/date/TimeUtil';

export const MINUTE = 60;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
/** The client's clock may be this many seconds ahead. */
export const SLACK = 2;
/** An order may have been sent this many seconds ago. */
export const ON_ITS_WAY = 10;

/** The midnight before a time, in the server's time zone. */
export const midnightOf = (time: number): number => time - ((time + TimeUtil.OFFSET_HOUR * HOUR) % DAY);

interface Alarm {
  readonly time: () => number;
  readonly ring: () => void;
}

/** The alarms of one player. */
export class Timeline {
  private readonly alarms = new Set<Alarm>();

  add(time: () => number, ring: () => void): () => void {
    const alarm = { time, ring };
    this.alarms.add(alarm);
    return () => void this.alarms.delete(alarm);
  }

  /** Removes the earliest alarm that is due, and returns it. */
  takeDue(now: number): Alarm | null {
    let first: Alarm | null = null;
    for (const alarm of this.alarms) if (alarm.time() <= now && (!first || alarm.time() < first.time())) first = alarm;
    if (first) this.alarms.delete(first);
    return first;
  }
}
