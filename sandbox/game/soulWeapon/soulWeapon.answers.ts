/*
 * Lets a hero's soul weapon rise level by level and adds its attributes and passive skills to the
 * hero's. The level lives in the hero's `more` record, and the upgrade handler raises it by one
 * after checking stars and taking the cost. The share registered with `addHeroShare` reads the
 * same level, so no bonus is stored separately.
 */
import { PASSIVES } from '#content/features/hero/skills';
import { rowsOf } from '#content/tables';
import { attsOf } from '#hero/att/atts';
import { C_HERO_SOUL_WEAPON_UP } from '#hero/soulWeapon/messages';
import type { SoulWeaponLevelRow, SoulWeaponRow } from '#hero/soulWeapon/records';
import { amountsOf } from '#items/prop/amounts';
import type { Game } from '../Game';
import { addHeroShare, rate } from '../hero/attributes';
import type { Hero } from '../hero/Heroes';
import { consumePicked, PICKED } from '../hero/materials';
import { ownHero, tellHero } from '../hero/owning';
import { HEROES } from '../hero/tables';
import { need, Refused } from '../refusal';

const WEAPONS = rowsOf<SoulWeaponRow>('soulWeapon');
const LEVELS = rowsOf<SoulWeaponLevelRow>('soulWeaponLevel');

/**
 * A hero whose weapon was never raised has no entry and counts as level 0.
 */
const levelOf = ({ more }: Hero) => Number(more.soulWeaponLvl ?? 0);
const weaponOf = ({ id }: Hero) => HEROES[id]?.soulWeaponId ?? 0;
/**
 * Weapon 3 at level 7 is row 307, so levels must stay below 100 to keep weapons apart.
 */
const rowOf = (hero: Hero, level: number) => LEVELS[weaponOf(hero) * 100 + level];

export default function soulWeapon(game: Game): void {
  addHeroShare(game, (hero) => {
    const extras = WEAPONS[weaponOf(hero)]?.extra_strong_list ?? [];
    // Skills add up: those of lower levels stay when higher ones open.
    const skills = extras.flatMap((extra) => (extra.need_strong_lvl <= levelOf(hero) ? extra.skill_list_client : []));
    return [
      ...attsOf(rowOf(hero, levelOf(hero))?.attr),
      ...skills.map((id) => rate(PASSIVES[id].attr, PASSIVES[id].val)),
    ];
  });

  game.on(
    C_HERO_SOUL_WEAPON_UP,
    (command) => {
      const hero = ownHero(game, command.heroId);
      // No row for the next level means that the weapon can't rise further.
      const next = need(rowOf(hero, levelOf(hero) + 1), Refused.AT_TOP);
      need(hero.star >= next.need_star, Refused.NOT_MET);
      const price = amountsOf(next.item_cost);
      consumePicked(game, hero, next.hero_cost ?? [], command, price);
      // The spread keeps whatever else is stored in `more`.
      hero.more = { ...hero.more, soulWeaponLvl: next.level };
      tellHero(game, hero);
    },
    PICKED,
  );
}
