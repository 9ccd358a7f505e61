import { listOf } from '#core/config/listOf';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { GamePlayManager } from '#pve/playHub/GamePlayManager';
import { CampaignHallManager } from '../hall/CampaignHallManager';

/** As the table numbers them, and the pictures. */
export const GamePlayNoticeType = { FAMOUS_BOSS: 1, NANBAN: 2, ROYAL_BATTLE: 3, VILLAGE: 4 } as const;

export const GamePlayNoticeState = { NOT_OPEN: 0, NOT_START: 1, READY: 2, IN_PROGRESS: 3, FINISH: 4 } as const;

export interface NoticeRow {
  readonly type: number;
  readonly sort: number;
  readonly fun_id: number;
  readonly name: string;
  /** Three lists of times such as "20:00,21:30", in the order of the day. */
  readonly foreshow_time: string;
  readonly start_time: string;
  readonly close_time: string;
  /** From 1 for Monday; 0 alone is every day. */
  readonly week_list: readonly number[];
  readonly award_list: readonly (readonly number[])[];
  /** Its row of the activities, which may want a server of some days. */
  readonly activityID: number;
}

const SUNDAY = 7;
/** An activity of this kind waits for its day after the server's opening. */
const BY_OPEN_DAY = 1;

function secondsOf(times: string): number[] {
  if (!times) return [];
  return times.split(',').map((time) => {
    const [hours, minutes] = time.split(':').map(Number);
    return 3600 * hours + 60 * minutes;
  });
}

/** An event of the world and its hours, which are those of the server's clock, wherever the phone is. */
export class GamePlayNoticeConfigVo {
  type = 0;
  sort = 0;
  funId = 0;
  name = '';
  /** These, and the times that follow from them, are seconds since midnight. */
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

  /** When the present window began, or else the next one begins; after the last, when that began. */
  get startTime(): number {
    const { starts } = this;
    return this.presentOrNext(starts) ?? starts[starts.length - 1] ?? 0;
  }

  /** When the present window closes, or else the next one. */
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
