import type { Image } from '#core/picture/Image';
import { single } from '#engine/base/single';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const DATA_URL = 'data:image/png;base64,';

/** A window with a QR code, with which the player pays on another device. */
export class RechargeQRcodeView extends PopPanel {
  gImgCode: Image;
  gBtnLeave: SimpleButton;
  private gGold: number;

  static show(code: string): void {
    const view = single(RechargeQRcodeView);
    view.open();
    view.gImgCode.base64Str = code.replace(DATA_URL, '');
  }

  constructor() {
    super('skins.rechargeQRcodeView', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    this.gBgMask.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.close, this);
    this.onTap(this.gBtnLeave, this.close);
  }

  override active(): void {
    super.active();
    this.gGold = RoleManager.selfPlayerVo.goldCoin;
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.closeOncePaid);
  }

  override deActive(): void {
    super.deActive();
    this.gImgCode.base64Str = '';
  }

  /** The server doesn't say which payment has arrived. So the window closes as soon as the player's gold rises. */
  private closeOncePaid(): void {
    const { goldCoin } = RoleManager.selfPlayerVo;
    if (goldCoin > this.gGold) this.close();
    this.gGold = goldCoin;
  }
}
