import { TimeUtil } from '#core/date/TimeUtil';
import { Manager } from '#core/state/Manager';

/** The questions that the player doesn't want to be asked again today. */
export class Silenced extends Manager {
  /** The label of the check box with which the player chooses this. */
  static readonly TEXT = 30008;

  private day = 0;
  private readonly types = new Set<number>();

  has(type: number): boolean {
    this.beginDay();
    return this.types.has(type);
  }

  add(type: number): void {
    this.beginDay();
    this.types.add(type);
  }

  private beginDay(): void {
    const today = TimeUtil.getZeroTimeToday();
    if (today === this.day) return;
    this.day = today;
    this.types.clear();
  }
}
