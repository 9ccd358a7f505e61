/*
 * Connects the board to the server. Incoming messages go straight to the manager, which holds all
 * the state; claims go out through the inherited `claim`, which is given the track's list, the id,
 * the command and the message that answers it.
 */
import { attempt } from '#core/wire/Attempt';
import { PassController } from '../overlordPass/PassController';
import * as wire from './messages';
import { ThatchedBoardManager } from './ThatchedBoardManager';

const board = () => ThatchedBoardManager.getInstance();

export class ThatchedBoardController extends PassController {
  constructor() {
    super(board());
  }

  /**
   * The two full messages set the board up, and the three updates replace the state of one track
   * each.
   */
  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(wire.M_THATCHED_BOARD_CFG, (message) => board().initThatchedBoardCfg(message));
    socket.addMsgListener(wire.M_THATCHED_BOARD_INFO, (message) => board().initThatchedBoardInfo(message));
    socket.addMsgListener(wire.M_UPDATE_THATCHED_BOARD_TASK, (news) => board().updateThatchedBoardTaskStatus(news));
    socket.addMsgListener(wire.M_UPDATE_THATCHED_BOARD_PAY, (news) => board().updateThatchedBoardPayStatus(news));
    socket.addMsgListener(wire.M_UPDATE_THATCHED_BOARD_LEVEL, (news) => board().updateThatchedBoardLevelStatus(news));
  }

  getTaskRewardCMD(taskId: number): void {
    // Wrapped in a function, so no command is made until `claim` calls for it. The list and the
    // awaited message must belong to the same track as the command.
    const send = () => attempt(wire.C_THATCHED_BOARD_TASK_GET, { taskId });
    this.claim(this.manager.tasks, taskId, send, wire.M_UPDATE_THATCHED_BOARD_TASK);
  }

  getPayRewardCMD(id: number): void {
    const send = () => attempt(wire.C_THATCHED_BOARD_PAY_GET, { id });
    this.claim(this.manager.payTiers, id, send, wire.M_UPDATE_THATCHED_BOARD_PAY);
  }

  getLevelRewardCMD(id: number): void {
    const send = () => attempt(wire.C_THATCHED_BOARD_LEVEL_GET, { id });
    this.claim(this.manager.levels, id, send, wire.M_UPDATE_THATCHED_BOARD_LEVEL);
  }
}
