/*
 * Connects the exchange of heroes to the bus and the socket, while HeroExchangeManager holds the
 * state. A tap on an icon and the event for opening the window both end in openWindow, which asks
 * the manager first. Answers from the server go to the manager for parsing, and a change of the
 * bag makes it check the icons' bubbles again.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HALL_OF_ICON, HeroExchangeManager } from './HeroExchangeManager';
import { C_HERO_EXCHANGE, M_HERO_EXCHANGE, M_HERO_EXCHANGE_PANEL } from './messages';

const manager = () => HeroExchangeManager.getInstance();

export class HeroExchangeController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HERO_EXCHANGE_PANEL, ({ data }) => this.openWindow(data));
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data: icon }) => {
      // The event comes for other icons as well; those without an entry in the table are left
      // alone and keep their bubbles.
      if (!HALL_OF_ICON[icon]) return;
      this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, icon);
      this.openWindow(icon);
    });
    // The icon may be created after the exchanges have come, and then lacks its bubble.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data: icon }) => {
      if (HALL_OF_ICON[icon]) manager().firstCheckRightUpIconBubble();
    });
    this.addEventListener(EventName.SEND_HERO_EXCHANGE, ({ data }) =>
      attempt(C_HERO_EXCHANGE, data).until(M_HERO_EXCHANGE),
    );
    BagManager.getInstance().addEventListener(BagManager.UPDATE, () => manager().checkRightUpIconBubble(), this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HERO_EXCHANGE_PANEL, (message) => manager().parseHeroExchangePanelMsg(message), this);
    this.socket.addMsgListener(M_HERO_EXCHANGE, (message) => manager().parseHeroExchangeMsg(message), this);
  }

  override gameStartCallBack(): void {
    manager().firstCheckRightUpIconBubble();
  }

  private openWindow(iconId: number): void {
    // Both ways in end here, so the manager's state for the icon is checked in either case;
    // without one, nothing opens.
    if (manager().getHeroExchangeIconState(iconId))
      PopPanelManager.creatPanel('heroExchange.HeroExchangePanel')?.show(iconId);
  }
}
