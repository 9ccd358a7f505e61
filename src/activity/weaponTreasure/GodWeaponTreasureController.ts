/*
 * Links the lottery's events, its server messages and its manager. Requests from the interface go
 * out through the socket, and config and info messages go straight to the manager, which announces
 * the new state. The answers to requests only show awards or a text here and leave the manager
 * alone. Bag updates reach the manager as well, because the red dot depends on how many items for
 * a draw the player has.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { BagManager } from '#items/bag/BagManager';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodWeaponTreasureManager } from './GodWeaponTreasureManager';
import {
  C_GODWEAPON_TREASURE_LOTTERY,
  C_GODWEAPON_TREASURE_RESET,
  C_GODWEAPON_TREASURE_SELECT,
  M_GODWEAPON_TREASURE_CFG,
  M_GODWEAPON_TREASURE_INFO,
  M_GODWEAPON_TREASURE_LOTTERY,
  M_GODWEAPON_TREASURE_RESET,
  M_GODWEAPON_TREASURE_SELECT,
} from './messages';

const TEXT_RESET = 1020368;

/** The answers only bring awards. The server sends the new state in a message of its own. */
export class GodWeaponTreasureController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    const manager = GodWeaponTreasureManager.getInstance();
    this.addEventListener(EventName.OPEN_GOD_WEAPON_TREASURE_SELECT_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('GodWeaponTreasureSelectAwardPanel')?.open(),
    );
    this.addEventListener(EventName.REQUEST_GOD_WEAPON_TREASURE_LOTTERY, () =>
      socket.request(C_GODWEAPON_TREASURE_LOTTERY),
    );
    this.addEventListener(EventName.REQUEST_GOD_WEAPON_TREASURE_RESET, () =>
      socket.request(C_GODWEAPON_TREASURE_RESET),
    );
    this.addEventListener(EventName.REQUEST_GOD_WEAPON_TREASURE_SELECT, ({ data: { id } }) =>
      socket.request(C_GODWEAPON_TREASURE_SELECT, { selectId: id }),
    );
    // checkItems compares the current number of draw items with the one last announced, so bag
    // updates about other items send no events.
    BagManager.getInstance().addEventListener(BagManager.UPDATE, () => oncePerFrame(manager.checkItems, manager));
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const manager = GodWeaponTreasureManager.getInstance();
    // The config builds the award lists with every count at 0 and announces nothing. The info
    // handler then fills in the counts and announces the change. It can only fill in awards
    // already in the list, so the config has to come first. The manager is passed along because
    // both methods need it as `this`.
    socket.addMsgListener(M_GODWEAPON_TREASURE_CFG, manager.onGodWeaponTreasureCfgHandler, manager);
    socket.addMsgListener(M_GODWEAPON_TREASURE_INFO, manager.onGodWeaponTreasureInfoHandler, manager);
    socket.addMsgListener(M_GODWEAPON_TREASURE_LOTTERY, ({ errorCode, awards }) => {
      // A code other than 0 is itself the id of the text to show, so it needs no translation
      // table.
      if (errorCode) Message.say(errorCode);
      else GetRewardTipsPanel.show(awards);
    });
    // A code of 0 is falsy and gives way to TEXT_RESET, so the player sees a message either way.
    socket.addMsgListener(M_GODWEAPON_TREASURE_RESET, ({ errorCode }) => Message.say(errorCode || TEXT_RESET));
    // Success stays silent here: the new choice arrives as selectId in the info message.
    socket.addMsgListener(M_GODWEAPON_TREASURE_SELECT, ({ errorCode }) => {
      if (errorCode) Message.say(errorCode);
    });
  }
}
