import { kindOf, RECALLS } from '#content/features/talent/trees';
import { rowsOf } from '#content/tables';
import { TalentConst } from '#player/talent/TalentConst';
import type { TalentRow } from '#player/talent/talentRecords';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

export const TALENTS = rowsOf<TalentRow>('talent');

export const kindOfTalent = (id: number) => kindOf(TALENTS[id]!.icon.replace('talent_', ''));

export class Talents {
  /** The levels by talent; the first is group 1. */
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

  get recallsLeft(): number {
    return Math.max(0, (this.sums('effect').find(({ type }) => type === RECALLS)?.value ?? 0) - this.recallsToday);
  }
}

export function useFreeRecall(game: Game): void {
  const talents = game.state(Talents);
  need(talents.recallsLeft, Refused.NO_MORE_TODAY);
  talents.recallsToday++;
}
