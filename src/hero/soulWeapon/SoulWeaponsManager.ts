/*
 * Holds the configuration of soul weapons in two maps, one by weapon id and one with the level
 * rows grouped by weapon. The tables have to be parsed before the lookups give results; until
 * then, and for unknown ids, they return null.
 */
import { Manager } from '#core/state/Manager';
import type { HeroVo } from '../own/HeroVo';
import { SoulWeaponConfigVo, type SoulWeaponLevelRow, type SoulWeaponRow, SoulWeaponsLvlConfigVo } from './records';

export class SoulWeaponsManager extends Manager {
  private readonly weapons = this.kept(new Map<number, SoulWeaponConfigVo>());
  private readonly levels = this.kept(new Map<number, SoulWeaponsLvlConfigVo[]>());

  parseBaseCfg(table: Readonly<Record<string, SoulWeaponRow>>): void {
    this.weapons.clear();
    for (const [key, row] of Object.entries(table)) {
      this.weapons.set(Number(key), new SoulWeaponConfigVo().setData(Number(key), row));
    }
  }

  parseSoulWeaponlvlCfg(table: Readonly<Record<string, SoulWeaponLevelRow>>): void {
    // Rows are appended below, so without this a second parse would double them.
    this.levels.clear();
    for (const [key, row] of Object.entries(table)) {
      const level = new SoulWeaponsLvlConfigVo().setData(Number(key), row);
      this.levels.set(level.weaponId, [...(this.levels.get(level.weaponId) ?? []), level]);
    }
  }

  getBaseConfigVoById(id: number): SoulWeaponConfigVo | null {
    return this.weapons.get(id) ?? null;
  }

  getMaxLevelFromId(id: number): number | null {
    const rows = this.levels.get(id);
    // The highest level is searched for, so the rows need not be sorted in the table.
    return rows ? Math.max(...rows.map(({ level }) => level)) : null;
  }

  getVoByIdAndLevel(id: number, level: number): SoulWeaponsLvlConfigVo | null {
    return this.levels.get(id)?.find((row) => row.level === level) ?? null;
  }

  /** The row of the next level of the hero's weapon; null at the last one. */
  getNextLevelOf({ heroConfigVo, soulWeaponLvl }: HeroVo): SoulWeaponsLvlConfigVo | null {
    // A weapon at level 0 gets the row of level 1, which is thus the price of awakening.
    return this.getVoByIdAndLevel(heroConfigVo?.soulWeaponId ?? 0, soulWeaponLvl + 1);
  }
}
