import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_SHORT_OF } from '#core/text/words';
import type { Cost } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { BagManager } from '../bag/BagManager';
import { PropConst } from '../prop/PropConst';
import { PropManager } from '../prop/PropManager';
import { type Way, ways } from './ways';

const TEXT_NO_COPPER = 52003;

interface Telling {
  /** The item's name, where it isn't to have the colour of its quality. */
  readonly name?: string;
  /** In place of the words that name the item. */
  readonly text?: string;
  readonly way?: Way;
}

/** Tells the player what he has too little of, and shows him the way to more. */
export function tellShortage(
  item: Cost,
  { name = nameOf(item.tid), text = LanguageUtil.getLanguage(TEXT_SHORT_OF, name), way = 'anywhere' }: Telling = {},
): void {
  Message.show(text);
  ways[way](item);
}

/** The same of copper where items are made: what lies packed in the bag is offered first. */
export function tellCopperShortage(count: number): void {
  if (BagManager.getInstance().checkCopperCoinItemEnoughInBag()) {
    const offer = { list: PropConst.copperCoinItemIdList, type: MoneyType.COPPER_COIN_CONFIG };
    GameDispatcher.send(EventName.OPEN_PROP_SHOP_USE_VIEW, offer);
  } else tellShortage({ tid: MoneyId.COPPER_COIN, count }, { text: LanguageUtil.getLanguage(TEXT_NO_COPPER) });
}

function nameOf(tid: number): string {
  const item = MoneyUtil.changeIdToType(tid) ? null : PropManager.getInstance().getPropConfigData(tid);
  return item?.colorName ?? MoneyUtil.getMoneyNameById(tid);
}
