/** `rate` is in millionths. The percentage is rounded up, so that nothing that can be won has 0%. */
const oddsText = (rate: number): string => `${Math.ceil(rate / 10) / 1000}%`;

/** Rates are in millionths. */
export interface OddsRow {
  readonly tid: number;
  readonly rate: number;
  readonly wish_rate: number;
}

/** The odds of an item. `wishRate` replaces `rate` while the player has wished for it. */
export class OddsVo {
  readonly tid: number;
  readonly rate: number;
  readonly wishRate: number;

  constructor(
    readonly id: number,
    row: OddsRow,
  ) {
    this.tid = row.tid;
    this.rate = row.rate;
    this.wishRate = row.wish_rate;
  }

  get percentStr(): string {
    return oddsText(this.rate);
  }

  get wishPercentStr(): string {
    return oddsText(this.wishRate);
  }
}
