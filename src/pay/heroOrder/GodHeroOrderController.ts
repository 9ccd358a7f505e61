/*
 * Links the hero pass with the server. Incoming messages go to the manager, which stores them and
 * tells its listeners; awards are shown here. The two commands are attempts that end with the
 * server's matching answer, so nothing is marked as claimed before that.
 */
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { TaskLadderController } from '../pass/TaskLadderController';
import { GodHeroOrderManager } from './GodHeroOrderManager';
import * as wire from './messages';

const order = () => GodHeroOrderManager.getInstance();

export class GodHeroOrderController extends TaskLadderController {
  constructor() {
    super(order());
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(wire.M_GOD_HERO_ORDER_CFG, (message) => order().initGodHeroOrderCfg(message));
    socket.addMsgListener(wire.M_GOD_HERO_ORDER_INFO, (message) => order().initGodHeroOrderInfo(message));
    // The answer carries both the awards to show and the level's new claim state, which the
    // manager needs.
    socket.addMsgListener(wire.M_GOD_HERO_ORDER_TAKE_AWARD, (message) => {
      GetRewardTipsPanel.show(message.propList);
      order().godHeroOrderTakeRewardReturn(message);
    });
    socket.addMsgListener(wire.M_GOD_HERO_ORDER_TASK_UPDATE, (message) => order().godHeroOrderTaskUpdate(message));
    socket.addMsgListener(wire.M_GOD_HERO_ORDER_EXP_UPDATE, (message) => order().godHeroOrderExpUpdate(message));
    socket.addMsgListener(wire.M_GOD_HERO_ORDER_ADVANCED_UPDATE, (message) =>
      order().godHeroOrderAdvanceUpdate(message),
    );
    // Brings awards only; changes of tasks and points have messages of their own.
    socket.addMsgListener(wire.M_GOD_HERO_ORDER_TASK_SUBMIT, ({ propList }) => GetRewardTipsPanel.show(propList));
  }

  claimLevel(awardId: number): void {
    attempt(wire.C_GOD_HERO_ORDER_TAKE_AWARD, { awardId }).until(wire.M_GOD_HERO_ORDER_TAKE_AWARD);
  }

  /**
   * `flag` says which of the two task lists `taskId` belongs to.
   */
  handIn(flag: number, taskId: number): void {
    attempt(wire.C_GOD_HERO_ORDER_TASK_SUBMIT, { flag, taskId }).until(wire.M_GOD_HERO_ORDER_TASK_SUBMIT);
  }
}
