/*
 * Connects the nation treasures' windows, the server and the manager. Requests arrive as bus
 * events and go out through `attempt`, each paired with the message that answers it. An answer
 * first updates `CountryTreasureManager`, which tells the windows by events, and then the bubble
 * on the bottom icon is worked out anew. Changes of the bag, the money and the main city's level
 * lead to the same check, as they can decide what the player is able to raise.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from '../bag/BagManager';
import { CountryTreasureManager } from './CountryTreasureManager';
import * as wire from './messages';

const ICON = SystemIconID.COUNTRY_TREASURE;
const TEXT_TRANSFERRED = 14480;

export class CountryTreasureController extends Controller {
  override listNotification(): void {
    // The event comes with the id of the icon that was tapped, so other icons are ignored here.
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => data === ICON && this.openPanel());
    this.addEventListener(EventName.OPEN_COUNTRY_TREASURE_PANEL, ({ data }) => this.openPanel(data));
    this.addEventListener(EventName.COUNTRY_TREASURE_TRANSFER_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('CountryTreasureTransferPanel')?.showPanel(data.vo),
    );
    this.addEventListener(EventName.SEND_COUNTRY_TREASURE_ACTIVE, ({ data: id }) =>
      attempt(wire.C_COUNTRY_TREASURE_ACTIVE, { id }).until(wire.M_COUNTRY_TREASURE_ACTIVE),
    );
    this.addEventListener(EventName.SEND_COUNTRY_TREASURE_UPGRADE, ({ data: id }) =>
      attempt(wire.C_COUNTRY_TREASURE_UPGRADE, { id }).until(wire.M_COUNTRY_TREASURE_UPGRADE),
    );
    this.addEventListener(EventName.SEND_COUNTRY_TREASURE_STEP_UP, ({ data: id }) =>
      attempt(wire.C_COUNTRY_TREASURE_STEP_UP, { id }).until(wire.M_COUNTRY_TREASURE_STEP_UP),
    );
    // The text waits for the server's answer, so the player isn't told of an exchange that is
    // still under way.
    this.addEventListener(EventName.REQUEST_COUNTRY_TREASURE_TRANSFER, ({ data }) =>
      attempt(wire.C_COUNTRY_TREASURE_TRANSFER, data)
        .until(wire.M_COUNTRY_TREASURE_TRANSFER)
        .done(() => Message.say(TEXT_TRANSFERRED)),
    );

    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, this.checkSoon, this);
    BagManager.getInstance().addEventListener(BagManager.UPDATE, this.checkSoon, this);
  }

  override registerMsgHandler(): void {
    const manager = CountryTreasureManager.getInstance();
    const updates = [
      [wire.M_COUNTRY_TREASURE_INFO, manager.updateCountryTreasureInfo],
      [wire.M_COUNTRY_TREASURE_ACTIVE, manager.updateCountryTreasureActive],
      [wire.M_COUNTRY_TREASURE_UPGRADE, manager.updateCountryTreasureLevel],
      [wire.M_COUNTRY_TREASURE_STEP_UP, manager.updateCountryTreasureStep],
      [wire.M_COUNTRY_TREASURE_TRANSFER, manager.updateCountryTreasureTransferHandler],
    ] as const;
    for (const [kind, update] of updates) {
      this.socket.addMsgListener(kind, (message) => {
        // The methods in the table are taken off the manager unbound, so `call` has to give them
        // their `this`. The bubble comes second because it reads the records that the update has
        // just stored.
        update.call(manager, message);
        this.checkBubble();
      });
    }
  }

  override gameStartCallBack(): void {
    // Each login makes a new `selfPlayerVo`, so the listener is added here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.MONEY_UPDATE, this.checkSoon, this);
    this.checkBubble();
  }

  /**
   * A purchase that changes both the bag and the money in one frame leads to one check instead of
   * two.
   */
  private checkSoon(): void {
    oncePerFrame(this.checkBubble, this);
  }

  private checkBubble(): void {
    if (CountryTreasureManager.getInstance().checkBubble())
      this.dispatcherEvent(EventName.ADD_BOTTOM_ICON_BUBBLE, { id: ICON });
    else this.dispatcherEvent(EventName.REMOVE_BOTTOM_ICON_BUBBLE, ICON);
  }

  private openPanel(tab = 0): void {
    // The icon and the event both pass here, so `mayUse` decides for either way in. The icon gives
    // no tab and gets the first.
    if (mayUse(ICON)) PopPanelManager.creatPanel('CountryTreasurePanel')?.showPanel(tab);
  }
}
