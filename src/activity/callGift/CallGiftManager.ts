import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { ClaimState, claimOrder } from '../shared/ClaimState';
import type { CallGiftProgressMsgVo, M_CALL_GIFT_CFG } from './messages';

/** The reward for a number of summons at the tavern's camps. */
export interface CallGiftVo {
  readonly id: number;
  /** How many summons the reward takes. All summons since the event's start count, also those of earlier cycles. */
  readonly needNum: number;
  readonly desc: string;
  readonly awardList: readonly PropBaseMsgVo[];
  /** From 1. */
  readonly cycle: number;
  status: ClaimState;
}

/** The rewards come in cycles. The next cycle is shown when all rewards of the current one are claimed. */
export class CallGiftManager extends Manager {
  /** The player went from this event to the tavern, and is led back when he closes the tavern. */
  isGoToCallPanel = false;
  callGiftTotalCount = 0;
  private gCallGiftList: CallGiftVo[] = [];

  get gTotalCycle(): number {
    return Math.max(1, ...this.gCallGiftList.map(({ cycle }) => cycle));
  }

  /** The first cycle with a reward that isn't claimed yet; the last one when all are claimed. */
  get gCurrentCycle(): number {
    const unclaimed = this.gCallGiftList.filter(({ status }) => status !== ClaimState.TAKEN);
    return Math.min(this.gTotalCycle, ...unclaimed.map(({ cycle }) => cycle));
  }

  /** The rewards of the current cycle, in the order in which they are shown. */
  get itemList(): CallGiftVo[] {
    return this.stagesOf(this.gCurrentCycle);
  }

  /** How many summons completed the previous cycle. */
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

  /** Leads the player back to this event if he came from it and closes the tavern at the camps. */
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
