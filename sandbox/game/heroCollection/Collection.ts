/*
 * Keeps the levels of the player's formations and the awards he has claimed. The level sum, the
 * attribute bonus and the state of an award are worked out from these two on each call, so a
 * change to them needs no further update here.
 */
import { rowsOf } from '#content/tables';
import type { Attribute } from '#hero/att/AttVo';
import { AchieveState, COUNTS_ACTIVATIONS } from '#hero/collection/achievements';
import type { AchieveRow, FormationCostRow, FormationRow } from '#hero/collection/records';
import type { Start } from '../../Account';
import { need, Refused } from '../refusal';
import { sum } from '../sum';

export const FORMATIONS = rowsOf<FormationRow>('heroFormation');
export const COSTS = rowsOf<FormationCostRow>('heroFormationCost');
export const AWARDS = rowsOf<AchieveRow>('heroFormationAward');

export class Collection {
  /** The levels of the active formations. */
  readonly levels = new Map<number, number>();
  readonly claimed = new Set<number>();

  constructor(start: Start) {
    if (start !== 'late') return;
    this.levels.set(1, 3).set(7, 10).set(8, 2).set(13, 1);
    this.claimed.add(101);
  }

  get levelSum(): number {
    return sum(this.levels.values());
  }

  /** The attributes that the collection gives every hero. */
  get bonus(): Attribute[] {
    // Adds up by attribute type across formations. A value of 20 at level 3 and one of 5 at level
    // 10, both of the same type, give 60 + 50 = 110.
    const sums: Record<number, number> = {};
    for (const [id, level] of this.levels) {
      for (const { type, value } of FORMATIONS[id]?.attr ?? []) sums[type] = (sums[type] ?? 0) + value * level;
    }
    return Object.entries(sums).map(([type, value]) => ({ type: Number(type), value }));
  }

  stateOf(awardId: number): number {
    if (this.claimed.has(awardId)) return AchieveState.CLAIMED;
    const { reward_type, param } = need(AWARDS[awardId], Refused.GONE);
    // An award counts either active formations or their levels. The late start has 4 formations
    // with a level sum of 16.
    const progress = reward_type === COUNTS_ACTIVATIONS ? this.levels.size : this.levelSum;
    return progress >= param ? AchieveState.CLAIMABLE : AchieveState.OPEN;
  }
}
