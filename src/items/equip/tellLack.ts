/*
 * Tells the player that one cost can't be paid and offers a way to get the item. Copper has a path
 * of its own, which ends early if the bag can help.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Cost } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { BagManager } from '../bag/BagManager';
import { PropConst } from '../prop/PropConst';
import { PropManager } from '../prop/PropManager';
import { offerItem } from '../shortage/offerItem';

const TEXT_NO_COPPER = 52003;
const TEXT_SHORT = 57015;

/** Copper that lies in the bag as items is offered before the ways to get more. */
export function tellLack({ tid, count }: Cost): void {
  const isCopper = tid === MoneyId.COPPER_COIN;
  // The early return keeps the shortage message and `offerItem` from also appearing when the use
  // view is sent for.
  if (isCopper && BagManager.getInstance().checkCopperCoinItemEnoughInBag()) {
    const offer = { list: PropConst.copperCoinItemIdList, type: MoneyType.COPPER_COIN_CONFIG };
    GameDispatcher.send(EventName.OPEN_PROP_SHOP_USE_VIEW, offer);
    return;
  }
  // A `tid` without a config gives an empty name, so the message still appears.
  const name = PropManager.getInstance().getPropConfigData(tid)?.name ?? '';
  Message.show(isCopper ? LanguageUtil.getLanguage(TEXT_NO_COPPER) : LanguageUtil.getLanguage(TEXT_SHORT, name));
  offerItem({ tid, count });
}
