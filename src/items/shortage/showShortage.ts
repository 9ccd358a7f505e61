import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL, TEXT_OK } from '#core/text/words';
import { Alert } from '#ui/alert/Alert';
import { tellShortage } from './tellShortage';

const TEXT_RECHARGE = 58032;

/** Tells the player that he has less than `count` of a currency or an item, and offers ways to get it. */
export function showShortage(tid: number, count: number): void {
  const { getLanguage } = LanguageUtil;
  if (tid === MoneyId.GOLD_COIN) {
    Alert.show({
      text: getLanguage(TEXT_RECHARGE),
      yes: getLanguage(TEXT_OK),
      onYes: () => GameDispatcher.send(EventName.OPEN_RECHARGE_VIEW),
      no: getLanguage(TEXT_CANCEL),
    });
    return;
  }
  tellShortage({ tid, count });
}
