/*
 * Connects the three card managers with the server and the event bus. Server messages go straight
 * to the managers' handlers, and request events from the pages become wire messages sent through
 * attempt. Updates of the lifetime and weekly cards are also passed on as a refresh of the main
 * UI. Claiming the custom card takes two rounds: the select answer makes its manager send the
 * event that requests the draw.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { DiyWeekCardManager } from './DiyWeekCardManager';
import { GROUPS } from './DiyWeekCardVo';
import { LuxuriousWeekCardManager } from './LuxuriousWeekCardManager';
import * as wire from './messages';
import { PersonalCardManager } from './PersonalCardManager';

const lifetime = () => PersonalCardManager.getInstance();
const week = () => LuxuriousWeekCardManager.getInstance();
const diy = () => DiyWeekCardManager.getInstance();

export class PersonalCardController extends Controller {
  override listNotification(): void {
    // The attempt ends with the card's info message, which also carries the new isGot to the
    // manager.
    this.addEventListener(EventName.REQUEST_PERSONAL_CARD_AWARD, () =>
      attempt(wire.C_PERMANENT_CARD_DRAW).until(wire.M_PERMANENT_CARD_INFO),
    );
    this.addEventListener(EventName.UPDATE_PERSONAL_CARD_VIEW, () => this.dispatcherEvent(EventName.REFRESH_MAIN_UI));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_PERMANENT_CARD_CFG, (message) => lifetime().personalCardCfgHandler(message));
    this.socket.addMsgListener(wire.M_PERMANENT_CARD_INFO, (message) => lifetime().personalCardInfoHandler(message));
  }
}

export class LuxuriousWeekCardController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.UPDATE_WEEKLY_CARD_VIEW, () => this.dispatcherEvent(EventName.REFRESH_MAIN_UI));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_WEEKLY_CARD_INFO, (message) => week().onWeekCardInfoHandler(message));
  }

  override clear(): void {
    // The end check would otherwise keep running and sending updates after the controller is
    // cleared.
    week().stopCheck();
  }
}

export class DiyWeelCardController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_DIY_WEEK_CARD_SELECT, () => {
      const tier = diy().runningTier;
      // GROUPS runs from 1 to 3, so the lists come out in the order of their names. Picks 101,
      // 100, 103 and 201 give list1 [101, 100, 103], list2 [201] and an empty list3; picksOf
      // leaves out the null gaps.
      const [list1, list2, list3] = GROUPS.map((group) =>
        diy()
          .picksOf(tier, group)
          .map(({ id }) => id),
      );
      attempt(wire.C_DIY_WEEK_CARD_SELECT, { list1, list2, list3 }).until(wire.M_DIY_WEEK_CARD_SELECT);
    });
    this.addEventListener(EventName.REQUEST_DIY_WEEK_CARD_DRAW, () =>
      attempt(wire.C_DIY_WEEK_CARD_DRAW).until(wire.M_DIY_WEEK_CARD_DRAW),
    );
    this.addEventListener(EventName.NEW_DAY, () => diy().showState());
  }

  override registerMsgHandler(): void {
    // This handler clears the picks, and the info handler puts the saved ones back, so the config
    // has to arrive before the info.
    this.socket.addMsgListener(wire.M_DIY_WEEK_CARD_CONFIG, (message) => diy().diyWeekCardCfgHandler(message));
    this.socket.addMsgListener(wire.M_DIY_WEEK_CARD_INFO, (message) => diy().diyWeekCardInfoHandler(message));
    this.socket.addMsgListener(wire.M_DIY_WEEK_CARD_SELECT, (message) => diy().diyWeekCardSelectHandler(message));
    this.socket.addMsgListener(wire.M_DIY_WEEK_CARD_DRAW, (message) => diy().diyWeekCardDrawHandler(message));
  }
}
