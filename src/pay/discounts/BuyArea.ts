import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { isSoldOut, type Pack } from '../pack/packs';
import { buyGood, shownPrice } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import type { DiscountConfigVo } from './records';

const TEXT_BUY = 66036;
const TEXT_BOUGHT = 66037;
const TEXT_MONEY = 63003;
const DISCOUNT_FONT = ['font_vip_discount', -1] as const;
/** How many seconds before the end of a period the sale stops. A later payment might arrive after the end. */
const CLOSING_TIME = 300;

const text = LanguageUtil.getLanguage;

/** The contents of the chosen pack, its old and its new price, and the button that buys it. */
export class BuyArea extends BaseContainer {
  gGroupAwards: PropRow;
  /** Everything except the awards. */
  gStall: Group;
  gForSale: Group;
  gTxtOldPrice: Label;
  gTxtDiscount: ImageFront;
  gTxtTimesLimit: Label;
  gBtnBuy: SimpleButton;
  gImgHadBuy: Image;
  gTxtNext: Label;
  private gGood: RechargeInfoVo | null;
  private gIsOffered?: boolean;
  private gNotice?: string;

  constructor() {
    super('skins.discountBuyArea');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnBuy, () => buyGood(this.gGood));
  }

  /** Without a `row`, which says how the pack is presented, it can't be bought. */
  show(pack: Pack, row: DiscountConfigVo | null, good: RechargeInfoVo | null): void {
    const { gGroupAwards, gTxtOldPrice, gTxtDiscount, gTxtTimesLimit, gBtnBuy } = this;
    const { rewardList, buyTimes, buyLimit } = pack;
    gGroupAwards.show(rewardList);
    this.gGood = good;
    this.gIsOffered = !!row && !isSoldOut(pack);
    this.gImgHadBuy.visible = !this.gIsOffered;
    if (!row) return;
    gTxtOldPrice.text = text(TEXT_MONEY, row.oldPrice / 10);
    gTxtDiscount.setText(row.discountStr, ...DISCOUNT_FONT);
    gTxtTimesLimit.htmlText = text(TEXT_BOUGHT, `${buyTimes}/${buyLimit}`);
    gBtnBuy.label = good ? text(TEXT_BUY, shownPrice(good)) : '';
  }

  /**
   * Can be called every second, since it only redraws when something changes. Shortly before the period ends, `notice`
   * replaces the price.
   */
  showTimeLeft(seconds: number, notice: string): void {
    const isClosing = seconds <= CLOSING_TIME;
    this.gForSale.visible = !!this.gIsOffered && !isClosing;
    this.gTxtNext.visible = !!this.gIsOffered && isClosing;
    if (!this.gTxtNext.visible || notice === this.gNotice) return;
    this.gNotice = notice;
    this.gTxtNext.htmlText = notice;
  }
}
