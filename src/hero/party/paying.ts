import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { SysParamManager } from '#core/config/SysParamManager';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropVo } from '#items/prop/PropVo';
import { AlertII } from '#ui/alert/AlertII';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { HeroPartyManager } from './HeroPartyManager';
import { type Summon, SummonParam, SummonType } from './summons';

const TEXT_SHORT = 57015;
const TEXT_BUY_MISSING = 50112;
const TEXT_NO_GOLD = 58042;
const TEXT_HELD = 50019;

const { getLanguage } = LanguageUtil;
const green = (text: string | number) => HtmlUtil.color(text, ColorUtil.GREEN_STR);

/** For its name and its icon. */
export function itemOf(tid: number): PropVo {
  const item = new PropVo();
  item.parseRewardData({ tid, count: 1 });
  return item;
}

/** How many the player has of an item, as markup. */
export function heldText(tid: number, held: number, isEnough = true): string {
  const count = HtmlUtil.color(MoneyUtil.formatMoney(held), isEnough ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
  return getLanguage(TEXT_HELD, itemOf(tid).name, count);
}

/** Goes on if the player has the items for a summon, or agrees to pay gold for those that a gold summon lacks. */
export function whenPayable(summon: Summon, goOn: () => void): void {
  const { tid, count, held } = HeroPartyManager.getInstance().costOf(summon);
  const { name } = itemOf(tid);
  if (held >= count) goOn();
  else if (summon.type === SummonType.GOLD) offerGold(name, count - held, summon.count === 1, goOn);
  else {
    Message.show(getLanguage(TEXT_SHORT, name));
    GameDispatcher.send(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: tid, needCount: count });
  }
}

function offerGold(name: string, missing: number, isSingle: boolean, goOn: () => void): void {
  const each = isSingle ? SummonParam.GOLD_FOR_ONE : SummonParam.GOLD_FOR_EACH_OF_TEN;
  const price = missing * (SysParamManager.getInstance().getSysParameter(each) ?? 0);
  const pay = () => {
    if (MoneyUtil.getMoneyCountByTid(MoneyId.GOLD_COIN) >= price) goOn();
    else Message.show(getLanguage(TEXT_NO_GOLD));
  };
  const question = getLanguage(TEXT_BUY_MISSING, ...[name, price, missing, name].map(green));
  AlertII.ask(question, pay, null, isSingle ? NoAlertType.HIGH_WISDOM_1_TIMES : NoAlertType.HIGH_WISDOM_10_TIMES);
}
