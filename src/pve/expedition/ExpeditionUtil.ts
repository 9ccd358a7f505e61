/*
 * Tests heroes against an expedition's conditions, finds the icon and text id of a condition, and
 * picks a party. `chooseParty` feeds heroes one by one into a pruned list of candidates and tries
 * to fill the party after each. Conditions are handled by index, so two equal conditions still
 * count as two.
 */
import { STEPS_A_STAR } from '#hero/config/growth';
import type { HeroVo } from '#hero/own/HeroVo';
import { type Condition, ExpeditionCondition, ExpeditionConst } from './ExpeditionConst';

const { CAMP, QUALITY, STAR, ARM_TYPE } = ExpeditionCondition;

export interface Candidate {
  readonly expeHeroId: number;
  /** The indexes of the conditions that the hero meets. */
  readonly met: readonly number[];
}

const ICONS: Readonly<Record<number, string>> = { [CAMP]: 'camp', [QUALITY]: 'quality', [ARM_TYPE]: 'arm_type' };

const isWithin = (part: readonly number[], whole: readonly number[]) => part.every((index) => whole.includes(index));

export const ExpeditionUtil = {
  checkIsMeetDispatchCondition([kind, value]: Condition, { heroConfigVo, quality, star }: HeroVo): boolean {
    if (kind === CAMP) return heroConfigVo?.belongCamp === value;
    if (kind === QUALITY) return quality >= value;
    // Only whole stars count; steps towards the next star are rounded away.
    if (kind === STAR) return Math.floor(star / STEPS_A_STAR) >= value;
    return kind === ARM_TYPE && heroConfigVo?.armType === value;
  },

  getExpeditionConditionUrl([kind, value]: Condition): string {
    if (kind === STAR) return 'expedition_star_png';
    return ICONS[kind] ? `expedition_${ICONS[kind]}_${value}_png` : '';
  },

  getExpeditionConditionLangId([kind, value]: Condition, isSecondForm = false): number {
    if (kind === CAMP) return ExpeditionConst.CAMP_LANG_ID[value] ?? 0;
    if (kind === QUALITY) return ExpeditionConst[isSecondForm ? 'QUALITY_LANG_ID2' : 'QUALITY_LANG_ID'][value] ?? 0;
    if (kind === STAR) return ExpeditionConst.STAR_LANG_ID[value] ?? 0;
    return (kind === ARM_TYPE && ExpeditionConst.ARM_LANG_ID[value]) || 0;
  },

  /**
   * Chooses heroes who meet all conditions, from as near to the start of the list as possible, so that those at its end
   * are spared. Empty if there is no such party.
   */
  chooseParty(heroes: readonly HeroVo[], conditions: readonly Condition[], slots: number): number[] {
    const candidates: Candidate[] = [];
    for (const hero of heroes) {
      const met = conditions.flatMap((each, at) => (ExpeditionUtil.checkIsMeetDispatchCondition(each, hero) ? at : []));
      if (met.length) ExpeditionUtil.addToHeroConditionArray({ expeHeroId: hero.expeHeroId, met }, candidates);
      // Trying after each hero stops the search at the shortest stretch of the list that yields a
      // party.
      const party = ExpeditionUtil.getMeetDispatchConditionHeroIdArray(candidates, conditions.length, slots);
      if (party.length) return party;
    }
    return [];
  },

  // Drops the offered hero if an earlier candidate meets the same conditions or more. Otherwise it
  // removes candidates that he makes needless: after [0] and [1], an offer of [1, 2] replaces [1].
  // `seen` gathers what newer candidates meet, and a candidate stays if they and he together cover
  // the whole offer.
  addToHeroConditionArray(offered: Candidate, candidates: Candidate[]): void {
    const seen: number[] = [];
    for (let at = candidates.length - 1; at >= 0; at--) {
      const { met } = candidates[at];
      seen.push(...met);
      if (isWithin(offered.met, met)) return;
      if (isWithin(met, offered.met) && !isWithin(offered.met, seen)) candidates.splice(at, 1);
    }
    candidates.push(offered);
  },

  // Goes from the newest candidate back and takes whoever adds a condition. The last slot is kept
  // for a hero who completes the set: with [0], [1] and one slot, both are passed over and the
  // result is empty.
  getMeetDispatchConditionHeroIdArray(candidates: readonly Candidate[], count: number, slots: number): number[] {
    const covered: number[] = [];
    const chosen: number[] = [];
    for (const { expeHeroId, met } of [...candidates].reverse()) {
      const added = met.filter((index) => !covered.includes(index));
      const wastesLastSlot = chosen.length === slots - 1 && covered.length + added.length < count;
      if (!added.length || wastesLastSlot) continue;
      covered.push(...added);
      chosen.push(expeHeroId);
    }
    return covered.length === count && chosen.length <= slots ? chosen : [];
  },
};
