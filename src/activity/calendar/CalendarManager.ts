import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { TimeUtil } from '#core/date/TimeUtil';
import { TimezoneDate } from '#core/date/TimezoneDate';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../hall/CampaignHallManager';

const WEEK = 7;

export interface CalendarEvent {
  readonly name: string;
  readonly time: string;
  readonly des: string;
  readonly pic: number;
}

class CalendarCfgVo {
  /** From 1 for Monday. */
  weekDay = 0;
  imgId = 0;
  eventList: readonly CalendarEvent[] = [];
}

function weekDayOf(time: number): number {
  const date = new TimezoneDate();
  date.setTime(time * 1000);
  return date.getDay() || WEEK;
}

/** The game's own calendar: each week is a year, and each day of the week a solar term. */
export class CalendarManager extends Manager {
  readonly table = new ConfigTable(CalendarCfgVo, 'weekDay');
  private dayState: number | null = null;

  /** A `CalendarState`; null until the server has sent it. */
  get state(): number | null {
    return this.dayState;
  }

  set state(value: number | null) {
    this.dayState = value;
    GameDispatcher.send(EventName.CALENDAR_STATE_UPDATE);
  }

  getCfgVo(weekDay: number): CalendarCfgVo | null {
    return this.table.get(weekDay);
  }

  getWeekDay(): number {
    return weekDayOf(GameManager.getInstance().clientTime);
  }

  /** The year of the game's calendar. It stays 1 until the first Monday after the server's opening. */
  getWeek(): number {
    const { openServerTime } = CampaignHallManager.getInstance();
    if (!openServerTime) return 1;
    const day = TimeUtil.getOPenDay(GameManager.getInstance().clientTime, openServerTime);
    const firstWeek = WEEK - weekDayOf(openServerTime) + 1;
    return Math.ceil((day - firstWeek) / WEEK) + 1;
  }
}
