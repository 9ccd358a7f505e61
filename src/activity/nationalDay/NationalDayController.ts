/*
 * Passes requests of the national day pages to the server and its answers to `NationalDayManager`.
 * It holds no state: the data of a request event is sent on unchanged, and the manager stores the
 * answers and announces changes. One event stays on the client and opens the window for choosing
 * an award.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from './messages';
import { NationalDayManager } from './NationalDayManager';

export class NationalDayController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_NATIONAL_DAY_LOTTERY, ({ data }) =>
      socket.request(wire.C_AA_NATIONAL_DAY_LOTTERY, data),
    );
    this.addEventListener(EventName.REQUEST_NATIONAL_DAY_STAGE_DRAW, ({ data }) =>
      socket.request(wire.C_AA_NATIONAL_DAY_STAGE_DRAW, data),
    );
    // Claims the reward of a single line of the board. The next request claims a reward for a
    // number of finished lines.
    this.addEventListener(EventName.REQUEST_NATIONAL_DAY_LINE_AWARD_DRAW, ({ data }) =>
      socket.request(wire.C_AA_NATIONAL_DAY_LINE_DRAW, data),
    );
    this.addEventListener(EventName.REQUEST_NATIONAL_DAY_LINE_STAGE_DRAW, ({ data }) =>
      socket.request(wire.C_AA_NATIONAL_DAY_LINE_STAGE_DRAW, data),
    );
    // The data is the whole stage, not just its id, so the window gets the awards to choose from.
    this.addEventListener(EventName.OPEN_NATIONAL_DAY_SELECT_AWARD_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('NationalDaySelectAwardPanel')?.showPanel(data),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const manager = NationalDayManager.getInstance();
    // The handlers are methods that use `this`, so the manager is passed along with each of them.
    socket.addMsgListener(wire.M_AA_NATIONAL_DAY_CFG, manager.onNationalDayCfgHandler, manager);
    socket.addMsgListener(wire.M_AA_NATIONAL_DAY_INFO, manager.onNationalDayInfoHandler, manager);
    socket.addMsgListener(wire.M_AA_NATIONAL_DAY_LOTTERY, manager.onNationalDayLotteryHandler, manager);
    socket.addMsgListener(wire.M_AA_NATIONAL_DAY_STAGE_DRAW, manager.onNationalDayDrawHandler, manager);
    // Answers `C_AA_NATIONAL_DAY_LINE_DRAW`, although this name has `NATION` instead of
    // `NATIONAL`.
    socket.addMsgListener(wire.M_AA_NATION_DAY_LINE_DRAW, manager.onNationalDayLineAwardDrawHandler, manager);
    socket.addMsgListener(wire.M_AA_NATIONAL_DAY_LINE_STAGE_DRAW, manager.onNationalDayLineDrawHandler, manager);
  }
}
