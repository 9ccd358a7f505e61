import { PropVo } from '#items/prop/PropVo';
import type { DrawLogEntry } from '../wheel/DrawLogView';
import type { TreasureLogMsgVo, TreasureRewardMsgVo } from './messages';

const WON = 2;

/** A slot of a wheel with its prize. */
export class LotteryDrawPropStatesVo extends PropVo {
  index = 0;
  states = 0;

  /** It has been won, and can't be won again. */
  get isGone(): boolean {
    return this.states === WON;
  }

  parseRewardStatesData(slot: TreasureRewardMsgVo): void {
    this.parseRewardOnlyStatesData(slot);
    this.parseRewardData(slot.award);
  }

  parseRewardOnlyStatesData({ index, states }: TreasureRewardMsgVo): void {
    this.index = index.value;
    this.states = states.value;
  }
}

export class LotteryDrawLogVo implements DrawLogEntry {
  readonly time: number;
  readonly itemTid: number;
  readonly count: number;
  readonly name: string;

  constructor({ time, tid, num, name }: TreasureLogMsgVo) {
    this.time = time;
    this.itemTid = tid;
    this.count = num;
    this.name = name;
  }

  get tid(): number {
    return this.itemTid;
  }

  get num(): number {
    return this.count;
  }
}

export interface LotteryPrizeRow {
  readonly tid: number;
  readonly count: number;
  /** How likely it is among the prizes that the wheel has. */
  readonly weight: number;
  /** It is won once, and is gone until the wheel has other prizes. */
  readonly isRare?: boolean;
}

/** What the table says of a wheel. */
export class LotteryWheelVo {
  /** The gold for a missing ticket; 0 where tickets aren't sold on the spot. */
  price = 0;
  freeRefreshes = 0;
  /** The gold for each refresh after the free ones; there are no more than these. */
  refreshGold: readonly number[] = [];
  /** All that can lie on the wheel. */
  prizes: readonly LotteryPrizeRow[] = [];
}
