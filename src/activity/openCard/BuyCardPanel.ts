import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_BUY } from '#core/text/words';
import { BuyDialog } from '#pay/shop/BuyDialog';
import { PropShopConfigVo } from '#pay/shop/PropShopConfigVo';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { buyShopGood, isOpenedAtOnce } from '#pay/shop/purchase';
import { RoleManager } from '#player/role/RoleManager';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { NewYearWishManager } from '../newYearWish/NewYearWishManager';

const TEXT_BUY_AND_USE = 66022;
const TEXT_TODAY = 4022;
const TEXT_KNOTS_LEFT = 1000431;
const TEXT_NO_RECORD = 1000241;
const TEXT_NO_KNOTS = 14131;
const TEXT_OVER_LIMIT = 53003;
const USUAL_PURCHASE = 1;

const text = LanguageUtil.getLanguage;
const shop = () => PropShopManager.getInstance();

/** A good of the shop. The other fields replace the shop's own price and limit. */
export interface CardOffer {
  readonly itemData: PropShopConfigVo;
  /** One of `MoneyType`. */
  readonly payType?: number;
  readonly propPrice?: number;
  /** The kind of purchase, which is sent to the server. */
  readonly buyType?: number;
  /** How many can be bought at once. Without it, only the player's money limits the number. */
  readonly maxNum?: number;
}

/** Sells the tickets of an event. The player can't choose more of them than he can pay for. */
export class BuyCardPanel extends BuyDialog {
  private gGood?: PropShopConfigVo;
  private gBuyType: number;
  private gMaxNum?: number;

  offerCards({ itemData, payType, propPrice, buyType = USUAL_PURCHASE, maxNum }: CardOffer): void {
    const good = Object.assign(new PropShopConfigVo(), itemData);
    good.payType = payType ?? good.payType;
    good.propPrice = propPrice ?? good.propPrice;
    const { propId: tid, itemCount: count, propName: name } = good;
    this.gGood = good;
    this.gBuyType = buyType;
    this.gMaxNum = maxNum;
    this.gBtnBuy.textId = isOpenedAtOnce(tid) ? TEXT_BUY_AND_USE : TEXT_BUY;
    this.offer({ tid, count, name, payType: good.payType, price: good.propPrice });
    this.gStepper.text = 1;
    this.open();
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    this.listen(EventName.UPDATE_PROPSHOP_VIEW, this.follow);
  }

  protected buy(): void {
    const good = this.gGood;
    if (!good) return;
    const count = this.gStepper.value;
    if (!shop().getHasBuyNum(good.type, good.id)) Message.say(TEXT_NO_RECORD);
    else if (this.knotsLeft <= 0) Message.say(TEXT_NO_KNOTS);
    else if (count > (shop().limitOf(good)?.left ?? count)) Message.say(TEXT_OVER_LIMIT);
    else buyShopGood(good, count, () => this.gGood === good && this.close(), this.gBuyType);
  }

  private get most(): number {
    const good = this.gGood;
    if (!good) return 1;
    const { payType, propPrice, batchLimit } = good;
    const affordable = Math.floor(MoneyUtil.getMoneyCountByType(payType) / propPrice);
    const atOnce = this.gMaxNum ?? Math.min(affordable, batchLimit || affordable);
    return Math.min(atOnce, shop().limitOf(good)?.left ?? atOnce, this.knotsLeft);
  }

  /** How many more Chinese knots the player can use. Other goods have no such limit. */
  private get knotsLeft(): number {
    if (this.gGood?.propId !== MoneyId.CHINESE_KNOT) return Number.POSITIVE_INFINITY;
    return Math.max(0, NewYearWishManager.getInstance().knotGoal - RoleManager.selfPlayerVo.chineseKnot);
  }

  protected showLimit(): void {
    const good = this.gGood;
    if (!good) return;
    const { knotsLeft } = this;
    this.gStepper.maximum = this.most;
    const { hasBuyDayCount = 0 } = shop().getHasBuyNum(good.type, good.id) ?? {};
    const today = `${hasBuyDayCount}/${good.propDayLimitCount}`;
    if (Number.isFinite(knotsLeft)) this.gTxtLimit.htmlText = text(TEXT_KNOTS_LEFT, knotsLeft);
    else
      this.gTxtLimit.htmlText = good.propDayLimitCount
        ? text(TEXT_TODAY, HtmlUtil.color(today, ColorUtil.GREEN_STR))
        : '';
  }
}
