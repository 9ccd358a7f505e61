import { GameManager } from '#core/state/GameManager';
import type { SpecialResourceMsgVo } from './records';

export const SpecialResourceState = { COLLECT: 1, COLLECTING: 2, RECEIVE: 3 } as const;

export class SpecialResourceConfigVo {
  name = '';
  dec = '';
  /** One of `SpecialResourceType`. */
  effect = 0;
}

/** A resource near the player's city that only he sees and can collect. */
export class SpecialResourceVo {
  resourceId = 0;
  resourceTId = 0;
  costType = 0;
  costCount = 0;
  startTime = 0;
  endTime = 0;
  config: SpecialResourceConfigVo | null = null;
  private stored = 0;

  /** The state, corrected by the client's clock: the server sends no message when the collecting is over. */
  get state(): number {
    const isOver =
      this.stored === SpecialResourceState.COLLECTING && this.endTime <= GameManager.getInstance().clientTime;
    return isOver ? SpecialResourceState.RECEIVE : this.stored;
  }

  get name(): string {
    return this.config?.name ?? 'null';
  }

  get desc(): string {
    return this.config?.dec ?? '';
  }

  get resType(): number {
    return this.config?.effect ?? 0;
  }

  get isCollectState(): boolean {
    return this.state === SpecialResourceState.COLLECT;
  }

  get isCollectingState(): boolean {
    return this.state === SpecialResourceState.COLLECTING;
  }

  get isReceiveState(): boolean {
    return this.state === SpecialResourceState.RECEIVE;
  }

  setData(resource: SpecialResourceMsgVo, config: SpecialResourceConfigVo | null): this {
    const { resourceId, resourceTId, costType, costCount, state, startTime, endTime } = resource;
    this.stored = state.value;
    const cost = { costType: costType.value, costCount };
    return Object.assign(this, cost, { resourceId, resourceTId: resourceTId.value, startTime, endTime, config });
  }
}
