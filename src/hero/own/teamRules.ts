import { EmbattleId } from '#core/const/EmbattleId';
import { PLACES } from './HeroBattleInfoVo';
import type { HeroVo } from './HeroVo';

const between = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, at) => first + at);

const GROUPS: readonly (readonly number[])[] = [
  between(EmbattleId.HEGEMONY_DEFENCE_1, EmbattleId.HEGEMONY_DEFENCE_3),
  between(EmbattleId.HEGEMONY_ATTACK_1, EmbattleId.HEGEMONY_ATTACK_3),
  between(EmbattleId.TOTAL_WAR_1, EmbattleId.TOTAL_WAR_10),
];

/** The teams of which a hero stands in one at most; most teams are alone in theirs. */
export function groupOfTeam(battleId: number): readonly number[] {
  return GROUPS.find((group) => group.includes(battleId)) ?? [battleId];
}

/** A stage's condition: [type, one or two values, count]. Odd types ask for at least so many heroes, even ones for at most. */
export type Limit = readonly number[];

export const LIMIT_MET = 0;
export const LIMIT_BROKEN = -1;

type Trait = 'belongCamp' | 'armType' | 'type';

/** Two types to a line; those that compare a pair are the god hero road's. */
const COUNTED: readonly (readonly Trait[])[] = [
  ['belongCamp'],
  ['armType'],
  ['type'],
  ['belongCamp', 'type'],
  ['belongCamp', 'armType'],
  ['armType', 'type'],
];

export const traitsOfLimit = (type: number): readonly Trait[] => COUNTED[Math.floor((type - 1) / 2)] ?? [];

/** How many heroes are still missing; `LIMIT_BROKEN` when more heroes can't help. */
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

/** Takes heroes in their order for as long as the first two conditions can still be met. */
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
