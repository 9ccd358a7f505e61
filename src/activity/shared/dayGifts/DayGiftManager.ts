import type { Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { ClaimState } from '../ClaimState';
import type { DayGiftVo } from './DayGiftVo';

/** An event with a gift for each of its days. */
export abstract class DayGiftManager extends Manager {
  private gifts: DayGiftVo[] = [];

  constructor(
    /** Dispatched by this manager when the gifts have changed. */
    readonly viewUpdate: Signal,
    private readonly dotUpdate: Signal,
  ) {
    super();
  }

  /** Sorted by state: gifts that can be claimed come first, claimed ones last. */
  get dataList(): readonly DayGiftVo[] {
    return this.gifts;
  }

  isShowBubble(): boolean {
    return this.gifts.some(({ state }) => state === ClaimState.READY);
  }

  protected setGifts(gifts: DayGiftVo[]): void {
    this.gifts = gifts;
    this.changed();
  }

  protected setState(day: number, state: ClaimState): void {
    const gift = this.gifts.find((gift) => gift.day === day);
    if (gift) gift.state = state;
    this.changed();
  }

  private changed(): void {
    this.gifts.sort((a, b) => a.sortIndex - b.sortIndex || a.day - b.day);
    this.dispatchEventWith(this.viewUpdate);
    GameDispatcher.send(this.dotUpdate);
  }
}
