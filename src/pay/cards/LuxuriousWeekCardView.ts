/*
 * Shows the weekly card's awards, price and remaining time, and sells the card, also while one is
 * running. The price depends on whether LuxuriousWeekCardManager has ever had an end time, so a
 * card's update and a recharge update both lead to updateView. The countdown is refreshed
 * separately by a timer that lives from active to deActive.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_TIME_LEFT } from '#core/text/words';
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { buyGood, priceText } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { RechargeManager } from '../recharge/RechargeManager';
import { rechargeType } from '../recharge/rechargeType';
import { LuxuriousWeekCardManager } from './LuxuriousWeekCardManager';

const IN_WORDS = 5;

const card = () => LuxuriousWeekCardManager.getInstance();

/** The first card has a lower price than all later ones. */
function offer(): { good: RechargeInfoVo | null; regular: RechargeInfoVo | null } {
  // Expects the first-time good first and the regular one second. With a single good, regular
  // falls back to it; with none, both are null.
  const [first = null, regular = first] =
    RechargeManager.getInstance().getRechargeVoByType(rechargeType.LUXURIOUS_WEEK_CARD) ?? [];
  // effectTime keeps its old value after the card has ended, so a returning buyer still gets the
  // regular price.
  return { good: card().effectTime > 0 ? regular : first, regular };
}

export class LuxuriousWeekCardView extends BaseHallTabView {
  gAwards: PropRow;
  gBtnBuy: SimpleButton;
  gTxtTime: Label;
  gOldPrice: Group;
  gTxtOldPrice: Label;

  constructor() {
    super('skins.weekCardSkin', true);
  }

  protected override configUI(): void {
    // The offer is read at the tap, so a purchase made in the meantime counts.
    this.onTap(this.gBtnBuy, () => buyGood(offer().good));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_WEEKLY_CARD_VIEW, this.updateView);
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
    // Must be paired with the removal in deActive, or the timer would go on writing to a page that
    // is no longer active.
    Timer.add(2, 0, this, this.showTime);
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.showTime);
  }

  private updateView(): void {
    const { good, regular } = offer();
    this.gAwards.show(card().awardList);
    this.gBtnBuy.label = priceText(good);
    // The old price appears just when the two goods differ. If both are null or the same good, it
    // stays hidden.
    this.gOldPrice.visible = good !== regular;
    this.gTxtOldPrice.text = priceText(regular);
    this.showTime();
  }

  private showTime(): void {
    const left = card().surplusTime;
    const time = HtmlUtil.color(TimeUtil.getTimeStrBySecond(left, IN_WORDS), ColorUtil.GREEN_STR);
    this.gTxtTime.htmlText = left > 0 ? LanguageUtil.getLanguage(TEXT_TIME_LEFT, time) : '';
  }
}
