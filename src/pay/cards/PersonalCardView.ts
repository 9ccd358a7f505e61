/*
 * Shows the lifetime card in its three states: for sale, ready to claim, and claimed. The state is
 * read from PersonalCardManager at each update, and the same button buys before the payment and
 * requests the award after it. A claim changes nothing here directly; the page follows when the
 * server's info message leads to the update event.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM } from '#core/text/words';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { buyGood, priceText } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { CardsParam } from './messages';
import { PersonalCardManager } from './PersonalCardManager';

const TEXT_LIMIT = 52012;

const card = () => PersonalCardManager.getInstance();

export class PersonalCardView extends BaseHallTabView {
  gImgAwardBg: Image;
  gAwards: PropRow;
  gTxtLimit: Label;
  gBtnAct: SimpleButton;
  gImgClaimed: Image;

  constructor() {
    super('skins.personalCardSkin', true);
  }

  /**
   * Null until the config has come, in which case the label and the purchase both get null.
   */
  private get good(): RechargeInfoVo | null {
    const { itemVo } = card();
    return itemVo && card().getRechargeInfo(itemVo.itemId);
  }

  protected override configUI(): void {
    // isPay is read at the tap rather than when the page is built, so the button switches from
    // buying to claiming without a new handler.
    this.onTap(this.gBtnAct, () =>
      card().isPay ? this.appDispatcher(EventName.REQUEST_PERSONAL_CARD_AWARD) : buyGood(this.good),
    );
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_PERSONAL_CARD_VIEW, this.updateView);
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { itemVo, isPay, isGot } = card();
    // The gold is appended after the config's awards, and just for an owner of the card.
    const gold = isPay ? [{ tid: MoneyId.GOLD_COIN, count: param(CardsParam.LIFETIME_GOLD) }] : [];
    this.gAwards.show([...(itemVo?.awardList ?? []), ...gold]);
    // The number becomes part of the picture's name: isPay 0 gives activate_0, and 1 gives
    // activate_1.
    this.gImgAwardBg.source = `personalCard_json.activate_${isPay}_png`;
    this.gTxtLimit.text = isPay ? '' : LanguageUtil.getLanguage(TEXT_LIMIT, 1);
    this.gBtnAct.label = isPay ? LanguageUtil.getLanguage(TEXT_CLAIM) : priceText(this.good);
    if (isPay) this.gBtnAct.addBubble();
    else this.gBtnAct.removeBubble();
    // The button and the claimed picture exclude each other, as both follow from isGot.
    this.gBtnAct.visible = !isGot;
    this.gImgClaimed.visible = !!isGot;
  }
}
