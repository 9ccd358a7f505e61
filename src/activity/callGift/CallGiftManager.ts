import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { ClaimState, claimOrder } from '../shared/ClaimState';
import type { CallGiftProgressMsgVo, M_CALL_GIFT_CFG } from './messages';

/** The reward for so many summons of the camps. */
export interface CallGiftVo {
  readonly id: number;
  /** Counted from the event's start, in later cycles too. */
  readonly needNum: number;
  readonly desc: string;
  readonly awardList: readonly PropBaseMsgVo[];
  /** From 1. */
  readonly cycle: number;
  status: ClaimState;
}

/** The rewards come in cycles: the next is shown when all of one have been claimed. */
export class CallGiftManager extends Manager {
  /** The player has left the gifts for the tavern. */
  isGoToCallPanel = false;
  callGiftTotalCount = 0;
  private gCallGiftList: CallGiftVo[] = [];

  get gTotalCycle(): number {
    return Math.max(1, ...this.gCallGiftList.map(({ cycle }) => cycle));
  }

  get gCurrentCycle(): number {
    const claimed = this.gCallGiftList.filter(({ status }) => status === ClaimState.TAKEN).length;
    const perCycle = this.stagesOf(1).length || 1;
    return Math.min(Math.floor(claimed / perCycle) + 1, this.gTotalCycle);
  }

  /** Those of the current cycle, as they are shown. */
  get itemList(): CallGiftVo[] {
    return this.stagesOf(this.gCurrentCycle);
  }

  /** The summons at which the cycle before ended. */
  get gMaxCount(): number {
    return Math.max(0, ...this.stagesOf(this.gCurrentCycle - 1).map(({ needNum }) => needNum));
  }

  getCallGiftVo(id: number): CallGiftVo | null {
    return this.gCallGiftList.find((stage) => stage.id === id) ?? null;
  }

  initCallGiftCfg({ cfgList }: M_CALL_GIFT_CFG): void {
    this.gCallGiftList = cfgList.map(({ id, needNum, desc, awardList, cycle }) => {
      return { id: id.value, needNum, desc, awardList, cycle, status: ClaimState.LOCKED };
    });
  }

  refreshCallGiftInfo({ totalCount, stageList }: CallGiftProgressMsgVo): void {
    this.callGiftTotalCount = totalCount.value;
    for (const { id, status } of stageList) {
      const stage = this.getCallGiftVo(id.value);
      if (stage) stage.status = status.value as ClaimState;
    }
    this.gCallGiftList.sort((a, b) => claimOrder(a.status) - claimOrder(b.status) || a.id - b.id);
    GameDispatcher.send(EventName.CALL_GIFT_UPDATE);
  }

  isCallGiftShowBubble(): boolean {
    return this.gCallGiftList.some(({ status }) => status === ClaimState.READY);
  }

  /** The tavern has been closed: who came from the gifts, and is still at the camps, goes back to them. */
  leaveTavern(isAtCamps: boolean): void {
    const { CALL_GIFT } = OPERATE_ACTIVITY_TYPE;
    const returns = isAtCamps && this.isGoToCallPanel;
    this.isGoToCallPanel = false;
    if (returns && OperateActivityManager.getInstance().isCanShowActivityByType(CALL_GIFT))
      GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, CALL_GIFT);
  }

  private stagesOf(cycle: number): CallGiftVo[] {
    return this.gCallGiftList.filter((stage) => stage.cycle === cycle);
  }
}
