/*
 * Links the dragon artery's windows with the server. Bus events open panels or become requests,
 * and the server's messages go to the handlers of `DragonArteryManager`. Changes to coins, the bag
 * or hero experience all end in `checkSoon`, which asks for a new look at the red dot.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DragonArteryManager } from './DragonArteryManager';
import {
  C_DRAGON_ARTERY_BREAK,
  C_DRAGON_ARTERY_ELITE_ADD_HERO_EXP,
  C_DRAGON_ARTERY_ELITE_BREAK,
  C_DRAGON_ARTERY_ELITE_DRAW,
  C_DRAGON_ARTERY_INCREASE,
  C_DRAGON_ARTERY_SLOT_HERO_OP,
  C_DRAGON_ARTERY_SLOT_OPEN,
  isRefusal,
  M_DRAGON_ARTERY_DATA_UPDATE,
  M_DRAGON_ARTERY_ELITE_INFO,
  M_DRAGON_ARTERY_INFO_UPDATE,
  M_DRAGON_ARTERY_PROTO_RETURN,
  M_DRAGON_ARTERY_SLOT_LIST_UPDATE,
} from './messages';

const { creatPanel } = PopPanelManager;

/**
 * Both the bottom icon and the open event come through here, so the same `mayUse` check holds for
 * both.
 */
function openArtery(): void {
  if (mayUse(SystemIconID.DRAGON_ARTERY)) creatPanel('dragonArtery.DragonArteryPanel', true);
}

export class DragonArteryController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    // The event carries the id of the icon that was tapped, so other systems' icons are passed
    // over.
    this.addEventListener(
      EventName.BOTTOM_ICON_CLICK,
      ({ data }) => data === SystemIconID.DRAGON_ARTERY && openArtery(),
    );
    this.addEventListener(EventName.OPEN_DRAGON_ARTERY_PANEL, openArtery);
    this.addEventListener(EventName.OPEN_ELITE_ADD_HERO_EXP_PANEL, () => creatPanel('DragonArteryEliteBuyPanel', true));
    // `creatPanel` may return no panel; the data is then dropped.
    this.addEventListener(EventName.OPEN_DRAGON_ARTERY_LEVEL_UP_PANEL, ({ data }) =>
      creatPanel('dragonArtery.DragonArteryLevelUpPanel')?.showPanel(data),
    );

    this.addEventListener(EventName.REQUEST_DRAGON_ARTERY_BREAK, () => socket.request(C_DRAGON_ARTERY_BREAK));
    this.addEventListener(EventName.REQUEST_DRAGON_ARTERY_INCREASE, () => socket.request(C_DRAGON_ARTERY_INCREASE));
    // The new slot list ends the attempt as a success. A return message ends it only if
    // `isRefusal` accepts it, since that message also answers other requests.
    this.addEventListener(EventName.SEND_DRAGON_ARTERY_SLOT_OPEN, ({ data: id }) =>
      attempt(C_DRAGON_ARTERY_SLOT_OPEN, { id })
        .until(M_DRAGON_ARTERY_SLOT_LIST_UPDATE)
        .unless(M_DRAGON_ARTERY_PROTO_RETURN, isRefusal),
    );
    // `heroId` may be left out of the event, and 0 is sent in its place.
    this.addEventListener(EventName.SEND_DRAGON_ARTERY_SLOT_HERO_OP, ({ data: { id, heroId = 0, op } }) =>
      attempt(C_DRAGON_ARTERY_SLOT_HERO_OP, { id, heroId, op })
        .until(M_DRAGON_ARTERY_SLOT_LIST_UPDATE)
        .unless(M_DRAGON_ARTERY_PROTO_RETURN, isRefusal),
    );
    this.addEventListener(EventName.REQUEST_DRAGON_ARTERY_ELITE_ADD_HERO_EXP, ({ data }) =>
      socket.request(C_DRAGON_ARTERY_ELITE_ADD_HERO_EXP, data),
    );
    // The draw and the elite break wait for the return message itself, whatever its result, so
    // they have no `unless`.
    this.addEventListener(EventName.REQUEST_DRAGON_ARTERY_ELITE_DRWA, () =>
      attempt(C_DRAGON_ARTERY_ELITE_DRAW).until(M_DRAGON_ARTERY_PROTO_RETURN),
    );
    this.addEventListener(EventName.REQUEST_DRAGON_ARTERY_ELITE_BREAK, () =>
      attempt(C_DRAGON_ARTERY_ELITE_BREAK).until(M_DRAGON_ARTERY_PROTO_RETURN),
    );

    // Both sources can change what the player is able to pay, so each leads to a new check.
    this.addEventListener(EventName.DRAGON_ARTERY_COIN_CHANGE, this.checkSoon, this);
    BagManager.getInstance().addEventListener(BagManager.UPDATE, this.checkSoon, this);
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const artery = DragonArteryManager.getInstance();
    // The manager is passed along as the handlers' `this`, since they are handed over as bare
    // methods.
    socket.addMsgListener(M_DRAGON_ARTERY_DATA_UPDATE, artery.updateDataMsg, artery);
    socket.addMsgListener(M_DRAGON_ARTERY_INFO_UPDATE, artery.onDragonArteryInfoUpdateHandler, artery);
    socket.addMsgListener(M_DRAGON_ARTERY_SLOT_LIST_UPDATE, artery.updateSlotListMsg, artery);
    socket.addMsgListener(M_DRAGON_ARTERY_ELITE_INFO, artery.updateEliteInfo, artery);
    // The manager handles the result first and returns what the player was given. An empty list
    // opens no reward window.
    socket.addMsgListener(M_DRAGON_ARTERY_PROTO_RETURN, (result) => {
      const given = artery.onDragonArteryProtoReturnHandler(result);
      if (given.length) GetRewardTipsPanel.show(given, null, null, false);
    });
  }

  override gameStartCallBack(): void {
    // Each login makes a new `selfPlayerVo`, so the listener is added here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.UPDATE_HERO_EXP, this.checkSoon, this);
  }

  /** The red dot is lit if the player can pay for the next step. */
  private checkSoon(): void {
    // One action may change coins and several items at once. Three such updates in a frame lead to
    // a single bubble event.
    oncePerFrame(this.checkBubble, this);
  }

  /**
   * Sends only the signal, without data; whoever listens has to work out if the dot is lit.
   */
  private checkBubble(): void {
    this.dispatcherEvent(EventName.UPDATE_DRAGON_ARTERY_BUBBLE);
  }
}
