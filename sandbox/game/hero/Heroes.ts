import type { HeroBattleListMsgVo, HeroInfoMsgVo } from '#hero/own/records';
import type { PropMsgVo } from '#items/prop/messages';
import type { Values } from '../records';
import { qualityOf, starRow, talentRow } from './tables';

export interface Hero {
  readonly id: number;
  level: number;
  star: number;
  stage: number;
  quality: number;
  isLocked: boolean;
  /** The talents that the hero has chosen, by the star that offered them. */
  talents: Map<number, number>;
  /** The equipment that the hero wears. It isn't in the bag. */
  equips: PropMsgVo[];
  /** Fields of the hero's record that other features keep: troops left, dragon souls, god equipment. */
  more: Values<HeroInfoMsgVo>;
}

export interface Team {
  /** By place; 0 for an empty one. */
  heroIds: number[];
  godWeaponId: number;
  pets: NonNullable<Values<HeroBattleListMsgVo>['petPosList']>;
}

/**
 * Any hero or nameless troop, the player's or an enemy's. He can't have more stars than his quality allows, and gets
 * the talents that they bring.
 */
export function makeHero(id: number, values: Partial<Omit<Hero, 'id'>> = {}): Hero {
  const quality = values.quality ?? qualityOf(id);
  const star = Math.min(values.star ?? 0, starRow(quality, 0)?.lvl_max ?? 0);
  const talents = new Map<number, number>();
  for (let reached = 1; reached <= star; reached++) if (talentRow(reached, 1)) talents.set(reached, 1);
  return { id, level: 1, stage: 0, isLocked: false, talents, equips: [], more: {}, ...values, quality, star };
}

export class Heroes {
  readonly owned = new Map<number, Hero>();
  /** All heroes that the player has ever owned. */
  readonly history = new Set<number>();
  /** By `EmbattleId`. */
  readonly teams = new Map<number, Team>();
  sharedToday = 0;

  add(hero: Hero): Hero {
    this.owned.set(hero.id, hero);
    this.history.add(hero.id);
    return hero;
  }
}
