/*
 * Shows the packs on sale as a list and sends a purchase when a row's button is tapped. The view
 * takes its rows from the manager and redraws them when the update event says that a new
 * configuration has come. A row changes no counts after a purchase: the number left changes with
 * the next configuration.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { LimitedTimeTreasureManager, type LimitedTimeTreasureVo } from './LimitedTimeTreasureManager';
import { C_LIMITED_TIME_TREASURE_BUY, M_LIMITED_TIME_TREASURE_BUY } from './messages';

const TEXT_LEFT = 66212;
const TEXT_SOLD_OUT = 66213;
const FULL_PRICE = 10;

const text = LanguageUtil.getLanguage;

export class LimitedTimeTreasureItem extends BaseItemRenderer<LimitedTimeTreasureVo> {
  gImgDiscount: Image;
  gTxtLimit: Label;
  gItems: PropRow;
  gGroupPrice: Group;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;

  constructor() {
    super('skins.limitedTimeTreasureItem');
    this.onTap(this.gBtnBuy, this.buy);
  }

  protected override drawRow(pack: LimitedTimeTreasureVo): void {
    const { itemList, price, rate, left } = pack;
    // A rate of 0 or 10 shows no badge. A rate of 8 shows discount_8_png. The name is built only
    // for a visible badge, so it never contains a rate outside 1 to 9.
    this.gImgDiscount.visible = rate > 0 && rate < FULL_PRICE;
    if (this.gImgDiscount.visible) this.gImgDiscount.source = `randomShop_json.discount_${rate}_png`;
    // The manager cuts the number off at 0: a limit of 3 with 5 purchases gives 0, which is shown
    // in red.
    this.gTxtLimit.htmlText = text(TEXT_LEFT, HtmlUtil.color(left, left ? ColorUtil.GREEN_STR : ColorUtil.RED_STR));
    this.gItems.swap(itemList);
    this.gTxtPrice.text = `${price}`;
    this.gGroupPrice.alpha = left ? 1 : 0.5;
    this.gBtnBuy.enabled = left > 0;
  }

  /**
   * The checks run from the general to the particular and the first one that fails decides. So a
   * pack that is sold out in an event that is over reports just the end of the event.
   */
  private buy(): void {
    const { id, price, left } = this.data;
    const isRunning = OperateActivityManager.getInstance().isCanShowActivityByType(
      OPERATE_ACTIVITY_TYPE.LIMIT_TREASURE,
    );
    if (!isRunning) Message.say(TEXT_EVENT_OVER);
    else if (!left) Message.say(TEXT_SOLD_OUT);
    else if (MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, price)) {
      // The attempt lasts until the answer for the same id, so an answer for pack 2 doesn't end
      // the attempt for pack 1.
      attempt(C_LIMITED_TIME_TREASURE_BUY, { id }).until(
        M_LIMITED_TIME_TREASURE_BUY,
        (answer) => answer.id.value === id,
      );
    }
  }
}

/** The page that sells packs for gold. */
export class LimitedTimeTreasureView extends OperateActivityBaseView {
  gList: LumScroller;

  constructor() {
    super('operateActivityBaseView2');
  }

  /**
   * The fallback is used for an empty address as well as a missing one, because || decides and not
   * ??.
   */
  protected override get bannerUrl(): string {
    return super.bannerUrl || UrlManager.getOperateActivityBanner(OPERATE_ACTIVITY_TYPE.LIMIT_TREASURE);
  }

  protected override configUI(): void {
    this.gList = this.addList(LimitedTimeTreasureItem);
    // The manager sorts packs that are sold out to the end. Without the ids given here, a pack
    // could jump away from its place as soon as its last piece is bought.
    this.gList.keepOrder(({ id }: LimitedTimeTreasureVo) => id);
  }

  override active(): void {
    super.active();
    this.listen(EventName.LIMITED_TIME_TREASURE_UPDATE, this.updateView);
  }

  protected override updateView(): void {
    this.gList.updateData(LimitedTimeTreasureManager.getInstance().limitedTimeTreasureList);
  }
}
