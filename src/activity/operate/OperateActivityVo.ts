import { fillFrom } from '#core/wire/values';
import type { OperateActivitySocketVo } from './messages';

/** The operators type these in, so a number may come as a text. */
type Numeric = number | string;

/** How an activity looks. In texts "<br>" breaks the line. */
export interface ViewParames {
  /** Without one it belongs to every formwork. */
  readonly formwork?: Numeric;
  readonly showLevel?: Numeric;
  /** The name of its icon; "1" is that of its type. */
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

/** A timed activity. It stays when it has ended: its times say whether it shows. */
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

  /** 0 for none. */
  get formwork(): number {
    return Number(this.viewParames?.formwork) || 0;
  }

  isShown(now: number, level: number): boolean {
    const isTime = this.showStartTime > 0 && this.showStartTime <= now && now < this.showEndTime;
    return isTime && (Number(this.viewParames?.showLevel) || 0) <= level;
  }
}

/** An operator's typing error costs his activity its looks, and no other anything. */
function parseParames(text: string): ViewParames | null {
  try {
    const parames = JSON.parse(text);
    return typeof parames === 'object' ? parames : null;
  } catch {
    return null;
  }
}
