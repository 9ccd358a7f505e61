import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { stopTweens, tween } from '#engine/time/tween';
import { BagManager } from '#items/bag/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { CARD_TICKET } from './cardTable';
import { FlipKind, M_HAPPY_LOTTERY_LOTTERY } from './messages';
import { type OpenCardCardVo, OpenCardManager } from './OpenCardManager';

const TEXT_NO_TICKET = 996023;
const HALF_TURN = 200;

const cards = () => OpenCardManager.getInstance();

/** Tells the player that he lacks tickets, and where they are to be had. */
export function tellNoTickets(needCount: number): void {
  Message.show(LanguageUtil.getLanguage(TEXT_NO_TICKET));
  GameDispatcher.send(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: CARD_TICKET, needCount });
}

/** A card on the table. */
export class OpenCardItemView extends BaseContainer {
  /** Its back, which lies on the face. */
  gImgCard: Image;
  private gCard: OpenCardCardVo;
  /** It turns, and the server hasn't been asked yet. */
  private gIsTurning: boolean;

  constructor() {
    super('skins.cardItemSkin');
    this.gIsTurning = false;
    this.onTap(this.gImgCard, this.turn);
  }

  get data(): OpenCardCardVo {
    return this.gCard;
  }

  set data(card: OpenCardCardVo) {
    this.gCard = card;
    this.gImgCard.visible = !card.isTurned;
  }

  /** Nothing has been paid yet, so the turn is called off. */
  override deActive(): void {
    super.deActive();
    if (!this.gIsTurning) return;
    stopTweens(this.gImgCard.scale);
    this.gImgCard.scale.x = 1;
    this.endTurn();
  }

  private turn(): void {
    if (!cards().isCanTouch()) return;
    if (!BagManager.getInstance().getPropCountByTid(CARD_TICKET) && !cards().getMyInfo()?.freeTime) {
      tellNoTickets(1);
      return;
    }
    cards().setIsTouch(false);
    this.gIsTurning = true;
    tween(this.gImgCard.scale)
      .to({ x: 0 }, HALF_TURN)
      .to({ x: 1 }, HALF_TURN)
      .call(() => this.request());
  }

  private request(): void {
    this.gIsTurning = false;
    attempt(() => this.appDispatcher(EventName.REQUEST_LOTTERY_LOTTERY, { type: FlipKind.ONE, pos: this.gCard.index }))
      .until(M_HAPPY_LOTTERY_LOTTERY)
      .done(() => cards().setIsTouch(true))
      .failed(() => cards().setIsTouch(true));
  }

  private endTurn(): void {
    this.gIsTurning = false;
    cards().setIsTouch(true);
  }
}
