/*
 * Links the wheel activity's messages, events and windows. Messages from the server go straight to
 * the manager, which keeps the state and sends update events. Requests from the views arrive as
 * bus events and become commands here, so a view can ask for a turn without naming the command.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HappyTurnplateManager } from './HappyTurnplateManager';
import {
  C_AA_HAPPY_TURNPLATE_HISTORY,
  C_AA_HAPPY_TURNPLATE_LOTTERY,
  C_AA_HAPPY_TURNPLATE_STAGE_DRAW,
  M_AA_HAPPY_TURNPLATE_CFG,
  M_AA_HAPPY_TURNPLATE_HISTORY,
  M_AA_HAPPY_TURNPLATE_INFO,
  M_AA_HAPPY_TURNPLATE_LOTTERY,
  M_AA_HAPPY_TURNPLATE_STAGE_DRAW,
} from './messages';

export class HappyTurnplateController extends Controller {
  override init(): void {
    const { socket } = this;
    const manager = HappyTurnplateManager.getInstance();
    // The manager is handed over along with its methods, because they use `this` to reach its
    // fields.
    socket.addMsgListener(M_AA_HAPPY_TURNPLATE_CFG, manager.onHappyTurnplateCfgHandler, manager);
    socket.addMsgListener(M_AA_HAPPY_TURNPLATE_HISTORY, manager.onHappyTurnplateHistoryHandler, manager);
    socket.addMsgListener(M_AA_HAPPY_TURNPLATE_INFO, manager.onHappyTurnplateInfoHandler, manager);
    socket.addMsgListener(M_AA_HAPPY_TURNPLATE_LOTTERY, manager.onHappyTurnplateLotteryHandler, manager);
    socket.addMsgListener(M_AA_HAPPY_TURNPLATE_STAGE_DRAW, manager.onHappyTurnplateDrawHandler, manager);
    // Nothing here waits for the answer: the main view does, as it sends this event through an
    // attempt.
    this.addEventListener(EventName.REQUEST_HAPPY_TURNPLATE_LOTTERY, ({ data }) =>
      socket.request(C_AA_HAPPY_TURNPLATE_LOTTERY, data),
    );
    // The condition compares the id alone and not `succ`, so a refusal that carries the same id
    // ends the attempt too.
    this.addEventListener(EventName.REQUEST_HAPPY_TURNPLATE_STAGE_DRAW, ({ data }) =>
      attempt(C_AA_HAPPY_TURNPLATE_STAGE_DRAW, data).until(M_AA_HAPPY_TURNPLATE_STAGE_DRAW, ({ id }) => id === data.id),
    );
    // The event carries the bare type, which is wrapped for the command: 2 becomes { type: 2 }.
    this.addEventListener(EventName.REQUEST_HAPPY_TURNPLATE_LOG, ({ data: type }) =>
      socket.request(C_AA_HAPPY_TURNPLATE_HISTORY, { type }),
    );
    // If no panel is returned, the optional call does nothing and the event has no effect.
    this.addEventListener(EventName.OPEN_HAPPY_TURNPLATE_BOX_PANEL, ({ data: id }) =>
      PopPanelManager.creatPanel('HappyTurnplateBoxPanel')?.showStage(id),
    );
    this.addEventListener(EventName.OPEN_HAPPY_TURNPLATE_LOG_PANEL, () =>
      PopPanelManager.creatPanel('HappyTurnplateLogView')?.open(),
    );
  }
}
