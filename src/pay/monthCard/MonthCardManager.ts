/*
 * Keeps the last state that the server sent for each month card. A message is unpacked into a
 * plain record, which replaces the old one as a whole; only then is UPDATA_STATE sent, so
 * listeners already read the new state.
 */
import { listParam } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import { CardState, type M_MONTH_CARD_INFO } from './messages';

export interface MonthCardMsg {
  /** One of `CardState`. */
  readonly state: number;
  readonly dayleft: number;
}

const recordOf = ({ state, dayleft }: M_MONTH_CARD_INFO): MonthCardMsg => ({
  state: state.value,
  dayleft: dayleft.value,
});

/** The daily reward of a card. `param` is the card's `CardParam`. */
export function dailyReward(param: number): { tid: number; count: number }[] {
  // A parameter of [[5, 10], [7, 2]] gives 10 of item 5 and 2 of item 7.
  const pairs = listParam<number[]>(param);
  return pairs.map(([tid, count]) => ({ tid, count }));
}

/** The state of the two month cards; null until the server has sent it. */
export class MonthCardManager extends Manager {
  static readonly UPDATA_STATE = 'UPDATA_STATE';

  private month: MonthCardMsg | null = null;
  private senior: MonthCardMsg | null = null;

  /**
   * A card whose state hasn't arrived counts as not held, so this is falsy at first.
   */
  get holdsAny(): boolean {
    return [this.month, this.senior].some((card) => card && card.state > CardState.NONE);
  }

  get hasReward(): boolean {
    return [this.month, this.senior].some((card) => card?.state === CardState.CLAIMABLE);
  }

  getMonthCardMsg(): MonthCardMsg | null {
    return this.month;
  }

  getSeniorMonthCardMsg(): MonthCardMsg | null {
    return this.senior;
  }

  parseMonthCardMsgVo(message: M_MONTH_CARD_INFO): void {
    this.month = recordOf(message);
    this.dispatchEventWith(MonthCardManager.UPDATA_STATE);
  }

  parseSeniorMonthCardMsgVo(message: M_MONTH_CARD_INFO): void {
    this.senior = recordOf(message);
    this.dispatchEventWith(MonthCardManager.UPDATA_STATE);
  }
}
