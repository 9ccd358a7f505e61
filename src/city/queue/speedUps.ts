// The three ways to shorten a job, with the questions and messages for the player.

import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { tellToWait } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import { RechargeTipView } from '#pay/recharge/RechargeTipView';
import { AlertII } from '#ui/alert/AlertII';
import { shortFor } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { colouredTime } from './colouredTime';
import { AddSpeedType } from './QueueType';
import type { SpeedUpJob } from './SpeedUpJob';
import { itemsUnderway } from './underway';

const TEXT_ASK_GOLD = 1000564;
const TEXT_FREE_DONE = 1000553;
/** The id of the parameter that says how many wasted seconds need the player's consent. */
const WASTE_LIMIT = 372;

const timeLine = (text: number, seconds: number, color: string) =>
  LanguageUtil.getLanguage(text, colouredTime(seconds, color));

export function finishForGold(job: SpeedUpJob): void {
  if (job.savedSoon) {
    tellToWait();
    return;
  }
  const count = job.goldPrice;
  if (shortFor([{ tid: MoneyId.GOLD_COIN, count }])) {
    RechargeTipView.getInstance().show();
    return;
  }
  const pay = () => {
    if (job.request(AddSpeedType.GOLD).isSent) job.closeWindow();
  };
  AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_GOLD, count), pay, null, job.terms.goldQuestion);
}

export function finishForFree(job: SpeedUpJob): void {
  if (job.savedSoon) {
    tellToWait();
    return;
  }
  const { isSent } = job.request(AddSpeedType.FREE).done(() => Message.say(TEXT_FREE_DONE));
  if (isSent) job.closeWindow();
}

/**
 * Uses the items. If much of their time would be wasted, the player is asked first. `used` is called after the request
 * was sent. Items on their way to the server count as used.
 */
export function spendItems(job: SpeedUpJob, tid: number, count: number, used?: () => void): void {
  const left = Math.max(0, job.left - job.savedSoon);
  if ((job.left && !left) || BagManager.getInstance().getPropCountByTid(tid) - itemsUnderway(tid) < count) {
    tellToWait();
    return;
  }
  const spend = () => {
    const tell = () => Message.say(job.terms.textItemUsed);
    if (job.request(AddSpeedType.ITEM, tid, count).done(tell).isSent) used?.();
  };
  const effect = job.effectOf(tid) * count;
  const rest = left > job.free ? left - job.free : left;
  if (effect - rest < param(WASTE_LIMIT)) {
    spend();
    return;
  }
  const [textRest, textEffect, textWaste] = job.terms.wasteTexts;
  const lines = [
    timeLine(textRest, rest, ColorUtil.GREEN_STR),
    timeLine(textEffect, effect, ColorUtil.GREEN_STR),
    timeLine(textWaste, effect - rest, ColorUtil.RED_STR),
  ];
  AlertII.ask(lines.join('\n'), spend, null, job.terms.wasteQuestion);
}
