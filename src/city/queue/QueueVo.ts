import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { type PricedGood, PropShopManager } from '#pay/shop/PropShopManager';
import type { QueueMsgVo } from './messages';
import { QueueType } from './QueueType';

interface QueueUseSpeedPropsVo {
  readonly type: number;
  readonly value: number;
  readonly times: number;
}

/** A job that the server runs for the player, with its start and end time. */
export class QueueVo extends EventDispatcher {
  /** The queue's start or end time has changed. */
  static readonly QUEUE_UPDATE = 'QUEUE_UPDATE';

  queueId = 0;
  state = -1;
  /** One of `QueueType`. */
  queueType = 0;
  battleType = 0;
  startTime = -1;
  endTime = -1;
  /** The original end time. Progress bars use it, so that they jump forward when the job is shortened. */
  constEndTime = 0;
  /** The key consists of type and value, such as "1_300". */
  useSpeedPropList: Readonly<Record<string, QueueUseSpeedPropsVo>> = {};
  /** The items that a window offers for this queue. */
  speedIds: readonly number[] = [];

  setData(message: QueueMsgVo): void {
    const state = message.state.value;
    const moved = message.startTime !== this.startTime || message.endTime !== this.endTime;
    if (!this.constEndTime || state !== this.state) this.constEndTime = message.endTime;
    fillFrom(this, message);
    this.state = state;
    this.queueType = state || QueueType.MARCH;
    this.useSpeedPropList = Object.fromEntries(
      message.useSpeedPropList.map(({ type, value, times }) => [
        `${type.value}_${value}`,
        { type: type.value, value, times: times.value },
      ]),
    );
    if (moved) this.dispatchEventWith(QueueVo.QUEUE_UPDATE);
  }

  get leftTime(): number {
    return Math.max(0, this.endTime - Math.round(GameManager.getInstance().clientTime));
  }

  get totalTime(): number {
    return this.endTime - this.startTime;
  }

  /** The shop's offers for `speedIds`. Items that aren't sold are left out. */
  get shopConfigVo(): PricedGood[] {
    return this.speedIds.flatMap((tid) => PropShopManager.getInstance().fastBuyOffer(tid) ?? []);
  }
}
