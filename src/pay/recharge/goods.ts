// What a feature needs to sell something for money.
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { TapGuard } from '#ui/widget/TapGuard';
import type { RechargeInfoVo } from './RechargeInfoVo';
import { RechargeManager } from './RechargeManager';

const TEXT_PRICE = 63003;
const LOCK_TIME = 500;

/** One guard for all buy buttons, as two payments within this time can only be a mistake. */
class PayLock extends TapGuard {
  constructor() {
    super(LOCK_TIME);
  }
}

/** The good with this `rechargeType` and `innerId`. Without an `innerId` it is the cheapest of the type. */
export function goodOf(type: number, innerId?: number | string): RechargeInfoVo | null {
  const goods = RechargeManager.getInstance().getRechargeVoByType(type);
  return goods?.find((good) => innerId === undefined || good.innerId === String(innerId)) ?? null;
}

/** The price as a number, for features with a text of their own. */
export const shownPrice = (good: RechargeInfoVo): number => Number(good.otherPrice) / 100;

/** The price as a button shows it; empty if there is no good. */
export const priceText = (good: RechargeInfoVo | null): string =>
  good ? LanguageUtil.getLanguage(TEXT_PRICE, shownPrice(good)) : '';

/** Starts the payment. A double tap pays only once. The server tells the feature of a successful payment. */
export function buyGood(good: RechargeInfoVo | null): void {
  if (good && single(PayLock).pass()) {
    GameDispatcher.send(EventName.SEND_RECHARGE_BUY, { type: good.itemType, id: good.id });
  }
}
