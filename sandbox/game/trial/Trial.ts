import { AttType } from '#core/const/AttType';
import type { Start } from '../../Account';

/** What each buff raises, by its id. */
export const BUFF_TYPES: Readonly<Record<number, number>> = {
  1: AttType.GONG_JI_JIA_CHENG,
  2: AttType.FANG_YU_JIA_CHENG,
  3: AttType.BING_LI_JIA_CHENG,
};

export interface Buff {
  readonly buffId: number;
  readonly type: number;
  /** In hundredths of a percent. */
  readonly value: number;
}

export class Trial {
  floor: number;
  best: number;
  resets = 0;
  isSwept = false;
  offer: readonly Buff[] = [];
  /** The share of his troops that a hero has left. A share stays right when he grows or gains a bonus. */
  readonly troops = new Map<number, number>();
  /** The share of the troops that each guard of the floor has left, by place. */
  readonly guards = new Map<number, number>();
  readonly bonuses = new Map<number, number>();
  readonly taken = new Set<number>();

  constructor(start: Start) {
    this.best = { new: 0, middle: 3, late: 69 }[start];
    this.floor = this.best + 1;
    for (let id = 1; id * 5 <= this.best; id++) this.taken.add(id);
    if (this.best) for (const type of Object.values(BUFF_TYPES)) this.gain({ type, value: 50 * this.best });
  }

  gain({ type, value }: Omit<Buff, 'buffId'>): void {
    this.bonuses.set(type, (this.bonuses.get(type) ?? 0) + value);
  }

  /** The amount with the player's bonus of that type. */
  raised(amount: number, type: number): number {
    return Math.round(amount * (1 + (this.bonuses.get(type) ?? 0) / 10000));
  }

  moveTo(floor: number): void {
    this.floor = floor;
    this.best = Math.max(this.best, floor - 1);
    this.guards.clear();
  }

  restart(): void {
    this.moveTo(1);
    this.isSwept = false;
    this.offer = [];
    this.troops.clear();
    this.bonuses.clear();
  }
}
