// Battles for the tutorial, tests and pictures.
import type { FightType } from '#fight/data/enums';
import type { Game } from '../Game';
import { FULL_RAGE } from './Army';
import { makeBattle, type Outcome } from './makeBattle';
import type { Fighter, Side, Trick } from './Side';
import { sideOfRows } from './sides';

/** A type that no mode has, so that these battles end in the common result views. */
export const SHOW_FIGHT = 1 as number as FightType;

function sideOf(game: Game, heroIds: readonly number[], level: number, more: (at: number) => Partial<Fighter>): Side {
  const side = sideOfRows(
    game,
    heroIds.map((heroId) => ({ heroId, level, star: 12 })),
  );
  return { ...side, fighters: side.fighters.map((fighter, at) => ({ ...fighter, ...more(at) })) };
}

/** A rage skill and a few blows. */
export function quickFight(game: Game, isWin = true): Outcome {
  const strong = sideOf(game, [2002, 2010, 2006], 20, (at) => ({ rage: at === 1 ? FULL_RAGE : 0 }));
  const weak = sideOf(game, [9001, 9002, 9003], 20, () => ({}));
  return isWin ? makeBattle(strong, weak, 1) : makeBattle(weak, strong, 1);
}

/** The same heroes on both sides, and each casts his skill at once. */
export function skillFight(game: Game, heroIds: readonly number[]): Outcome {
  const side = () => sideOf(game, heroIds.slice(0, 6), 30, () => ({ rage: FULL_RAGE, ...TROOPS }));
  return makeBattle(side(), side(), 1);
}

const TRICKS: readonly (readonly Trick[])[] = [
  ['help', 'block'],
  ['rebound', 'hitBack'],
  ['transfer', 'notYield'],
  ['doubleHit', 'drain'],
  ['pierce'],
  ['help'],
];

/** Enough to last until the god weapons have their rage. */
const TROOPS = { troops: 5000, maxTroops: 5000 };

/** Substitutes, a wall, tiredness, god weapons and pets, and every kind of action. */
export function richFight(game: Game, seed = 1): Outcome {
  const side = (heroIds: readonly number[], substitute: number, level: number, kind: number): Side => {
    const rage = (at: number) => (at % 2 ? FULL_RAGE / 2 : FULL_RAGE);
    const heroes = sideOf(game, heroIds, level, (at) => ({ tricks: TRICKS[at], rage: rage(at), ...TROOPS }));
    const attack = heroes.fighters[0].attack / 2;
    return {
      ...heroes,
      substitutes: sideOf(game, [substitute], level, () => ({})).fighters,
      godWeapon: { tId: kind, lvl: 10, skillLv: 1, attack },
      pets: [kind, kind + 2].map((petId) => ({ petId, petModelId: petId, star: 3, attack })),
      tiredId: kind,
    };
  };
  const attacker = side([1012, 2003, 2002, 2001, 3010, 2004], 2010, 30, 1);
  const defender = side([1002, 1005, 1001, 1008, 3011, 3003], 1007, 30, 2);
  return makeBattle(attacker, { ...defender, wall: { id: 1, hp: 3000 } }, seed);
}

/** The most that a frame has to draw: twelve full squads cast on all, and then six fall at once. */
export function crowdedFight(game: Game): Outcome {
  const heroIds = [3005, 4003, 4005, 2003, 1003, 3010];
  const harmless = { attack: 40, defence: 0, troops: 10_000, maxTroops: 10_000, rage: FULL_RAGE, tricks: [] };
  // All heroes use the skill of hero 3010. With a skill of thunder, one hero would take the rage of those who haven't
  // used theirs yet.
  const { rageSkillId } = sideOf(game, [3010], 50, () => ({})).fighters[0];
  const caster = { ...harmless, rageSkillId };
  const attacker = sideOf(game, heroIds, 50, (at) =>
    at === heroIds.length - 1 ? { ...caster, attack: 50_000 } : caster,
  );
  return makeBattle(
    attacker,
    sideOf(game, heroIds, 50, () => caster),
    1,
  );
}

/** The tutorial's first battle: three sworn brothers drive the tyrant off, with all that they have. */
export function preludeFight(game: Game): Outcome {
  const brothers = sideOf(game, [2003, 2002, 2010, 2006, 2001], 40, () => ({ rage: FULL_RAGE }));
  const tyrant = sideOf(game, [4009, 4004, 4008, 9003, 4001], 26, (at) => ({ rage: at === 4 ? FULL_RAGE : 0 }));
  return makeBattle(brothers, tyrant, 1);
}
