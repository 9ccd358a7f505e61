/*
 * Chooses how to tell the player about one lacking item and what to offer for it. Stones and
 * copper are first looked for as packed items in the bag. If there are none, stones lead to the
 * buy view, while copper and any other item get a message and then an offer for that item.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Cost } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { BagManager } from '../../bag/BagManager';
import { PropConst } from '../../prop/PropConst';
import { PropManager } from '../../prop/PropManager';
import { offerItem } from '../../shortage/offerItem';

const TEXT_NO_STONES = 3003;
const TEXT_NO_COPPER = 52003;
const TEXT_SHORT = 57015;

/** Says what composing lacks. Stones and copper that lie packed in the bag are offered before any other way. */
export function tellShortage({ tid, count }: Cost): void {
  const bag = BagManager.getInstance();
  const { getLanguage: text } = LanguageUtil;
  const { stoneItemIdList, copperCoinItemIdList } = PropConst;
  if (tid === MoneyId.STONES && bag.checkStoneItemEnoughInBag()) {
    GameDispatcher.send(EventName.OPEN_PROP_SHOP_USE_VIEW, { list: stoneItemIdList, type: MoneyType.STONES_CONFIG });
  } else if (tid === MoneyId.STONES) {
    Message.say(TEXT_NO_STONES);
    GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: stoneItemIdList[0], type: PropShopType.PROP });
  } else if (tid === MoneyId.COPPER_COIN && bag.checkCopperCoinItemEnoughInBag()) {
    GameDispatcher.send(EventName.OPEN_PROP_SHOP_USE_VIEW, {
      list: copperCoinItemIdList,
      type: MoneyType.COPPER_COIN_CONFIG,
    });
  } else {
    // An item without a config gets an empty name. For copper the name isn't used, as it has its
    // own text.
    const name = PropManager.getInstance().getPropConfigData(tid)?.colorName ?? '';
    Message.show(tid === MoneyId.COPPER_COIN ? text(TEXT_NO_COPPER) : text(TEXT_SHORT, name));
    offerItem({ tid, count });
  }
}
