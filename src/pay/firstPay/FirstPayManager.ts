/*
 * Stores the awards and the states of two payment tracks and answers questions about them. The
 * server's messages fill the maps, after which views are told by events on the manager. `hasPrize`
 * and `hasCharge` are not derived here: the controller sets them after each message about states
 * or a claim, so they lag behind the maps while the manager's own events are dispatched.
 */
import { Manager } from '#core/state/Manager';
import { AwardPropVo } from '#items/prop/AwardPropVo';
import { AwardType, type M_FIRST_PAY_GET, type PayAwardMsgVo, PayState, type PayStateMsgVo } from './messages';

/** The numbers of the days. */
export const FirstPayViewTab = { firstday: 1, secondday: 2 } as const;

/**
 * One of the two tracks. A track without states has reached nothing, as `has` then returns false
 * for every state.
 */
class Track {
  needMoney = 0;
  /** Both have the day as key. */
  readonly awards = new Map<number, AwardPropVo[]>();
  readonly states = new Map<number, number>();

  has(state: number): boolean {
    return [...this.states.values()].includes(state);
  }
}

/** The gifts for the first payment, and for a certain sum of payments. Each track gives its gifts over several days. */
export class FirstPayManager extends Manager {
  static readonly STATE_UPDATE = 'STATE_UPDATE';
  static readonly GET_AWARD = 'GET_FIRST_PAY_AWARD';

  /** True as long as not all gifts have been claimed. */
  hasPrize = false;
  /**
   * Whether the track for the first payment has been reached, as last set by the controller.
   */
  hasCharge = false;
  private readonly first = new Track();
  private readonly total = new Track();

  get firstPayNeedMoney(): number {
    return this.first.needMoney;
  }

  get totalNeed(): number {
    return this.total.needMoney;
  }

  parseAwardMsgVo(records: readonly PayAwardMsgVo[]): void {
    // Days that are missing from the new message must not keep their old awards. `needMoney` stays
    // as it is for a track without a record.
    for (const { awards } of [this.first, this.total]) awards.clear();
    for (const { type, needMoney, daylist } of records) {
      const track = this.trackOf(type.value);
      track.needMoney = needMoney;
      for (const { cusDay, propList } of daylist) {
        const awards = propList.map((item) => {
          const award = new AwardPropVo();
          award.setData(item);
          return award;
        });
        // A day that occurs twice in one message collects the awards of both: 2 and then 1 make 3.
        // Without the clearing above, each new message would add to the old awards.
        track.awards.set(cusDay.value, [...(track.awards.get(cusDay.value) ?? []), ...awards]);
      }
    }
  }

  parseStateMsgVo(records: readonly PayStateMsgVo[]): void {
    // This message replaces all states, whereas the reply to a claim changes a single day.
    for (const { states } of [this.first, this.total]) states.clear();
    for (const { type, stateList } of records) {
      for (const { cusDay, state } of stateList) this.trackOf(type.value).states.set(cusDay.value, state.value);
    }
    this.dispatchEventWith(FirstPayManager.STATE_UPDATE);
  }

  parseGetAwardMsgVo({ type, cusDay, state }: M_FIRST_PAY_GET): void {
    this.trackOf(type.value).states.set(cusDay.value, state.value);
    this.dispatchEventWith(FirstPayManager.GET_AWARD);
  }

  /**
   * This is the live map, so a caller that keeps it sees later changes.
   */
  getFirstState(): ReadonlyMap<number, number> {
    return this.first.states;
  }

  getTotalState(): ReadonlyMap<number, number> {
    return this.total.states;
  }

  getAwardPropListByType(type: number): ReadonlyMap<number, readonly AwardPropVo[]> {
    return this.trackOf(type).awards;
  }

  getAwardStateListByType(type: number): ReadonlyMap<number, number> {
    return this.trackOf(type).states;
  }

  /** Whether the player has paid enough for this track. Its later days then follow without a payment. */
  isReached(type: number): boolean {
    const track = this.trackOf(type);
    // One day that is ready or taken is enough: with day 1 taken and day 2 locked, the track is
    // reached.
    return track.has(PayState.activity_success) || track.has(PayState.activity_getted);
  }

  isAllGet(): boolean {
    return !this.hasPrize;
  }

  /**
   * False only when the track is reached and has nothing to claim at the moment.
   */
  isShowFirst(): boolean {
    return this.isShowFitstBubble() || !this.isReached(AwardType.FIRSTPAY);
  }

  isShowFitstBubble(): boolean {
    return this.first.has(PayState.activity_success);
  }

  isShowTotalBubble(): boolean {
    return this.total.has(PayState.activity_success);
  }

  private trackOf(type: number): Track {
    // Every type other than `FIRSTPAY` falls to the track for the sum of payments.
    return type === AwardType.FIRSTPAY ? this.first : this.total;
  }
}
