/*
 * Puts the pets in order for release and adds up what releasing them gives. `getPetReleaseList`
 * also records which pets stand in an army, and `isEmbattle` answers from that record. Call the
 * list first, therefore; until then no pet counts as bound.
 */
import { param } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import type { Cost } from '#ui/cost/price';
import { FIELD_ARMIES, WALL_ARMY } from '#warmap/army/armyRules';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { MAX_PETS_PARAM } from '../../pet/configs';
import { PetManager } from '../../pet/PetManager';
import type { PetVo } from '../../pet/PetVo';

const BINDING_ARMIES: readonly number[] = [...FIELD_ARMIES, WALL_ARMY];

export class PetReleaseManager extends Manager {
  /** The pets that stood in an army at the last call of `getPetReleaseList`. */
  private bound = new Set<number>();

  get maxPetNum(): number {
    return param(MAX_PETS_PARAM);
  }

  /** The pets to release, the least valuable first. */
  getPetReleaseList(): PetVo[] {
    // Must come before the sort, whose first criterion reads this set.
    this.bound = new Set(WarfareManager.getInstance().getUsePetDic(BINDING_ARMIES).keys());
    const isBound = ({ sId }: PetVo) => Number(this.isEmbattle(sId));
    // Sorts a copy, so the pet manager's list keeps its order. Bound pets go last whatever their
    // quality, and `sId` settles the remaining ties.
    return [...PetManager.getInstance().getPetVoList()].sort(
      (a, b) =>
        isBound(a) - isBound(b) || a.quality - b.quality || a.star - b.star || a.petId - b.petId || a.sId - b.sId,
    );
  }

  isEmbattle(sId: number): boolean {
    return this.bound.has(sId);
  }

  getPreviewPropVoList(ids: readonly number[]): Cost[] {
    const sums = new Map<number, number>();
    // An id without a pet, or a pet without an award, adds nothing.
    const awards = ids.flatMap((id) => PetManager.getInstance().getPetVo(id)?.starConf?.releaseAward ?? []);
    // Awards of 2 and 3 pieces of the same item become one entry of 5, at the place where the item
    // first appeared.
    for (const { tid, count } of awards) sums.set(tid, (sums.get(tid) ?? 0) + count);
    return [...sums].map(([tid, count]) => ({ tid, count }));
  }
}
