/*
 * Shows the gold goods as a grid and the player's progress to the next VIP level. Opening it draws
 * what is already known and then asks the server for a fresh list, whose arrival redraws the goods
 * through `UPDATE_RECHARGE_VIEW`. The VIP part is redrawn by an event of its own.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { RoleManager } from '#player/role/RoleManager';
import { VipManager } from '#player/vip/VipManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RechargeItem } from './RechargeItem';
import { RechargeManager } from './RechargeManager';
import { rechargeType } from './rechargeType';

const TITLE = 7602001;
const TEXT_VIP = 7602002;
const TEXT_NEXT_VIP = 7602003;
const TEXT_TOP_VIP = 7602004;

const text = LanguageUtil.getLanguage;

/** The recharge window: gold for money, and above it the player's VIP level. */
export class RechargeView extends PopPanel {
  gTxtVip: Label;
  gTxtNext: Label;
  gTxtExp: Label;
  gTxtEmpty: Label;
  gBar: ProgressBar;
  gBtnVip: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.RechargeView', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(RechargeItem, 612, 752, 6, 8));
    this.gList.setOrientation('rows', 3);
    this.gList.x = 14;
    this.gList.anchors = { top: 304, bottom: 29 };
    this.onTap(this.gBtnVip, () => this.appDispatcher(EventName.OPEN_VIP_PANEL));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.showGoods);
    this.listen(VipManager.getInstance(), EventName.USER_VIP_LEVEL_UPDATE, this.showVip);
    this.showGoods();
    this.showVip();
    // Sent last, when the listener for the answer is in place.
    this.appDispatcher(EventName.SEND_RECHARGE_DATA);
  }

  private showGoods(): void {
    const manager = RechargeManager.getInstance();
    const goods = manager.hasType(rechargeType.GOLD_COIN) ? manager.getRechargeVoByType(rechargeType.GOLD_COIN) : null;
    this.gList.updateData(goods);
    // Covers both a type that the server hasn't sent (null) and one without any displayed goods
    // (an empty list).
    this.gTxtEmpty.visible = !goods?.length;
  }

  private showVip(): void {
    const { vipLevel, vipIntegral } = RoleManager.selfPlayerVo;
    // There is no next level at the top, and every line below has a case for that.
    const next = VipManager.getInstance().getVipDataByVipLevel(vipLevel + 1);
    this.gTxtVip.text = text(TEXT_VIP, vipLevel);
    this.gTxtNext.htmlText = next ? text(TEXT_NEXT_VIP, next.exp - vipIntegral, next.level) : text(TEXT_TOP_VIP);
    this.gTxtExp.text = next ? `${vipIntegral}/${next.exp}` : `${vipIntegral}`;
    // With 30 points and a next level at 100, the text reads `30/100` and the bar is at 30 of 100.
    // At the top it is 1 of 1, a full bar.
    this.gBar.maximum = next?.exp ?? 1;
    this.gBar.value = next ? vipIntegral : 1;
  }
}
