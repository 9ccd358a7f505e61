import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import type { CampaignHallConfigVo } from './CampaignHallConfigVo';
import type { CampaignHallMsgVo } from './messages';

const BY_SERVER_DAYS = 0;
const EntryState = { RUNNING: 1, ENDED: 2 } as const;

/** An entry in a hall. It joins the server's record with the row of the table `campaignHall`. */
export class CampaignHallVo {
  readonly id: number = 0;
  readonly timeType: number = 0;
  readonly serverType: number = 0;
  readonly hallType: number = 0;
  readonly isInHall: boolean;
  readonly startOPenSeverDay: number = 0;
  readonly endOPenSeverDay: number = 0;
  readonly startTime: number = 0;
  readonly endTime: number = 0;
  readonly sorrtID: number;
  readonly subType: number = 0;
  readonly skinType: number;
  readonly name: string;
  readonly desc: string;
  readonly icon: string;
  readonly openFlag: number;
  status = 0;

  constructor(
    record: CampaignHallMsgVo,
    row: CampaignHallConfigVo,
    private readonly server: { readonly openServerTime: number },
  ) {
    fillFrom(this, record);
    this.isInHall = record.isInHall.value > 0;
    this.sorrtID = record.sortID.value;
    this.skinType = row.skinType || this.id;
    this.name = row.name;
    this.desc = row.desc;
    this.icon = row.icon;
    this.openFlag = row.openFlag;
  }

  /** Seconds until the end; negative afterwards. */
  getSurplusTime(): number {
    if (this.timeType !== BY_SERVER_DAYS) return this.endTime - GameManager.getInstance().serverSec;
    const opening = TimeUtil.getZeroTimeByTime(this.server.openServerTime);
    return opening + this.endOPenSeverDay * TimeUtil.DAY_SECOND - GameManager.getInstance().serverSec;
  }

  /** The day of the activity, from 1; 0 before its start. */
  get getDay(): number {
    if (this.timeType === BY_SERVER_DAYS) return this.serverDay;
    return Math.max(0, Math.floor((GameManager.getInstance().serverSec - this.startTime) / TimeUtil.DAY_SECOND) + 1);
  }

  /** A contest ends when its entry's last day begins. That day is left for claims. */
  getState(): number {
    return this.endOPenSeverDay <= this.serverDay ? EntryState.ENDED : EntryState.RUNNING;
  }

  get endStatus(): boolean {
    return this.status === EntryState.ENDED;
  }

  private get serverDay(): number {
    return TimeUtil.getOPenDay(GameManager.getInstance().serverSec, this.server.openServerTime);
  }
}
