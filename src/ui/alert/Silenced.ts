import { TimeUtil } from '#core/date/TimeUtil';
import { Manager } from '#core/state/Manager';

/**
 * The questions that the player doesn't want to be asked again today. When the price is higher than the one that he has
 * agreed to, he is asked again.
 */
export class Silenced extends Manager {
  /** The text next to the check box with which the player chooses not to be asked again today. */
  static readonly TEXT = 30008;

  private day = 0;
  /** The highest price that was agreed to, by the type of the question. */
  private readonly prices = new Map<number, number>();

  has(type: number, price = 0): boolean {
    this.beginDay();
    return price <= (this.prices.get(type) ?? Number.NEGATIVE_INFINITY);
  }

  add(type: number, price = 0): void {
    this.beginDay();
    this.prices.set(type, price);
  }

  private beginDay(): void {
    const today = TimeUtil.getZeroTimeToday();
    if (today === this.day) return;
    this.day = today;
    this.prices.clear();
  }
}
