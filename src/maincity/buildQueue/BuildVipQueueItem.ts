/*
 * Shows one offer for a second builder queue and sends the request to hire. On `active` the row
 * settles which configuration entry it stands for, and the `offer` getter looks that entry up by
 * `type` from then on. `showPrice` and `hire` weigh the price in the same order, items first and
 * money second, so a change to one must be matched in the other.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BagManager } from '#items/bag/BagManager';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay, shortFor } from '#ui/cost/price';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import type { BuildQueueCountVo } from '../city/BuildQueueCountVo';
import { MainCityManager } from '../city/MainCityManager';

const TEXT_FREE = 1000208;
const TEXT_HIRE = 1000209;
const TEXT_DAYS = 1000343;
const TEXT_ASK = 1000344;
/** The offer for a player who has never had a second queue. */
const TRIAL = 0;
const PICTURES = ['buildQueue_json.buildQueueItem_1_png', 'buildQueue_json.buildQueueItem_2_png'];

const daysOf = (offer: BuildQueueCountVo) => offer.time / TimeUtil.DAY_SECOND;
/**
 * An offer with no item price must not count as covered by items, hence the check of the length.
 */
const hasItemsFor = ({ propItemArr }: BuildQueueCountVo) => propItemArr.length > 0 && !shortFor(propItemArr);

/** One offer of builders. They cost items if the player has enough of them, and money otherwise. */
export class BuildVipQueueItem extends BaseContainer {
  gBgItem: Image;
  gTxtDesc: Label;
  gTxtItem: Label;
  gBgMoney: Image;
  gTxtMoney: Label;
  gBtnUse: SimpleButton;
  private readonly guard = new TapGuard();
  private type = TRIAL;

  /** `index` is 1 for the first offer. */
  constructor(readonly index: number) {
    super('skins.buildVipQueueItem');
    this.gBgItem.source = PICTURES[index - 1];
    this.onTap(this.gBtnUse, this.hire);
  }

  override active(): void {
    super.active();
    // Only the first row can be the trial, and only while the end time of the second queue is 0.
    const isTrial = this.index === 1 && MainCityManager.getInstance().vipBuildQueueTime === 0;
    this.type = isTrial ? TRIAL : this.index;
    // The getter depends on `type`, so it may be read only after the line above.
    const { offer } = this;
    this.gBtnUse.label = LanguageUtil.getLanguage(isTrial ? TEXT_FREE : TEXT_HIRE);
    this.gBtnUse.isFree = isTrial;
    if (offer) this.gTxtDesc.htmlText = LanguageUtil.getLanguage(TEXT_DAYS, daysOf(offer));
    this.showPrice(isTrial ? undefined : offer);
  }

  /**
   * `type` is an index into the configuration: 0 for the trial, 1 and 2 for the rows' own offers.
   * A missing entry gives undefined.
   */
  private get offer(): BuildQueueCountVo | undefined {
    return MainCityManager.getInstance().buildQueueCountCfgArr[this.type];
  }

  private showPrice(offer?: BuildQueueCountVo): void {
    // Items are shown if the player has enough, or if there is no price in money to fall back on.
    // With 0 of 3 items and a price of 600, the 600 is shown; without that price, 0/3 appears in
    // red.
    const isForItems = offer && (hasItemsFor(offer) || !offer.costMoneyArr.length);
    const item = isForItems ? offer.propItemArr[0] : undefined;
    const money = item ? undefined : offer?.costMoneyArr[0];
    this.gTxtItem.visible = !!item;
    this.gBgMoney.visible = this.gTxtMoney.visible = !!money;
    if (item) {
      const owned = BagManager.getInstance().getPropCountByTid(item.tid);
      const colour = owned < item.count ? ColorUtil.RED_STR : ColorUtil.GREEN_STR;
      this.gTxtItem.htmlText = `(${item.name}${HtmlUtil.color(owned, colour)}/${item.count})`;
    } else if (money) {
      this.gBgMoney.source = MoneyUtil.getMoneyIconUrlByType(money.type);
      this.gTxtMoney.text = `${money.count}`;
    }
  }

  private hire(): void {
    if (!this.guard.pass()) return;
    const { offer, type } = this;
    // `type` was read at the tap, so a later consent in the alert sends the offer that was tapped.
    const send = () => this.appDispatcher(EventName.SEND_BUILD_QUEUE_COUNT, { type });
    const money = offer?.costMoneyArr[0];
    // The bag is checked anew here, as it may have changed since the price was drawn. Enough items
    // are used without a question.
    if (type === TRIAL || (offer && hasItemsFor(offer))) send();
    else if (!money) {
      // Reached only if the offer has no price in money and its items aren't covered.
      if (offer && canPay(offer.propItemArr)) send();
    } else if (MoneyUtil.judgeMeetMoneyCount(money.type, money.count)) {
      // Money is spent only after the player agrees, and the question appears only if the amount
      // is there.
      AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK, money.count, daysOf(offer)), send);
    }
  }
}
