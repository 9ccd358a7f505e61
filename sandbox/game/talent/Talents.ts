import { KINDS, kindOf, RECALLS } from '#content/features/talent/trees';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { TalentConst } from '#player/talent/TalentConst';
import type { TalentRow } from '#player/talent/talentRecords';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

export const TALENTS = rowsOf<TalentRow>('talent');

const FULL_RATE = 10_000;
const CAPACITY_EFFECTS: Readonly<Record<number, number | undefined>> = {
  [MoneyId.FOOD]: KINDS.food.effect,
  [MoneyId.WOOD]: KINDS.wood.effect,
  [MoneyId.COPPER_COIN]: KINDS.copper.effect,
  [MoneyId.STONES]: KINDS.stone.effect,
};

export const kindOfTalent = (id: number) => kindOf(TALENTS[id]!.icon.replace('talent_', ''));

export class Talents {
  /** For each group the levels of its talents. The first entry is group 1. */
  readonly groups = Array.from({ length: TalentConst.GROUPS }, () => new Map<number, number>());
  useGroupId = 1;
  recallsToday = 0;
  /** The state as the client knows it. */
  told = '';

  get inUse(): Map<number, number> {
    return this.groups[this.useGroupId - 1];
  }

  /** What the group in use adds, by attribute or by effect. */
  sums(by: 'attribute' | 'effect'): { type: number; value: number }[] {
    const sums = new Map<number, number>();
    for (const [id, level] of this.inUse) {
      const { [by]: type, step, lowers } = kindOfTalent(id);
      if (type) sums.set(type, (sums.get(type) ?? 0) + level * (lowers ? -step : step));
    }
    return [...sums].map(([type, value]) => ({ type, value }));
  }

  effect(wanted: number | undefined): number {
    return this.sums('effect').find(({ type }) => type === wanted)?.value ?? 0;
  }

  get recallsLeft(): number {
    return Math.max(0, this.effect(RECALLS) - this.recallsToday);
  }
}

/** How much of its resource a building can hold, with the talents in use. */
export function improvedCapacity(game: Game, tid: number, plain: number): number {
  return Math.floor((plain * (FULL_RATE + game.state(Talents).effect(CAPACITY_EFFECTS[tid]))) / FULL_RATE);
}

export function useFreeRecall(game: Game): void {
  const talents = game.state(Talents);
  need(talents.recallsLeft, Refused.NO_MORE_TODAY);
  talents.recallsToday++;
}
