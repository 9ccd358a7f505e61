import { UrlManager } from '#core/url/UrlManager';
import { EventDispatcher } from '#engine/events/EventDispatcher';

export interface ScienceRow {
  readonly type: number;
  readonly max_lvl: number;
  readonly name: string;
  readonly icon: string | number;
  readonly content: string;
  readonly build_lv: number;
  readonly dec: string;
  readonly percent?: number;
  readonly auto_up_seq?: number;
}

export class ScienceConfigVo extends EventDispatcher {
  id = 0;
  /** One of `ScienceType`. */
  type = 0;
  maxLevel = 0;
  name = '';
  icon: string | number = '';
  desc = '';
  /** The level of the academy that unlocks the science. */
  buildLv = 0;
  /** The name of the science's bonus. */
  desc_2 = '';
  /** 1 if the science's values are plain numbers, else they are hundredths of a percent. */
  percent = 1;
  autoUpSeq = 0;

  parseData(id: number, row: ScienceRow): void {
    this.id = id;
    this.type = row.type;
    this.maxLevel = row.max_lvl;
    this.name = row.name;
    this.icon = row.icon;
    this.desc = row.content;
    this.buildLv = row.build_lv;
    this.desc_2 = row.dec;
    this.percent = row.percent ?? 1;
    this.autoUpSeq = row.auto_up_seq ?? 0;
  }

  get iconUrl(): string {
    return UrlManager.getScienceIcon(this.icon);
  }
}
