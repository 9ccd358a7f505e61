import { givesRedPackets } from '#activity/redPacket/givesRedPackets';
import { RedPacketManager } from '#activity/redPacket/RedPacketManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { askUntilCome } from '#core/wire/askUntilCome';
import { whenCalm } from '#guide/tutorial/popUps';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MainCityInfoVo } from './MainCityInfoVo';
import { MainCityPanelManager } from './MainCityPanelManager';
import { MainCityUpgradePanel } from './MainCityUpgradePanel';
import {
  Att64Type,
  C_MAIN_CITY_HARVEST,
  C_MAIN_CITY_UPGRADE_AWARD,
  M_MAIN_CITY_PANEL,
  M_MAIN_CITY_UPGRADE_REWARD,
  M_STORE_HERO_EXP_UPDATE,
} from './messages';
import { StoreHeroExpManager } from './StoreHeroExpManager';

const FIGHT = 'fight';

/** Follows the city's level, and opens the level-up window when nothing else is in the way. */
export class MainCityPanelController extends Controller {
  private readonly manager = MainCityPanelManager.getInstance();
  /** The things on the screen for which the level-up window has to wait, such as a battle. */
  private readonly inTheWay = new Set<string>();
  /**
   * A copy of the record after the last message about the level. After a reconnection, the player's data may already
   * have a higher level, without such a message.
   */
  private told: MainCityInfoVo | null = null;
  /** The record before the level-ups that the player hasn't seen yet. */
  private gOldVo = new MainCityInfoVo();
  /** Whether all windows were closed before the player had seen the last level-up. It is then shown later. */
  private isUnseen = false;

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.SEND_CHARGE_MAINCITY, () => socket.request(C_MAIN_CITY_HARVEST));
    this.addEventListener(MainCityUpgradePanel.GET_UPGRADE_AWARD, () =>
      askUntilCome(C_MAIN_CITY_UPGRADE_AWARD, M_MAIN_CITY_UPGRADE_REWARD),
    );
    this.addEventListener(EventName.OPEN_MAIN_CITY_UPGRADE_PANEL, this.tryPanel, this);
    this.addEventListener(EventName.MAIN_CITY_RISE_UNSEEN, () => {
      if (!GameManager.getInstance().isGameStart) return;
      this.isUnseen = true;
      whenCalm(this.showUnseen);
    });
    for (const type of [EventName.CAPITALATE_VIEW_CHANGE_SHOW, EventName.OUTLINE_PANEL_CHANGE_SHOW]) {
      this.addEventListener(type, ({ data }: LumEvent<boolean>) => this.setInTheWay(type, data));
    }
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_MAIN_CITY_PANEL, this.onLevel, this);
    this.socket.addMsgListener(M_STORE_HERO_EXP_UPDATE, this.onHeroExp, this);
    this.socket.addMsgListener(M_MAIN_CITY_UPGRADE_REWARD, this.onReward, this);
  }

  /** Called at each `FIGHT_STATE_CHANGE`. `isOn` says whether a battle is on the screen. */
  onFightStateChange(isOn: boolean): void {
    this.setInTheWay(FIGHT, isOn);
  }

  override clear(): void {
    this.manager.mainCityInfoVo.clear();
    // A logout closes everything that was in the way. Without this, the level-up window would open over the login.
    this.manager.gIsUpgrade = false;
    this.inTheWay.clear();
    this.told = null;
    this.isUnseen = false;
  }

  private setInTheWay(what: string, isShown: boolean): void {
    if (isShown) this.inTheWay.add(what);
    else this.inTheWay.delete(what);
    // A battle that ends opens the window from which the player came. The level-up window has to lie above that.
    oncePerFrame(this.tryPanel, this);
  }

  private onLevel(message: M_MAIN_CITY_PANEL): void {
    const { manager } = this;
    const level = message.mainCityLevel.value;
    const isKnown = manager.gMainCityLevel === level;
    const before = this.told ?? new MainCityInfoVo().clone(manager.mainCityInfoVo);
    const risen = before.mainCityLevel > 0 && before.mainCityLevel < level;
    if (risen) {
      if (!manager.gIsUpgrade && !manager.mainCityUpgradeIsShow && !this.isUnseen) this.gOldVo = before;
      manager.gIsUpgrade = true;
    }
    manager.setMainCityInfo(message);
    this.told = new MainCityInfoVo().clone(manager.mainCityInfoVo);
    // The record asks for the window when its level changes. Here the record had the new level already, so the window
    // is asked for now.
    if (risen && isKnown) this.tryPanel();
    if (givesRedPackets()) RedPacketManager.getInstance().update();
  }

  private tryPanel(): void {
    if (!this.manager.gIsUpgrade || this.inTheWay.size) return;
    this.manager.gIsUpgrade = false;
    this.showRise();
  }

  private showRise(): void {
    this.isUnseen = false;
    PopPanelManager.creatPanel('mainCityPanel.MainCityUpgradePanel')?.show(this.gOldVo);
  }

  /** Another level-up may have come in the meantime. Its window has then shown both. */
  private readonly showUnseen = (): void => {
    if (this.isUnseen) this.showRise();
  };

  private onHeroExp({ att64MsgVoArr }: M_STORE_HERO_EXP_UPDATE): void {
    const stored = att64MsgVoArr.find(({ type }) => type.value === Att64Type.STORE_HERO_EXP);
    if (stored) StoreHeroExpManager.getInstance().storeHeroExp = stored.value64.toString();
  }

  private onReward(): void {
    for (const { tid, count } of this.manager.gAward) GlobalTips.getInstance().showGetProp(tid, count);
  }
}
