import { GameManager } from '#core/state/GameManager';

export interface LookRow {
  readonly name: string;
  readonly description: string;
  readonly image?: number;
  readonly effect?: number;
  readonly seq: number;
  /** Seconds; 0 or none for a look that is kept for good. */
  readonly expired_time?: number;
  /** Hexadecimal, without a prefix. */
  readonly color?: string;
}

/** Something by which others see the player: a frame, a title, the look of his city. */
export class LookVo {
  id = 0;
  name = '';
  desc = '';
  imgId = 0;
  seq = 0;
  expireTimeConf = 0;
  /** 0 for never. */
  expireDate = 0;
  private owned = false;

  /** He owns it, and its time hasn't run out. */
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
  /** Of the words inside the frame. */
  textColor = 0;

  override setConfData(id: number, row: LookRow): this {
    this.textColor = Number.parseInt(row.color ?? '0', 16);
    return super.setConfData(id, row);
  }
}

export class TitleVo extends LookVo {
  /** The animation that shows it; 0 for none. */
  effect = 0;

  override setConfData(id: number, row: LookRow): this {
    this.effect = row.effect ?? 0;
    return super.setConfData(id, row);
  }
}
