import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { RoleManager } from '../role/RoleManager';
import type { M_SUPER_VIP_CFG } from './messages';

/** How to contact the game's service, and whether this player may see it. */
export class SuperVipConfigVo {
  status = 0;
  /** One of `ContactType`. */
  type = 0;
  value = '';
  payGold = 0;
  isOpen = 0;

  setData({ status, type, value, payGold, isOpen }: M_SUPER_VIP_CFG): void {
    Object.assign(this, { status: status.value, type: type.value, value, payGold, isOpen: isOpen.value });
  }
}

export class SuperVipManager extends Manager {
  /** The payments, in gold, from which the HUD shows the button. */
  limitOpen = 0;
  private config: SuperVipConfigVo | null = null;

  onSuperVipHandler(message: M_SUPER_VIP_CFG): void {
    this.config ??= new SuperVipConfigVo();
    this.config.setData(message);
    this.limitOpen = message.showIconGold;
    this.isShowIcon();
  }

  /** Tells the HUD whether to show the button. */
  isShowIcon(): void {
    GameDispatcher.send(EventName.UPDATE_SUPER_VIP_ICON, this.getIsOpen());
  }

  getIsOpen(): boolean {
    return (
      !!this.config?.isOpen &&
      SystemOpenManager.getInstance().isSystempOpen(SystemIconID.SUPER_VIP) &&
      RoleManager.selfPlayerVo.totalPay >= this.limitOpen
    );
  }

  getSuperVipVo(): SuperVipConfigVo | null {
    return this.config;
  }
}
