/*
 * Shows one card of the current floor and decides whether a tap may turn it. The card's state
 * comes from `NewYearBanquetManager`. A permitted tap sends the card's place to the server and
 * waits for its answer to the draw.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import { Message } from '#ui/message/Message';
import { TurningCard } from '../drawShared/TurningCard';
import { INVITATION, M_AA_NEWYEAR_LOTTERY_DO } from './messages';
import { CardSide, type CardStateVo, NewYearBanquetManager } from './NewYearBanquetManager';
import { TEXT_CHOOSE_FIRST } from './texts';

const TEXT_NO_ITEM = 996215;
const DISHES = 5;

const banquet = () => NewYearBanquetManager.getInstance();

/** A covered dish. */
export class BanquetCardItem extends TurningCard<CardStateVo> {
  gImgDish: Image;

  constructor() {
    super('skins.banquetAwardItem');
  }

  /**
   * Needed beside the setter: a class that overrides only one of the two hides the inherited
   * other, and reading `data` would give undefined.
   */
  override get data(): CardStateVo {
    return super.data;
  }

  /** The server doesn't tell what lay under a turned card, so the picture goes by the card's place. */
  override set data(card: CardStateVo) {
    super.data = card;
    // Places count from 1, so card 1 shows dish 1, card 5 dish 0 and card 36 dish 1 again.
    this.gImgDish.source = `banquet_json.banquet_dish_${card.pos % DISHES}_png`;
  }

  protected get table(): NewYearBanquetManager {
    return banquet();
  }

  protected isOpen({ state }: CardStateVo): boolean {
    return state === CardSide.TURNED;
  }

  protected mayTurn(): boolean {
    const { id = 0, freeNum = 0 } = banquet().getMyInfo() ?? {};
    const held = BagManager.getInstance().getPropCountByTid(INVITATION);
    // The missing choice is named first, also while no info has arrived, as `id` is 0 then. A free
    // turn needs no invitation. 0 means that nothing forbids the turn.
    const refusal = !id ? TEXT_CHOOSE_FIRST : !freeNum && held < banquet().getCostNum() ? TEXT_NO_ITEM : 0;
    if (refusal) Message.say(refusal);
    return !refusal;
  }

  protected request({ pos }: CardStateVo): Attempt<unknown> {
    return attempt(EventName.REQUEST_BANQUET_LOOTERY, { index: pos }).until(M_AA_NEWYEAR_LOTTERY_DO);
  }
}
