import { EmbattleId } from '#core/const/EmbattleId';
import { PLACES } from './HeroBattleInfoVo';
import type { HeroVo } from './HeroVo';

const between = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, at) => first + at);

const GROUPS: readonly (readonly number[])[] = [
  between(EmbattleId.HEGEMONY_DEFENCE_1, EmbattleId.HEGEMONY_DEFENCE_3),
  between(EmbattleId.HEGEMONY_ATTACK_1, EmbattleId.HEGEMONY_ATTACK_3),
  between(EmbattleId.TOTAL_WAR_1, EmbattleId.TOTAL_WAR_10),
];

/** The teams that can't share a hero with this one, and this team itself. Most teams share heroes with all others. */
export function groupOfTeam(battleId: number): readonly number[] {
  return GROUPS.find((group) => group.includes(battleId)) ?? [battleId];
}

/**
 * The condition of a stage: [type, one or two values, count]. With an odd type the team needs at least `count` such
 * heroes, with an even type at most.
 */
export type Limit = readonly number[];

export const LIMIT_MET = 0;
export const LIMIT_BROKEN = -1;

type Trait = 'belongCamp' | 'armType' | 'type';

/**
 * The traits that a condition compares. Each entry is for two types: an odd one and the even one after it. Only the god
 * hero road compares two traits.
 */
const COUNTED: readonly (readonly Trait[])[] = [
  ['belongCamp'],
  ['armType'],
  ['type'],
  ['belongCamp', 'type'],
  ['belongCamp', 'armType'],
  ['armType', 'type'],
];

export const traitsOfLimit = (type: number): readonly Trait[] => COUNTED[Math.floor((type - 1) / 2)] ?? [];

/** How many heroes are still missing for a condition; `LIMIT_BROKEN` if more heroes can't satisfy it. */
export function queryListByLimit(
  heroes: readonly { readonly heroConfigVo?: Readonly<Record<Trait, number>> | null }[],
  [type, ...values]: Limit,
): number {
  const traits = traitsOfLimit(type);
  const count = values[traits.length];
  const there = heroes.filter(({ heroConfigVo }) =>
    traits.every((trait, at) => heroConfigVo?.[trait] === values[at]),
  ).length;
  if (type % 2 === 0) return there > count ? LIMIT_BROKEN : LIMIT_MET;
  const missing = Math.max(0, count - there);
  return missing > PLACES.length - heroes.length ? LIMIT_BROKEN : missing;
}

/** Takes heroes in their order, and skips those with whom the first two conditions couldn't be satisfied any more. */
export function chooseWithin(heroes: readonly HeroVo[], limits: readonly Limit[]): HeroVo[] {
  const chosen: HeroVo[] = [];
  for (const hero of heroes) {
    if (chosen.length === PLACES.length) break;
    chosen.push(hero);
    const missing = limits.slice(0, 2).map((limit) => queryListByLimit(chosen, limit));
    const tooMany = missing.length === 2 && missing[0] + missing[1] > PLACES.length - chosen.length;
    if (tooMany || missing.includes(LIMIT_BROKEN)) chosen.pop();
  }
  return chosen;
}
