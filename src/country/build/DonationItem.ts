/*
 * Draws one way to contribute and sends the request when its button is tapped. The list hands a
 * Donation to drawRow, and give later reads the same record from data, so both follow the same
 * three cases: no price means nothing is left today, a free count means no payment, and otherwise
 * the price has to be paid. The tid alone decides between building and donating. A request counts
 * as done with M_COUNTRY_BUILD_INFO, and then the gains are announced.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { iconUrlOf } from '#items/prop/propOf';
import { AlertII } from '#ui/alert/AlertII';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { CountryManager } from '../nation/CountryManager';
import type { DonateCfgVo } from '../nation/configs';
import { C_COUNTRY_BUILD, C_COUNTRY_DONATE, M_COUNTRY_BUILD_INFO } from '../nation/messages';

const TEXT_BUILD_TITLE = 7604030;
const TEXT_DONATE_TITLE = 7604031;
const TEXT_GAINS = 7604032;
const TEXT_TODAY = 7604033;
const TEXT_FREE = 7604034;
const TEXT_BUILD = 7604019;
const TEXT_DONATE = 7604035;
const TEXT_ENOUGH = 7604036;
const TEXT_ASK_GOLD = 7604038;
const PLAIN = 0xede2d1;

/** A way to contribute to the nation: building, which costs gold, or donating a resource. */
export interface Donation {
  /**
   * GOLD_COIN stands for building; any other id is the resource to donate.
   */
  readonly tid: number;
  /** How often the player has contributed in this way today, and how often he may. */
  readonly count: number;
  readonly most: number;
  /**
   * While this is above 0, the row shows no price and give doesn't check the player's money.
   */
  readonly freeCount: number;
  /** The price of the next contribution; null if there is none left today. */
  readonly price: DonateCfgVo | null;
}

export class DonationItem extends BaseItemRenderer<Donation> {
  gImgIcon: Image;
  gImgCost: Image;
  gTxtName: Label;
  gTxtGains: Label;
  gTxtToday: Label;
  gTxtCost: Label;
  gBtnGive: SimpleButton;

  constructor() {
    super('skins.countryDonationItem');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGive, this.give);
  }

  protected override drawRow(donation: Donation): void {
    const { tid, count, most, freeCount, price } = donation;
    const isBuild = tid === MoneyId.GOLD_COIN;
    this.gImgIcon.source = `countryPanel_json.country_give_${tid}_png`;
    this.gTxtName.text = LanguageUtil.getLanguage(
      isBuild ? TEXT_BUILD_TITLE : TEXT_DONATE_TITLE,
      MoneyUtil.getMoneyNameById(tid),
    );
    this.gTxtToday.text = LanguageUtil.getLanguage(TEXT_TODAY, count, most);
    this.gTxtGains.text = price
      ? LanguageUtil.getLanguage(TEXT_GAINS, price.country_exp, price.nobility_exp)
      : LanguageUtil.getLanguage(TEXT_ENOUGH);
    this.gBtnGive.textId = isBuild ? TEXT_BUILD : TEXT_DONATE;
    this.gBtnGive.enabled = !!price;
    this.gBtnGive.isFree = freeCount > 0;
    // Free builds alone aren't enough for the mark; it is also left out once isBuildFull is true.
    this.gBtnGive.marked = freeCount > 0 && !CountryManager.getInstance().isBuildFull;
    this.gImgCost.visible = !!price && !freeCount;
    this.gImgCost.loadByURL(iconUrlOf(tid));
    // Without a free count and without a price the text is empty, matching the hidden cost icon.
    this.gTxtCost.text = freeCount ? LanguageUtil.getLanguage(TEXT_FREE, freeCount) : `${price?.cost ?? ''}`;
    // Red needs a price that really has to be paid: with a cost of 500, owning 499 gives red and
    // owning 500 the plain color. Free and used up rows stay plain.
    this.gTxtCost.textColor =
      !freeCount && price && MoneyUtil.getMoneyCountByTid(tid) < price.cost ? ColorUtil.RED_NUM : PLAIN;
  }

  private give(): void {
    const { tid, freeCount, price } = this.data;
    // The money is checked only if no free contribution is left, as canPay would otherwise stop a
    // player who doesn't have to pay.
    if (!price || (!freeCount && !canPay([{ tid, count: price.cost }]))) return;
    // The price is kept from the moment of the tap. The list may draw this row with the next price
    // before the message appears, which still has to name the gains of this contribution.
    const send = () => {
      const request =
        tid === MoneyId.GOLD_COIN ? attempt(C_COUNTRY_BUILD) : attempt(C_COUNTRY_DONATE, { resType: tid });
      request.until(M_COUNTRY_BUILD_INFO).done(() => Message.say(TEXT_GAINS, price.country_exp, price.nobility_exp));
    };
    // Free builds are sent without a question. A player who taps quickly to use them up must not spend gold by one tap
    // too many.
    if (tid !== MoneyId.GOLD_COIN || freeCount) send();
    else {
      const question = LanguageUtil.getLanguage(TEXT_ASK_GOLD, price.cost);
      AlertII.ask(question, send, null, NoAlertType.COUNTRY_BUILD_FOR_GOLD);
    }
  }
}
