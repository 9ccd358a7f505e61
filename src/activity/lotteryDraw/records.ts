import { PropVo } from '#items/prop/PropVo';
import type { DrawLogEntry } from '../wheel/DrawLogView';
import type { TreasureLogMsgVo, TreasureRewardMsgVo } from './messages';

const WON = 2;

/** A slot of a wheel with its prize. */
export class LotteryDrawPropStatesVo extends PropVo {
  index = 0;
  states = 0;

  /** The prize has been won, and can't be won again. */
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
  /** The prize's weight against the other prizes on the wheel. */
  readonly weight: number;
  /** The prize can be won only once. Its slot then stays dark until the wheel gets other prizes. */
  readonly isRare?: boolean;
}

/** A wheel's row in the table. */
export class LotteryWheelVo {
  /** The gold that replaces a missing ticket; 0 if this wheel's tickets can't be replaced. */
  price = 0;
  freeRefreshes = 0;
  /** The price of each refresh after the free ones. When all are used up, no refresh is left. */
  refreshGold: readonly number[] = [];
  /** All prizes that a refresh can put on the wheel. */
  prizes: readonly LotteryPrizeRow[] = [];
}
