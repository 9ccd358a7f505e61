/*
 * Links the board game to the bus and the socket. Requests from the page and the box window go out
 * as commands, and the server's messages go straight to `MonoployManager`, which announces the
 * changes with bus events of its own.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MonoployManager } from './MonoployManager';
import * as wire from './messages';

export class MonoployController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    // A plain request will do, because the page's `askForThrow` wraps this event in an attempt and
    // handles the failure.
    this.addEventListener(EventName.REQUEST_MONOPLOY_DO, () => socket.request(wire.C_AA_MONOPLOY_LOTTERY));
    // Only an answer with the same id settles the attempt, so one for box 2 doesn't count for box
    // 1.
    this.addEventListener(EventName.REQUEST_MONOPLOY_STAGE_AWARD, ({ data }) =>
      attempt(wire.C_AA_MONOPLOY_DRWA, data).until(wire.M_AA_MONOPLOY_DRAW, ({ id }) => id.value === data.id),
    );
    this.addEventListener(EventName.OPEN_MONOPLOY_STAGE_AWARD_PANEL, ({ data: id }) =>
      PopPanelManager.creatPanel('MonoployStageAwardPanel')?.showPanel(id),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const board = MonoployManager.getInstance();
    socket.addMsgListener(wire.M_AA_MONOPLOY_CFG, board.onMonoployConfigHandler, board);
    socket.addMsgListener(wire.M_AA_MONOPLOY_LOTTERY, board.onMonoployDoHandler, board);
    socket.addMsgListener(wire.M_AA_MONOPLOY_DRAW, board.onMonoployDrawHandler, board);
    socket.addMsgListener(wire.M_AA_MONOPLOY_INFO, board.onMonoployInfoHandler, board);
  }
}
