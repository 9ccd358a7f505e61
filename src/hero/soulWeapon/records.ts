/*
 * Turns raw table rows of soul weapons and their levels into records with the field names the
 * client uses. The row interfaces describe the data as it comes from the tables, with lists that
 * may be absent. Each record starts with neutral defaults and is filled by setData, which returns
 * the record itself so that creating and filling fit in one expression.
 */
import { listOf } from '#core/config/listOf';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { AttVo } from '../att/AttVo';
import { type AttCell, attsOf } from '../att/atts';
import { type Material, namedCards } from '../config/materials';

export interface SoulWeaponRow {
  readonly name: string;
  readonly hero: number;
  readonly icon: number;
  readonly desc: string;
  readonly extra_strong_list?: readonly {
    readonly need_strong_lvl: number;
    readonly skill_list_client: readonly number[];
  }[];
}

/**
 * One row stands for one weapon at one level, so weapon_id repeats across rows and the table key
 * is separate from it.
 */
export interface SoulWeaponLevelRow {
  readonly weapon_id: number;
  readonly level: number;
  readonly need_star: number;
  readonly item_cost?: readonly AmountCell[];
  readonly attr?: readonly AttCell[];
  readonly hero_cost?: readonly Material[];
  readonly fight: number;
}

/** The additional skills that the weapon has from this level on. */
export interface SoulWeaponStrengVo {
  readonly lvl: number;
  readonly strengList: readonly number[];
}

export class SoulWeaponConfigVo {
  tempId = 0;
  name = '';
  heroId = 0;
  /** The item whose picture the weapon has. */
  icon = 0;
  desc = '';
  extraStrongList: SoulWeaponStrengVo[] = [];

  setData(key: number, { name, hero, icon, desc, extra_strong_list: extras }: SoulWeaponRow): this {
    // The table may leave the list out, and listOf lets the mapping run without a check here.
    this.extraStrongList = listOf(extras).map((extra) => ({
      lvl: extra.need_strong_lvl,
      strengList: extra.skill_list_client,
    }));
    // The table key becomes tempId, while hero is renamed to heroId; a field added to the row has
    // to be listed here by hand.
    return Object.assign(this, { tempId: key, name, heroId: hero, icon, desc });
  }
}

/** What a weapon gives at a level, and the price of that level. */
export class SoulWeaponsLvlConfigVo {
  tempId = 0;
  weaponId = 0;
  level = 0;
  needStar = 0;
  costItem: ComPropNumVo[] = [];
  attrList: AttVo[] = [];
  heroCost: readonly Material[] = [];
  excludeList: number[] = [];
  fight = 0;

  setData(key: number, row: SoulWeaponLevelRow): this {
    this.tempId = key;
    this.weaponId = row.weapon_id;
    this.level = row.level;
    this.needStar = row.need_star;
    this.costItem = amountsOf(row.item_cost);
    this.attrList = attsOf(row.attr);
    this.heroCost = listOf(row.hero_cost);
    // Derived from the hero cost, so it must come after the line that sets heroCost; otherwise it
    // would be built from the old list.
    this.excludeList = namedCards(this.heroCost);
    this.fight = row.fight;
    return this;
  }
}
