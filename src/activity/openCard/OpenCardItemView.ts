/*
 * Links a card on the table with the lottery: the record in `data` tells whether it lies open, and
 * its `index` goes out as the position to turn. The request stays open until the lottery's answer
 * comes.
 */
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import { Message } from '#ui/message/Message';
import { TurningCard } from '../drawShared/TurningCard';
import { CARD_TICKET } from './cardTable';
import { FlipKind, M_HAPPY_LOTTERY_LOTTERY } from './messages';
import { type OpenCardCardVo, OpenCardManager } from './OpenCardManager';
import { TEXT_NO_TICKET } from './texts';

const cards = () => OpenCardManager.getInstance();

/** A card on the table. */
export class OpenCardItemView extends TurningCard<OpenCardCardVo> {
  constructor() {
    super('skins.cardItemSkin');
  }

  protected get table(): OpenCardManager {
    return cards();
  }

  protected isOpen({ isTurned }: OpenCardCardVo): boolean {
    return isTurned;
  }

  protected mayTurn(): boolean {
    // A free turn does as well as a ticket. Until the player's state has arrived `getMyInfo()` is
    // null, and tickets alone decide.
    const canPay = BagManager.getInstance().getPropCountByTid(CARD_TICKET) > 0 || !!cards().getMyInfo()?.freeTime;
    if (!canPay) Message.say(TEXT_NO_TICKET);
    return canPay;
  }

  protected request({ index }: OpenCardCardVo): Attempt<unknown> {
    return attempt(EventName.REQUEST_LOTTERY_LOTTERY, { type: FlipKind.ONE, pos: index }).until(
      M_HAPPY_LOTTERY_LOTTERY,
    );
  }
}
