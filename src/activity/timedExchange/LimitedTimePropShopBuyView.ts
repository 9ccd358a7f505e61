/*
 * Lets the player choose how many times to buy one good, then checks the choice and sends the
 * purchase. setBasicData has to supply the good first, since showLimit and buy do nothing without
 * it. The checks run in the order activity over, limit exceeded, too little money, and a request
 * goes out when all three pass.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { GameManager } from '#core/state/GameManager';
import { TEXT_BUY } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import { PropManager } from '#items/prop/PropManager';
import { BuyDialog } from '#pay/shop/BuyDialog';
import { limitLeftText, tellBought } from '#pay/shop/purchase';
import { Message } from '#ui/message/Message';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { LimitedTimeExchangeManager, type LimitedTimeExchangeVo } from './LimitedTimeExchangeManager';

const TEXT_OVER = 1000237;
const TEXT_OVER_LIMIT = 53003;

const exchange = () => LimitedTimeExchangeManager.getInstance();

/** The dialog in which the player buys a good of the exchange. */
export class LimitedTimePropShopBuyView extends BuyDialog {
  private gGood?: LimitedTimeExchangeVo;

  setBasicData(good: LimitedTimeExchangeVo): void {
    const { tid, count, price } = good;
    this.gGood = good;
    this.gBtnBuy.textId = TEXT_BUY;
    this.offer({ tid, count, payType: exchange().assertType, price });
    this.gStepper.text = 1;
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    // Shop updates are followed while the dialog is open, as they can change what is left of the
    // good.
    this.listen(EventName.LIMITED_TIME_SHOP_UPDATE, this.follow);
  }

  protected showLimit(): void {
    if (!this.gGood) return;
    const { price, left, buyLimit } = this.gGood;
    this.gTxtLimit.htmlText = limitLeftText({ period: 'cycle', left, most: buyLimit });
    const owned = MoneyUtil.getMoneyCountByType(exchange().assertType);
    // The maximum is the smaller of what is left and what the money pays for: 940 owned at a price
    // of 300 gives 3. With 200 owned the quotient is 0 and becomes 1, so one purchase can still be
    // chosen and the money check in buy deals with the shortage.
    this.gStepper.maximum = Math.min(left, Math.floor(owned / price) || 1);
  }

  protected buy(): void {
    const good = this.gGood;
    if (!good) return;
    const { index, tid, count, price, left } = good;
    const times = this.gStepper.value;
    const activity = OperateActivityManager.getInstance().getActivityByType(OPERATE_ACTIVITY_TYPE.LIMIT_TIME_EXCHANGE);
    if (!activity || activity.endTime <= GameManager.getInstance().clientTime) {
      Message.say(TEXT_OVER);
    } else if (times > left) {
      Message.say(TEXT_OVER_LIMIT);
    } else if (MoneyUtil.judgeMeetMoneyCount(exchange().assertType, price * times)) {
      // The success event must carry the same index, so that the answer for another good doesn't
      // complete this purchase.
      attempt(EventName.BUY_LIMITED_TIME_SHOP, { index, times })
        .until(EventName.GET_LIMITED_TIME_SHOP_SUCCESS, ({ data }) => data.index === index)
        .done(() => {
          tellBought(PropManager.getInstance().getPropConfigData(tid)?.name ?? '', times * count);
          // Closes only if the dialog still holds the good that was bought; by the time of the
          // answer, setBasicData may have put another one in.
          if (this.gGood === good) this.close();
        });
    }
  }
}
