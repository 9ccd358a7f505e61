import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { sampleOf } from '#items/prop/propOf';
import { tellShortage } from '#items/shortage/tellShortage';
import { AlertII } from '#ui/alert/AlertII';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { HeroPartyManager } from './HeroPartyManager';
import { type Summon, SummonParam, SummonType } from './summons';

const TEXT_BUY_MISSING = 50112;
const TEXT_NO_GOLD = 58042;
const TEXT_HELD = 50019;

const { getLanguage } = LanguageUtil;
const green = (text: string | number) => HtmlUtil.color(text, ColorUtil.GREEN_STR);

/** A line with the number of an item that the player has, as markup. */
export function heldText(tid: number, held: number, isEnough = true): string {
  const count = HtmlUtil.color(MoneyUtil.formatMoney(held), isEnough ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
  return getLanguage(TEXT_HELD, sampleOf(tid).name, count);
}

/** Calls `goOn` if the player has the items for a summon. For a gold summon, he can also pay gold for missing ones. */
export function whenPayable(summon: Summon, goOn: () => void): void {
  const { tid, count, held } = HeroPartyManager.getInstance().costOf(summon);
  if (held >= count) goOn();
  else if (summon.type === SummonType.GOLD) {
    const isSingle = summon.count === 1;
    const each = param(isSingle ? SummonParam.GOLD_FOR_ONE : SummonParam.GOLD_FOR_EACH_OF_TEN);
    const kind = isSingle ? NoAlertType.HIGH_WISDOM_1_TIMES : NoAlertType.HIGH_WISDOM_10_TIMES;
    offerGold({ tid, missing: count - held, each }, kind, TEXT_BUY_MISSING, goOn);
  } else tellShortage({ tid, count }, { name: sampleOf(tid).name });
}

/** The tickets that a summon lacks, and that the player can replace by gold. */
interface Shortage {
  readonly tid: number;
  readonly missing: number;
  /** The gold for one ticket. */
  readonly each: number;
}

/**
 * Asks the player whether he wants to pay gold for the missing tickets. Calls `goOn` if he agrees and has enough gold.
 */
export function offerGold({ tid, missing, each }: Shortage, kind: number, questionId: number, goOn: () => void): void {
  const { name } = sampleOf(tid);
  const price = missing * each;
  const pay = () => {
    if (MoneyUtil.getMoneyCountByTid(MoneyId.GOLD_COIN) >= price) goOn();
    else Message.say(TEXT_NO_GOLD);
  };
  AlertII.ask(getLanguage(questionId, ...[name, price, missing, name].map(green)), pay, null, kind, price);
}
