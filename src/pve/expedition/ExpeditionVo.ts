/*
 * Holds the state of one expedition, as filled by `setData` from a server message and its config
 * row. The getters derive status flags, remaining time and costs from it on each read, so they
 * follow the server clock and the bag. Without a config, times, costs and colour fall back to 0.
 */
import { param } from '#core/config/param';
import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import { BagManager } from '#items/bag/BagManager';
import { ExpeditionParam, ExpeditionStatus } from './ExpeditionConst';
import type { ExpeditionHeroListVo, ExpeditionMsgVo } from './messages';
import type { ExpeditionConfigVo } from './records';

const { NOT_DISPATCH, DISPATCH, CAN_RECEIVE, HAS_RECEIVED } = ExpeditionStatus;
/**
 * Order of the rows in the list: rewards to claim come first, claimed ones last. `sorIndex` is the
 * place in this array.
 */
const ORDER: readonly number[] = [CAN_RECEIVE, NOT_DISPATCH, DISPATCH, HAS_RECEIVED];

export class ExpeditionVo {
  id = 0;
  configId = 0;
  config: ExpeditionConfigVo | null = null;
  status: number = NOT_DISPATCH;
  startTime = 0;
  endTime = 0;
  isLock = false;
  dispatchHeroArray: readonly ExpeditionHeroListVo[] = [];
  /**
   * Whether the expedition was under way in the server's last message. After a speed-up, `status` changes before the
   * server has answered.
   */
  isSpeedUp = false;
  /** Whether a speed-up has been asked for and not answered yet. */
  isTouchedSpeed = false;

  setData(message: ExpeditionMsgVo, config: ExpeditionConfigVo | null): this {
    fillFrom(this, message);
    this.config = config;
    // Set after `fillFrom`, because the message has a number here and this class a boolean.
    this.isLock = message.isLock.value === 1;
    this.dispatchHeroArray = message.exPeHeroArray;
    // Reads the status that was just filled in, so it must follow `fillFrom`.
    this.isSpeedUp = this.isDispatching;
    // A message that still says "under way" does not clear the mark.
    if (this.isCanReceive || this.isReceived) this.isTouchedSpeed = false;
    return this;
  }

  get sorIndex(): number {
    return ORDER.indexOf(this.status);
  }

  get expeditionTime(): number {
    return this.config?.dispatchTime ?? 0;
  }

  /**
   * Becomes negative once the end has passed.
   */
  get expeditionLeftTime(): number {
    return this.endTime - GameManager.getInstance().serverSec;
  }

  get expeditionTotalTime(): number {
    return this.endTime - this.startTime;
  }

  get isNotDispatch(): boolean {
    return this.status === NOT_DISPATCH;
  }

  get isDispatching(): boolean {
    return this.status === DISPATCH;
  }

  get isCanReceive(): boolean {
    return this.status === CAN_RECEIVE;
  }

  get isReceived(): boolean {
    return this.status === HAS_RECEIVED;
  }

  get dispatchPropCountInBag(): number {
    return BagManager.getInstance().getPropCountByTid(this.config?.dispatchPropId ?? 0);
  }

  get color(): number {
    return this.config?.color ?? 0;
  }

  get isBestColor(): boolean {
    return this.color >= param(ExpeditionParam.BEST_COLOR);
  }

  get isDispatchCostEnough(): boolean {
    return this.dispatchPropCountInBag >= (this.config?.dispatchCost ?? 0);
  }

  get speedUpCost(): number {
    // Each started unit is paid in full: if a unit were 60 seconds, 61 seconds left would cost
    // two. Overdue expeditions cost 0.
    const units = Math.ceil(Math.max(0, this.expeditionLeftTime) / param(ExpeditionParam.SPEED_UP_SECONDS));
    return units * param(ExpeditionParam.SPEED_UP_PRICE);
  }

  get lockCost(): number {
    return param(ExpeditionParam.LOCK_PRICE);
  }
}
