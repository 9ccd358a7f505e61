/*
 * Shows one month card and lets the player buy it or claim its daily reward. CardKind holds what
 * differs, so one class serves both cards. `updataBtnState` draws everything from the card's
 * current record, and a tap reads that record again. A claim leaves as an event, which
 * MonthCardController turns into an order.
 */
import type { Signal } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM } from '#core/text/words';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { buyGood, goodOf, priceText } from '../recharge/goods';
import { dailyReward, type MonthCardMsg } from './MonthCardManager';
import { CardState, VIP_EXP } from './messages';

const TEXT_DAYS_LEFT = 994334;

/** What differs between the two cards. */
export interface CardKind {
  /** One of `rechargeType`. */
  readonly type: number;
  /** One of `CardParam`. */
  readonly param: number;
  readonly face: string;
  readonly claim: Signal;
  /**
   * A function and not a value, because each message replaces the record; null until the first one
   * has come.
   */
  readonly record: () => MonthCardMsg | null;
}

/** One of the two cards: its rewards, and the button that buys it or claims today's reward. */
export class MonthCardColumn extends BaseContainer {
  gImgFace: Image;
  gAtOnce: PropRow;
  gDaily: PropRow;
  gBtnAct: SimpleButton;
  gImgClaimed: Image;
  gTxtDays: Label;

  constructor(private readonly kind: CardKind) {
    super('skins.monthCardColumn');
    this.gImgFace.source = kind.face;
    this.onTap(this.gBtnAct, this.act);
  }

  updataBtnState(): void {
    const { gBtnAct, gDaily, kind } = this;
    const daily = dailyReward(kind.param);
    const good = goodOf(kind.type);
    const card = kind.record();
    const isClaimable = card?.state === CardState.CLAIMABLE;
    const isClaimed = card?.state === CardState.CLAIMED;
    // Gold and VIP experience come in the same amount: a goldCount of 300 shows 300 of each.
    // Without a good the row is empty.
    this.gAtOnce.show(good ? [MoneyId.GOLD_COIN, VIP_EXP].map((tid) => ({ tid, count: good.goldCount })) : []);
    // There is room for two lines. A single one is in the middle.
    gDaily.y = daily.length > gDaily.perLine ? 0 : gDaily.pitchY / 2;
    gDaily.show(daily);
    gBtnAct.visible = !isClaimed;
    gBtnAct.label = isClaimable ? LanguageUtil.getLanguage(TEXT_CLAIM) : priceText(good);
    if (isClaimable) gBtnAct.addBubble();
    else gBtnAct.removeBubble();
    this.gImgClaimed.visible = isClaimed;
    // Both flags are false while `card` is null, so `dayleft` is read only from an existing
    // record.
    this.gTxtDays.text = isClaimable || isClaimed ? LanguageUtil.getLanguage(TEXT_DAYS_LEFT) + card.dayleft : '';
  }

  /**
   * Without a record neither branch applies, so a tap before the server's first message does
   * nothing.
   */
  private act(): void {
    const card = this.kind.record();
    if (card?.dayleft === 0) buyGood(goodOf(this.kind.type));
    else if (card?.state === CardState.CLAIMABLE) this.appDispatcher(this.kind.claim);
  }
}
