import { limitOf, type Pack } from '../pack/packs';
import type { DiscountMsgVo } from './messages';

/** How a pack is advertised. */
export class DiscountConfigVo {
  index = 0;
  /** The number of its picture. */
  giftImage = 0;
  /** In tenths. */
  oldPrice = 0;
  discountStr = '';
}

export class NewPlayerDiscountConfigVo extends DiscountConfigVo {}
export class WeeklyDiscountConfigVo extends DiscountConfigVo {}
export class DayDiscountConfigVo extends DiscountConfigVo {}

/** A pack as the server tells of it. */
export abstract class DiscountVo implements Pack {
  readonly index: number;
  readonly itemId: string;
  readonly buyLimit: number;
  readonly buyTimes: number;
  readonly rewardList: Pack['rewardList'];

  constructor({ index, itemId, maxCount, count, awardList }: DiscountMsgVo) {
    this.index = index.value;
    this.itemId = itemId;
    this.buyLimit = limitOf(maxCount);
    this.buyTimes = count;
    this.rewardList = awardList;
  }
}

export class NewPlayerDiscountVo extends DiscountVo {}
export class WeeklyDiscountVo extends DiscountVo {}
export class MonthlyLimitVo extends DiscountVo {}
export class NewServerDiscountVo extends DiscountVo {}
export class DayDiscountVo extends DiscountVo {}
