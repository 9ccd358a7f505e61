// All that a feature needs to sell something for money.
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { TapGuard } from '#ui/widget/TapGuard';
import type { RechargeInfoVo } from './RechargeInfoVo';
import { RechargeManager } from './RechargeManager';

const TEXT_PRICE = 63003;
const LOCK_TIME = 500;

/** One for all buttons: nobody means to pay for two things within it. */
class PayLock extends TapGuard {
  constructor() {
    super(LOCK_TIME);
  }
}

/** The good of a `rechargeType` that a feature knows by that id; without an id the cheapest. */
export function goodOf(type: number, innerId?: number | string): RechargeInfoVo | null {
  const goods = RechargeManager.getInstance().getRechargeVoByType(type);
  return goods?.find((good) => innerId === undefined || good.innerId === String(innerId)) ?? null;
}

/** The price as a number, for features that word it themselves. */
export const shownPrice = (good: RechargeInfoVo): number => Number(good.otherPrice) / 100;

/** The price as a button says it; empty without a good. */
export const priceText = (good: RechargeInfoVo | null): string =>
  good ? LanguageUtil.getLanguage(TEXT_PRICE, shownPrice(good)) : '';

/** Starts the payment, once for a double tap. What comes of it, the feature hears from the server. */
export function buyGood(good: RechargeInfoVo | null): void {
  if (good && single(PayLock).pass()) {
    GameDispatcher.send(EventName.SEND_RECHARGE_BUY, { type: good.itemType, id: good.id });
  }
}
