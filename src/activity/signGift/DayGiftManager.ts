import type { Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { ClaimState } from '../shared/ClaimState';
import type { DayGiftVo } from './DayGiftVo';

/** An event with a gift for each of its days. */
export abstract class DayGiftManager extends Manager {
  private gifts: DayGiftVo[] = [];

  constructor(
    /** Heard on this manager when the gifts have changed. */
    readonly viewUpdate: Signal,
    private readonly dotUpdate: Signal,
  ) {
    super();
  }

  /** What can be claimed comes first, and what has been comes last. */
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
