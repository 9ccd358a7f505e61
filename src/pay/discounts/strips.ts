/*
 * Supplies what sets the new-player and weekly offers apart on the shared strip page: the manager,
 * the skin, the sheet, the class of the items and the wording of the notice. Everything else comes
 * from `DiscountStripView`.
 */
import { EventName } from '#core/bus/EventName';
import { CampaignType } from '#core/const/CampaignType';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { DiscountItemView, DiscountStripView } from './DiscountStripView';
import { NewPlayerDiscountManager, WeeklyDiscountManager } from './managers';

const TEXT_TOMORROW = 66048;
const TEXT_NEXT_WEEK = 66041;
const CLOCK = 3;

class NewPlayerDiscountItemView extends DiscountItemView {
  constructor() {
    super('skins.newPlayerDiscountItemView');
  }
}

export class NewPlayerDiscountView extends DiscountStripView {
  /**
   * Has no initial value here, yet the constructor uses it right after `super`, so it must be
   * filled during that call.
   */
  gBtnMall: SimpleButton;

  constructor() {
    super(NewPlayerDiscountManager.getInstance(), {
      skin: 'skins.newPlayerDiscountView',
      sheet: 'newPlayerDiscount_json',
      Item: NewPlayerDiscountItemView,
    });
    // The hall is closed first and then opened again at the shop's entry.
    this.onTap(this.gBtnMall, () => {
      this.appDispatcher(EventName.CLOSE_WELFARE_HALL);
      this.appDispatcher(EventName.OPEN_WELFARE_HALL, CampaignType.GOD_STONE_SHOP);
    });
  }

  /**
   * Leaves out the `timeLeft` argument, as this notice names no remaining time.
   */
  protected override noticeOf(): string {
    return LanguageUtil.getLanguage(TEXT_TOMORROW);
  }
}

class WeeklyDiscountItemView extends DiscountItemView {
  constructor() {
    super('skins.weeklyDiscountItemView');
  }
}

export class WeeklyDiscountView extends DiscountStripView {
  constructor() {
    super(WeeklyDiscountManager.getInstance(), {
      skin: 'skins.weeklyDiscountView',
      sheet: 'weeklyDiscount_json',
      Item: WeeklyDiscountItemView,
    });
  }

  /**
   * `timeLeft` is in seconds and is formatted before it goes into the text.
   */
  protected override noticeOf(timeLeft: number): string {
    return LanguageUtil.getLanguage(TEXT_NEXT_WEEK, TimeUtil.getTimeStrBySecond(timeLeft, CLOCK));
  }
}
