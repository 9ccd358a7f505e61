// Teams as they go into battle: the player's, a rival's, or any that is made up.
import { ROSTER } from '#content/features/hero/roster';
import { ColorType } from '#core/color/ColorType';
import type { Attribute } from '#hero/att/AttVo';
import type { BonusEntry } from '#hero/config/configs';
import { Chance } from '../Chance';
import type { Game } from '../Game';
import type { Rival } from '../rivals';
import { sum } from '../sum';
import { rate, skillsOf, type Worth, worthOf } from './attributes';
import { type Hero, Heroes, makeHero } from './Heroes';
import { ADVISERS, GROUPS, HEROES, PLACES, starRow } from './tables';

/** By place; null for an empty one. */
export type LineUp = readonly (Hero | null)[];

interface TeamFighter extends Worth {
  /** From 1. */
  readonly place: number;
  readonly hero: Hero;
  /** 0 for a nameless troop. */
  readonly rageSkillId: number;
}

interface FieldedTeam {
  readonly fighters: readonly TeamFighter[];
  /** 0 if the team's heroes don't give it an adviser skill. */
  readonly adviserSkillId: number;
  readonly groupIds: readonly number[];
  readonly fight: number;
}

export const PLACE_COUNT = Object.keys(PLACES).length;

export const isPlaceOpen = (place: number, cityLevel: number): boolean =>
  cityLevel >= (PLACES[place]?.level ?? Number.POSITIVE_INFINITY);

/** A saved team of the player's. */
export function lineUpOf(game: Game, battleId: number): LineUp {
  const { teams, owned } = game.state(Heroes);
  return Array.from({ length: PLACE_COUNT }, (_, at) => owned.get(teams.get(battleId)?.heroIds[at] ?? 0) ?? null);
}

/**
 * One of a rival's teams, which have no hero in common. A rival's teams are always the same, and a higher level gives
 * him better heroes.
 */
export function rivalLineUp({ id, level }: Rival, team = 0): LineUp {
  const chance = new Chance([...id].reduce((seed, sign) => (seed * 31 + sign.charCodeAt(0)) | 0, 0));
  const best = Math.min(ColorType.GOLDEN, ColorType.BLUE + level / 12);
  const liked = ROSTER.map((hero) => ({ hero, distance: Math.abs(best - hero.quality - 0.5) + 2 * chance.next() }));
  const chosen = liked.sort((a, b) => a.distance - b.distance).slice(team * PLACE_COUNT);
  return Array.from({ length: PLACE_COUNT }, (_, at) =>
    chosen[at] && isPlaceOpen(at + 1, level) ? heroOfLevel(chosen[at].hero.id, level) : null,
  );
}

/** A hero as a rival of this level would have him, within what the hero's quality and stars allow. */
export function heroOfLevel(heroId: number, rivalLevel: number): Hero {
  const hero = makeHero(heroId, { star: Math.floor(rivalLevel * 0.7) });
  hero.level = Math.min(Math.ceil(rivalLevel * 1.4), starRow(hero.quality, hero.star)?.lv_toplimit ?? 1);
  return hero;
}

const bonusOf = (entries: readonly BonusEntry[] = []): Attribute[] =>
  entries.map(({ attr, val, coef }) => (coef === 1 ? rate(attr, val) : { type: attr, value: val }));

/** The fighters of a team, with the bonuses from its adviser skill and from its groups. */
export function fieldTeam(game: Game, lineUp: LineUp): FieldedTeam {
  const ids = lineUp.flatMap((hero) => (hero && !HEROES[hero.id]?.isSoldier ? hero.id : []));
  const count = (camp: number) => ids.filter((id) => HEROES[id]?.belongCamp === camp).length;
  const [adviserId = 0, adviser] =
    Object.entries(ADVISERS).find(
      ([, row]) => row && [row.wei, row.shu, row.wu, row.qun].every((least, at) => count(at + 1) >= least),
    ) ?? [];
  const groups = Object.entries(GROUPS).filter(([, row]) => row?.list.every((id) => ids.includes(id)));
  const fighters = lineUp.flatMap((hero, at) => {
    if (!hero) return [];
    const ofGroups = groups.flatMap(([, row]) => (row?.list.includes(hero.id) ? row.data : []));
    const worth = worthOf(game, hero, { bonus: bonusOf([...(adviser?.data ?? []), ...ofGroups]) });
    return { ...worth, place: at + 1, hero, rageSkillId: skillsOf(hero)[0] ?? 0 };
  });
  return {
    fighters,
    adviserSkillId: Number(adviserId),
    groupIds: groups.map(([id]) => Number(id)),
    fight: sum(fighters, ({ fight }) => fight),
  };
}
