/*
 * Lists the goods of the exchange above which the player's money is shown, and hands a tapped good
 * over to the buy dialog through an event. The view keeps no goods of its own: each update reads
 * the currency type and the list from LimitedTimeExchangeManager again. Money updates, shop
 * updates and activation share one redraw, and a change of the activities' state can close the
 * shop.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { limitLeftText } from '#pay/shop/purchase';
import { type Sale, SaleRow } from '#pay/shop/SaleRow';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { hangList } from '#ui/list/hangList';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { LimitedTimeExchangeManager, type LimitedTimeExchangeVo } from './LimitedTimeExchangeManager';

const TITLE = 7728700;
const GOODS = { left: 14, top: 290, width: 612, height: 770, gap: 6 };

const exchange = () => LimitedTimeExchangeManager.getInstance();

export class LimitedTimeShopItem extends SaleRow<LimitedTimeExchangeVo> {
  /**
   * Turns a good into what the shared sale row displays. The currency isn't part of the good, so
   * it is read from the manager on each call.
   */
  protected describe(good: LimitedTimeExchangeVo): Sale {
    const { tid, count, price, left, buyLimit, isRecommand, isBuyAll } = good;
    const limit = limitLeftText({ period: 'cycle', left, most: buyLimit });
    return { tid, count, limit, payType: exchange().assertType, price, isHot: isRecommand, isSoldOut: isBuyAll };
  }

  onClickBuyHandler(): void {
    // The event carries the row's whole good, because the dialog needs its price, index and
    // remaining purchases.
    this.appDispatcher(EventName.OPEN_LIMITED_TIME_SHOP_BUY_VIEW, this.data);
  }
}

/** The shop in which the exchange's currency is spent. */
export class LimitedTimeShopView extends PopPanel {
  gImgMoney: Image;
  gTxtMoney: Label;
  gList: LumScroller;

  constructor() {
    super('skins.limitedTimeShopView', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    const { left, top, width, height, gap } = GOODS;
    this.gList = this.addChild(new LumScroller(LimitedTimeShopItem, width, height, 0, gap));
    // Rows are keyed by the good's index, not by their position in the manager's list, which can
    // change: a good that is sold out can be found at the end of gStoreList.
    this.gList.keepOrder(({ index }: LimitedTimeExchangeVo) => index);
    hangList(this.gList, left, top);
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.updateView);
    this.listen(EventName.LIMITED_TIME_SHOP_UPDATE, this.updateView);
    this.listen(EventName.OPERATE_ACTIVITY_STATE_CHANGE, this.closeAtEnd);
    // The events only report later changes, so the first fill has to be done here.
    this.updateView();
  }

  private closeAtEnd(): void {
    // The state event isn't specific to this activity, so the shop stays open as long as the
    // exchange may still be shown.
    if (OperateActivityManager.getInstance().isCanShowActivityByType(OPERATE_ACTIVITY_TYPE.LIMIT_TIME_EXCHANGE)) return;
    // Dialogs on top go first, or a buy dialog could outlast the shop it belongs to.
    PopPanelManager.closeDialogsOn(this);
    this.close();
  }

  private updateView(): void {
    const { assertType, gStoreList } = exchange();
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(assertType);
    this.gTxtMoney.text = MoneyUtil.formatMoney(MoneyUtil.getMoneyCountByType(assertType));
    this.gList.updateData(gStoreList);
  }
}
