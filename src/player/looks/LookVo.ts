import { GameManager } from '#core/state/GameManager';

export interface LookRow {
  readonly name: string;
  readonly description: string;
  readonly image?: number;
  readonly effect?: number;
  readonly seq: number;
  /** How many seconds the look lasts; 0 or undefined if it doesn't expire. */
  readonly expired_time?: number;
  /** Hexadecimal, without "0x" or "#". */
  readonly color?: string;
}

/** Something that changes how others see the player, such as a portrait frame, a title or a city's skin. */
export class LookVo {
  id = 0;
  name = '';
  desc = '';
  imgId = 0;
  seq = 0;
  expireTimeConf = 0;
  /** When the look expires, in the server's seconds; 0 if it doesn't. */
  expireDate = 0;
  private owned = false;

  /** True if the player owns the look and it hasn't expired. */
  get isActive(): boolean {
    return this.owned && (!this.expireDate || this.expireDate > GameManager.getInstance().clientTime);
  }

  set isActive(value: boolean) {
    this.owned = value;
  }

  setConfData(id: number, row: LookRow): this {
    this.id = id;
    this.name = row.name;
    this.desc = row.description;
    this.imgId = row.image ?? 0;
    this.seq = row.seq;
    this.expireTimeConf = row.expired_time ?? 0;
    return this;
  }

  setData({ expireDate }: { expireDate: number }): void {
    this.owned = true;
    this.expireDate = expireDate;
  }
}

export class HeadFrameVo extends LookVo {}

export class TalkFrameVo extends LookVo {
  /** The colour of the text inside the frame. */
  textColor = 0;

  override setConfData(id: number, row: LookRow): this {
    this.textColor = Number.parseInt(row.color ?? '0', 16);
    return super.setConfData(id, row);
  }
}

export class TitleVo extends LookVo {
  /** The id of the effect that shows the title; 0 if there is none. */
  effect = 0;

  override setConfData(id: number, row: LookRow): this {
    this.effect = row.effect ?? 0;
    return super.setConfData(id, row);
  }
}
