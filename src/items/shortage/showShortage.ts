import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Alert } from '#ui/alert/Alert';
import { tellShortage } from './tellShortage';

const TEXT_RECHARGE = 58032;
const TEXT_YES = 2100;
const TEXT_NO = 2101;

/** Tells the player that he has less than `count` of a currency or an item, and offers ways to get it. */
export function showShortage(tid: number, count: number): void {
  const { getLanguage } = LanguageUtil;
  if (tid === MoneyId.GOLD_COIN) {
    Alert.show({
      text: getLanguage(TEXT_RECHARGE),
      yes: getLanguage(TEXT_YES),
      onYes: () => GameDispatcher.send(EventName.OPEN_RECHARGE_VIEW),
      no: getLanguage(TEXT_NO),
    });
    return;
  }
  tellShortage({ tid, count });
}
