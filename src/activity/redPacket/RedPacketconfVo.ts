import { ClaimState, claimOrder } from '../shared/ClaimState';

export interface RedPacketRow {
  readonly level: number;
  readonly value: number;
}

export class RedPacketconfVo {
  id = 0;
  /** The level of the main city that brings this packet. */
  level = 0;
  awardValue = 0;
  states: ClaimState = ClaimState.LOCKED;

  parseData(id: number, { level, value }: RedPacketRow): this {
    this.id = id;
    this.level = level;
    this.awardValue = value;
    return this;
  }

  /** Sorts the packets: those that can be drawn come first. */
  get getAwardState(): number {
    return claimOrder(this.states);
  }
}
