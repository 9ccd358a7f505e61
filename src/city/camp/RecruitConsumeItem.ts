/*
 * Shows an amount of one currency with its icon, in green if the player has enough and in red if
 * not. The colour is worked out again whenever the player's money changes while the item is
 * active. A tap shows the tips for the currency.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { ResourceGetConst } from '#items/resourceGet/ResourceGetConst';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';

/** The price of an order in one currency. */
export class RecruitConsumeItem extends BaseContainer {
  gImgIcon: Image;
  gTxtCount: Label;
  private type = 0;
  private count = 0;

  constructor() {
    super('skins.RecruitConsumeItem');
    // Icon and label take no touches of their own, so a tap on either counts for the whole item.
    this.touchChildren = false;
    this.onTap(this, this.showTips);
  }

  setMoneyTypeAndCount(type: number, count: number): void {
    this.type = type;
    this.count = count;
    this.gImgIcon.source = MoneyUtil.getMoneyIconUrlByType(type);
    this.update();
  }

  /**
   * Only compares and opens nothing, unlike `meet`, so `update` can read it at every change of
   * money.
   */
  get isOwned(): boolean {
    return MoneyUtil.judgeMeetMoneyCount(this.type, this.count, false, false);
  }

  /**
   * Whether the player has enough. If not, a window opens that shows where to get more, so only read this when he wants
   * to pay.
   */
  get meet(): boolean {
    if (this.isOwned) return true;
    this.appDispatcher(EventName.OPEN_RESOURCE_GET_PANEL, ResourceGetConst.getTypeByMoneyType(this.type));
    return false;
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.update);
  }

  private update(): void {
    // The type is 0 until a price has been set, and money may change before that. There is no
    // amount to colour yet.
    if (!this.type) return;
    this.gTxtCount.htmlText = HtmlUtil.color(`${this.count}`, this.isOwned ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
  }

  private showTips(): void {
    GlobalTips.getInstance().showGoodsTipsById(MoneyUtil.changeTypeToId(this.type));
  }
}
