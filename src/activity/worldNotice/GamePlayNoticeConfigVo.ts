import { listOf } from '#core/config/listOf';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { GamePlayManager } from '#pve/playHub/GamePlayManager';
import { CampaignHallManager } from '../hall/CampaignHallManager';

/** These numbers are used by the table and in the names of the pictures. */
export const GamePlayNoticeType = { FAMOUS_BOSS: 1, NANBAN: 2, ROYAL_BATTLE: 3, VILLAGE: 4 } as const;

export const GamePlayNoticeState = { NOT_OPEN: 0, NOT_START: 1, READY: 2, IN_PROGRESS: 3, FINISH: 4 } as const;

export interface NoticeRow {
  readonly type: number;
  readonly sort: number;
  readonly fun_id: number;
  readonly name: string;
  /** The times of day at which the event is announced, starts and ends, such as "20:00,21:30". */
  readonly foreshow_time: string;
  readonly start_time: string;
  readonly close_time: string;
  /** The weekdays, from 1 for Monday; a single 0 stands for every day. */
  readonly week_list: readonly number[];
  readonly award_list: readonly (readonly number[])[];
  /** The id of the activity that may delay the event on a new server. */
  readonly activityID: number;
}

const SUNDAY = 7;
/** Activities of this kind open on a certain day after the server's opening. */
const BY_OPEN_DAY = 1;

function secondsOf(times: string): number[] {
  if (!times) return [];
  return times.split(',').map((time) => {
    const [hours, minutes] = time.split(':').map(Number);
    return 3600 * hours + 60 * minutes;
  });
}

/** An event on the world map, and when it takes place. All times are in the server's time zone. */
export class GamePlayNoticeConfigVo {
  type = 0;
  sort = 0;
  funId = 0;
  name = '';
  /** These times, and those that are derived from them, are seconds since midnight. */
  foreShowTime: readonly number[] = [];
  weekList: readonly number[] = [];
  awardList: readonly (readonly number[])[] = [];
  private starts: readonly number[] = [];
  private closes: readonly number[] = [];
  private activityType = 0;

  setData(row: NoticeRow): void {
    this.type = row.type;
    this.sort = row.sort;
    this.funId = row.fun_id;
    this.name = row.name;
    this.foreShowTime = secondsOf(row.foreshow_time);
    this.starts = secondsOf(row.start_time);
    this.closes = secondsOf(row.close_time);
    this.weekList = listOf(row.week_list);
    this.awardList = listOf(row.award_list);
    this.activityType = row.activityID;
  }

  get state(): number {
    const { foreShowTime, starts, closes, nowTime: now } = this;
    if (!this.isOpened) return GamePlayNoticeState.NOT_OPEN;
    const hasHours = foreShowTime.length && starts.length && closes.length;
    if (this.isDaily && !hasHours) return GamePlayNoticeState.IN_PROGRESS;
    if (!this.isToday) return GamePlayNoticeState.NOT_OPEN;
    if (now >= closes[closes.length - 1]) return GamePlayNoticeState.FINISH;
    for (const [window, start] of starts.entries()) {
      if (start <= now && now < closes[window]) return GamePlayNoticeState.IN_PROGRESS;
      if (foreShowTime[window] <= now && now < start) return GamePlayNoticeState.READY;
    }
    return GamePlayNoticeState.NOT_START;
  }

  get nowTime(): number {
    return GameManager.getInstance().serverSec - TimeUtil.getZeroTimeToday();
  }

  /** The start of the current period or of the next one; after the last period, the start of that last one. */
  get startTime(): number {
    const { starts } = this;
    return this.presentOrNext(starts) ?? starts[starts.length - 1] ?? 0;
  }

  /** When the current period ends, or the next one will end. */
  get endTime(): number {
    return this.presentOrNext(this.closes) ?? this.closes[0] ?? 0;
  }

  private get isOpened(): boolean {
    const { serverSec } = GameManager.getInstance();
    const activity =
      this.activityType > 0 ? GamePlayManager.getInstance().getActivityCfgByType(this.activityType) : null;
    const openDay = TimeUtil.getOPenDay(serverSec, CampaignHallManager.getInstance().openServerTime);
    if (activity?.op_type === BY_OPEN_DAY && openDay < activity.open_server_day) return false;
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(this.funId)?.isOpened ?? true;
  }

  private get isDaily(): boolean {
    return this.weekList.length === 1 && this.weekList[0] === 0;
  }

  private get isToday(): boolean {
    const weekday = TimeUtil.getTimezoneDayByTime(GameManager.getInstance().clientTime * 1000) || SUNDAY;
    return this.isDaily || (this.weekList[0] !== 0 && this.weekList.includes(weekday));
  }

  private presentOrNext(times: readonly number[]): number | undefined {
    const { starts, closes, nowTime: now } = this;
    const present = starts.findIndex((start, window) => start <= now && now <= closes[window]);
    return times[present] ?? times.find((time) => time > now);
  }
}
