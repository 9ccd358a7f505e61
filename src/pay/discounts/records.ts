import { limitOf, type Pack } from '../pack/packs';
import type { DiscountMsgVo } from './messages';

/** How a pack is presented. */
export class DiscountConfigVo {
  index = 0;
  /** The number of the pack's picture. */
  giftImage = 0;
  /** In tenths of a unit of money. */
  oldPrice = 0;
  discountStr = '';
}

export class NewPlayerDiscountConfigVo extends DiscountConfigVo {}
export class WeeklyDiscountConfigVo extends DiscountConfigVo {}
export class DayDiscountConfigVo extends DiscountConfigVo {}

/** The base for a pack's record. */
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
