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
  /** The item's name, if it isn't to be shown in the colour of its quality. */
  readonly name?: string;
  /** Replaces the whole sentence that names the item. */
  readonly text?: string;
  readonly way?: Way;
}

/** Tells the player which item he lacks, and opens a way to get it. */
export function tellShortage(
  item: Cost,
  { name = nameOf(item.tid), text = LanguageUtil.getLanguage(TEXT_SHORT_OF, name), way = 'anywhere' }: Telling = {},
): void {
  Message.show(text);
  ways[way](item);
}

/** Tells the player that he lacks copper. If the bag has items that contain copper, it offers to use them. */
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
