import { fillFrom } from '#core/wire/values';
import type { OperateActivitySocketVo } from './messages';

/** Operators type these values, so a number may arrive as a string. */
type Numeric = number | string;

/** How an activity looks. In its texts "<br>" starts a new line. */
export interface ViewParames {
  /** The group to which the activity belongs. Without a formwork it is listed in every group. */
  readonly formwork?: Numeric;
  readonly showLevel?: Numeric;
  /** The name of the icon; "1" stands for the icon of the activity's type. */
  readonly theme?: Numeric;
  readonly backgroundImage?: string;
  readonly helpDes?: string;
  readonly des?: string;
  readonly showProps?: Readonly<Record<string, { readonly tid: Numeric; readonly num: Numeric }>>;
  readonly season_name?: string;
  readonly season_start_time?: Numeric;
  readonly season_end_time?: Numeric;
  readonly settle_acount_time?: Numeric;
  readonly merge_country_desc_1?: string;
  readonly merge_country_desc_2?: string;
  readonly merge_country_desc_3?: string;
  readonly maintain_start_time?: Numeric;
  readonly maintain_end_time?: Numeric;
  readonly merge_country_time?: Numeric;
  readonly merge_country_desc?: string;
}

/** An activity that an operator has set up. The record is kept after the end; its times tell whether it is visible. */
export class OperateActivityVo {
  id = 0;
  activityType = 0;
  name = '';
  state = 0;
  startTime = 0;
  endTime = 0;
  showStartTime = 0;
  showEndTime = 0;
  viewParames: ViewParames | null = null;

  parseData(record: OperateActivitySocketVo): this {
    fillFrom(this, record);
    this.viewParames = parseParames(record.viewParames) ?? this.viewParames;
    return this;
  }

  /** 0 if the activity has no formwork. */
  get formwork(): number {
    return Number(this.viewParames?.formwork) || 0;
  }

  isShown(now: number, level: number): boolean {
    const isTime = this.showStartTime > 0 && this.showStartTime <= now && now < this.showEndTime;
    return isTime && (Number(this.viewParames?.showLevel) || 0) <= level;
  }
}

/** Returns null for invalid JSON, so that an operator's typing error spoils only this activity's looks. */
function parseParames(text: string): ViewParames | null {
  try {
    const parames = JSON.parse(text);
    return typeof parames === 'object' ? parames : null;
  } catch {
    return null;
  }
}
