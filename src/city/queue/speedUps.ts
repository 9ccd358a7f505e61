// The three ways to shorten an upgrade or a research, each with what the player is asked and told.

import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { SysParamManager } from '#core/config/SysParamManager';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AlertII } from '#ui/alert/AlertII';
import { shortFor } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { colouredTime } from './colouredTime';
import { QueueManager } from './QueueManager';
import { AddSpeedType } from './QueueType';
import type { SpeedUpJob } from './SpeedUpJob';

const TEXT_ASK_GOLD = 1000564;
const TEXT_FREE_DONE = 1000553;
const TEXT_ITEM_DONE = 1000014;
const TEXT_EFFECT = 1000329;
const TEXT_WASTE = 1000330;
/** The system parameter with the seconds of waste from which the player is asked. */
const WASTE_LIMIT = 372;

const BUILDING = {
  textRest: 1000461,
  goldQuestion: NoAlertType.UPGRADE_BUILD_GOLD_COMPLETE,
  wasteQuestion: NoAlertType.UPGRADE_BUILD_ITEM_SPEED_UP_TIME_OVERFLOW,
};
const RESEARCH = {
  textRest: 1000462,
  goldQuestion: NoAlertType.UPGRADE_RESEARCH_GOLD_COMPLETE,
  wasteQuestion: NoAlertType.UPGRADE_RESEARCH_ITEM_SPEED_UP_TIME_OVERFLOW,
};

const termsOf = (job: SpeedUpJob) => (job.isBuilding ? BUILDING : RESEARCH);
const timeLine = (text: number, seconds: number, color: string) =>
  LanguageUtil.getLanguage(text, colouredTime(seconds, color));

export function finishForGold(job: SpeedUpJob): void {
  const count = job.goldPrice;
  if (shortFor([{ tid: MoneyId.GOLD_COIN, count }])) {
    if (!PopPanelManager.creatPanel('recharge.RechargeTipView', true)) MoneyUtil.showShortage(MoneyId.GOLD_COIN, count);
    return;
  }
  const pay = () => {
    if (job.request(AddSpeedType.GOLD).isSent) GameDispatcher.send(EventName.CLOSE_SPEED_UP_PANEL_NEW);
  };
  AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_GOLD, count), pay, null, termsOf(job).goldQuestion);
}

export function finishForFree(job: SpeedUpJob): void {
  const { isSent } = job.request(AddSpeedType.FREE).done(() => Message.show(LanguageUtil.getLanguage(TEXT_FREE_DONE)));
  if (isSent) GameDispatcher.send(EventName.CLOSE_SPEED_UP_PANEL_NEW);
}

/** Asks first when much of their time would be wasted; `used` follows the request. */
export function spendItems(job: SpeedUpJob, tid: number, count: number, used?: () => void): void {
  const spend = () => {
    const tell = () => Message.show(LanguageUtil.getLanguage(TEXT_ITEM_DONE));
    if (job.request(AddSpeedType.ITEM, tid, count).done(tell).isSent) used?.();
  };
  const effect = QueueManager.getInstance().getSpeedItemSpeedUpTime(tid) * count;
  const rest = job.toCover || job.left;
  if (effect - rest < (SysParamManager.getInstance().getSysParameter(WASTE_LIMIT) ?? 0)) {
    spend();
    return;
  }
  const { textRest, wasteQuestion } = termsOf(job);
  const lines = [
    timeLine(textRest, rest, ColorUtil.GREEN_STR),
    timeLine(TEXT_EFFECT, effect, ColorUtil.GREEN_STR),
    timeLine(TEXT_WASTE, effect - rest, ColorUtil.RED_STR),
  ];
  AlertII.ask(lines.join('\n'), spend, null, wasteQuestion);
}
