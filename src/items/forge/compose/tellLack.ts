import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import type { Cost } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { BagManager } from '../../bag/BagManager';
import { PropConst } from '../../prop/PropConst';
import { tellCopperShortage, tellShortage } from '../../shortage/tellShortage';

const TEXT_NO_STONES = 3003;

/** Tells the player what he lacks. If it is copper or stones, he can use items from his bag that contain them. */
export function tellLack(lack: Cost): void {
  const { stoneItemIdList: list } = PropConst;
  if (lack.tid === MoneyId.COPPER_COIN) tellCopperShortage(lack.count);
  else if (lack.tid !== MoneyId.STONES) tellShortage(lack);
  else if (BagManager.getInstance().checkStoneItemEnoughInBag()) {
    GameDispatcher.send(EventName.OPEN_PROP_SHOP_USE_VIEW, { list, type: MoneyType.STONES_CONFIG });
  } else {
    Message.say(TEXT_NO_STONES);
    GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: list[0], type: PropShopType.PROP });
  }
}
