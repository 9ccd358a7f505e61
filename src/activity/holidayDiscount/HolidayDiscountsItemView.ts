/*
 * Draws one offer of the shop and writes the chosen count back into it. The offer holds the count,
 * not the row, so the basket survives when the row is drawn with another offer. A change in the
 * stepper goes to the offer first and is then announced, which makes the panel compute the price
 * anew.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropManager } from '#items/prop/PropManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import type { DiscountsItemVo } from './holidayDiscountsManager';
import { LimitType } from './messages';
import { OtherNumberStepper } from './OtherNumberStepper';

const TEXT_SHARED = 996176;
const TEXT_OWN = 996177;
const TEXT_UNLIMITED = 996178;

const text = LanguageUtil.getLanguage;

/**
 * Shows what counts against the limit: with a limit of 3 of which the player has bought 1,
 * `TEXT_OWN` gets 1 and 3. A shared limit takes the purchases of all players instead.
 */
function limitText({ limitType, limitNum, hadBuy, allBuy }: DiscountsItemVo): string {
  if (limitType === LimitType.OWN) return text(TEXT_OWN, hadBuy, limitNum);
  return limitType === LimitType.SHARED ? text(TEXT_SHARED, allBuy, limitNum) : text(TEXT_UNLIMITED);
}

/** An offer, with a stepper for the number that goes into the basket. */
export class HolidayDiscountsItemView extends BaseItemRenderer<DiscountsItemVo> {
  gProp: PropGrid;
  gImgSuper: Image;
  gTxtName: Label;
  gTxtLimit: Label;
  gTxtPrice: Label;
  gStepper: OtherNumberStepper;

  constructor() {
    super('skins.holidayDiscountItemViewSkin');
    this.gStepper.addEventListener(OtherNumberStepper.CHANGE, this.putIntoBasket, this);
  }

  protected override drawRow(offer: DiscountsItemVo): void {
    const { tid, count, price, superValue, left, buyCount } = offer;
    this.gProp.setData(tid, count);
    this.gImgSuper.visible = superValue !== 0;
    this.gTxtName.htmlText = PropManager.getInstance().getPropConfigData(tid)?.colorName ?? '';
    this.gTxtLimit.htmlText = limitText(offer);
    this.gTxtPrice.text = `${price}`;
    // The maximum has to be set before the count, or the count would be measured against the limit
    // of the offer drawn here before.
    this.gStepper.maximum = left;
    this.gStepper.text = buyCount;
    this.gStepper.enabled = left > 0;
    // The stepper sends `CHANGE` only for a new count, so the offer is also updated here.
    offer.put(this.gStepper.value);
  }

  private putIntoBasket(): void {
    this.gItemData.put(this.gStepper.value);
    // This event redraws only the prices. The list is left alone, so the stepper in use is not
    // drawn again.
    this.appDispatcher(EventName.UPDATE_HOLIDAY_DISCOUNTS_TOTAL_PRICE);
  }
}
