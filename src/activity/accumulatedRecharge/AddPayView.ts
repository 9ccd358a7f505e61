/*
 * Shows the tiers of the payment event as a page of targets. One description, `PAYMENT_TARGETS`,
 * serves the page and its rows, so both take their numbers from `AddPayManager` and claim through
 * the same event.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { goToDiscounts } from '../shared/goToDiscounts';
import { TargetItem, type TargetKind, TargetPage } from '../shared/targets/TargetPage';
import { AddPayManager } from './AddPayManager';

const TEXT_GOAL = 1000353;
const TEXT_PAID = 1000355;
const TEXT_PAY = 63002;
const COLOURS = { paid: ColorUtil.GREEN_STR, missing: ColorUtil.RED_STR };

/**
 * A function, so that each drawing gets the current sum and not the one at load time.
 */
const paid = () => AddPayManager.getInstance().curMoney;
const colourOf = (isPaid: boolean) => (isPaid ? COLOURS.paid : COLOURS.missing);

const PAYMENT_TARGETS: TargetKind = {
  manager: () => AddPayManager.getInstance(),
  standing: { value: paid, source: () => AddPayManager.getInstance(), changes: [] },
  claim: EventName.GET_ADD_PAY_AWARD,
  // Reaching the goal exactly is enough: with 300 paid, the goals 60 and 300 are green and 980 is
  // red.
  goal: (need) => LanguageUtil.getLanguage(TEXT_GOAL, HtmlUtil.color(need, colourOf(paid() >= need))),
  tip: (own) => LanguageUtil.getLanguage(TEXT_PAID, own, colourOf(own > 0)),
  go: goToDiscounts,
};

class AddPayItem extends TargetItem {
  protected readonly kind = PAYMENT_TARGETS;

  protected override configUI(): void {
    super.configUI();
    this.gBtnGo.textId = TEXT_PAY;
  }
}

export class AddPayView extends TargetPage {
  constructor() {
    super(PAYMENT_TARGETS, AddPayItem);
  }

  /**
   * Seconds until the event ends. The value is negative after the end, and also before the first
   * info message, while `endTime` is still 0.
   */
  override get surplusTime(): number {
    return AddPayManager.getInstance().endTime - GameManager.getInstance().serverSec;
  }
}
