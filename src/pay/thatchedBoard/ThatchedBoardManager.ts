/*
 * Holds the state of the board as one variant of the general pass. The constant below tells
 * `PassManager` which activity, icon, coin, events, windows and texts are the board's own, and the
 * class only unpacks the server's messages and hands their lists to the inherited methods. Rules
 * that concern every pass therefore belong in the base class, not here.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyType } from '#core/money/MoneyType';
import { UrlManager } from '#core/url/UrlManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { Pass } from '../overlordPass/Pass';
import { PassManager, type PassTask } from '../overlordPass/PassManager';
import type { PassGoal, PassStatus } from '../overlordPass/PassTrack';
import type * as wire from './messages';

/**
 * Tasks have a type of their own, while payments and levels share one, so the compiler won't
 * notice if those two are mixed up.
 */
export type ThatchedBoardTaskCfgVo = PassTask;
export type ThatchedBoardPayCfgVo = PassGoal;
export type ThatchedBoardLevelCfgVo = PassGoal;
export type ThatchedBoardTaskStatusVo = PassStatus;
export type ThatchedBoardPayStatusVo = PassStatus;
export type ThatchedBoardLevelStatusVo = PassStatus;

/**
 * These are the shared claim states under other names, so a state from `PassManager` can be
 * compared with them directly.
 */
export const THATCHED_BOARD_BTN_TYPE = {
  PROCESS: ClaimState.LOCKED,
  FINISH: ClaimState.READY,
  GOT: ClaimState.TAKEN,
} as const;

const THATCHED_BOARD: Pass = {
  activity: OPERATE_ACTIVITY_TYPE.THATCHED_BOARD,
  icon: SystemIconID.THATCHED_BOARD,
  coin: MoneyType.THATCHED_BOARD,
  events: {
    tasks: EventName.UPDATE_THATCHED_BOARD_VIEW,
    pay: EventName.UPDATE_THATCHED_BOARD_PAY_VIEW,
    levels: EventName.UPDATE_THATCHED_BOARD_LEVEL_VIEW,
  },
  // A function, because the player's object is looked up when the pass asks for it rather than
  // while this module loads. The pair names who sends the event and which event tells of new
  // coins.
  coinChange: () => [RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_THATCHED_BOARD],
  windows: {
    main: 'thatchedBoard.ThatchedBoardPanel',
    levels: 'thatchedBoard.ThatchedBoardLevelPanel',
    pay: 'thatchedBoard.ThatchedBoardPayPanel',
  },
  texts: { rules: 66076, timeLeft: 1000470 },
  painting: () => UrlManager.getThatchedBoardBg(),
};

export class ThatchedBoardManager extends PassManager {
  constructor() {
    super(THATCHED_BOARD);
  }

  initThatchedBoardCfg(message: wire.M_THATCHED_BOARD_CFG): void {
    // The lists are passed by position: tasks, payments, levels. As the last two have the same
    // shape, swapping them would go unnoticed.
    this.configure(
      message.thatchedBoardTaskCfgList,
      message.thatchedBoardPayCfgList,
      message.thatchedBoardLevelCfgList,
    );
  }

  initThatchedBoardInfo({ accCount, taskInfoList, payInfoList, levelInfoList }: wire.M_THATCHED_BOARD_INFO): void {
    this.begin(accCount, taskInfoList, payInfoList, levelInfoList);
  }

  updateThatchedBoardTaskStatus({ thatchedBoardTaskStatusList }: wire.M_UPDATE_THATCHED_BOARD_TASK): void {
    this.updateTasks(thatchedBoardTaskStatusList);
  }

  updateThatchedBoardPayStatus({ thatchedBoardPayStatusList, accCount }: wire.M_UPDATE_THATCHED_BOARD_PAY): void {
    // Payments are the one track whose update also brings the accumulated amount, and both are
    // handed over together, so the goals and the sum they are measured by stay in step.
    this.updatePay(thatchedBoardPayStatusList, accCount);
  }

  updateThatchedBoardLevelStatus({ thatchedBoardLevelStatusList }: wire.M_UPDATE_THATCHED_BOARD_LEVEL): void {
    this.updateLevels(thatchedBoardLevelStatusList);
  }
}
