import { single } from '#engine/base/single';

/** A barracks at one of its levels. */
export interface CampLevelRow {
  readonly build_id: number;
  readonly taget_lv: number;
  /** How many soldiers it holds. */
  readonly capacity: number;
  readonly soldier_lvl: number;
  /** How many it recruits in one order. */
  readonly recruit_num: number;
}

/** What soldiers of a level bring to their hero. */
export interface SoldierLevelRow {
  readonly atk_city: number;
  readonly weight: number;
  readonly attack: number;
  readonly def: number;
  readonly hp: number;
  readonly streng: number;
}

/** Knows what the three barracks and their soldiers are worth at each level. */
export class CampManager {
  private levels: readonly CampLevelRow[] = [];
  private soldiers: Readonly<Record<number, SoldierLevelRow | undefined>> = {};

  static getInstance(): CampManager {
    return single(CampManager);
  }

  parseLevelConfig(table: Readonly<Record<string, CampLevelRow>>): void {
    this.levels = Object.values(table);
  }

  parseSoldierConfig(table: Readonly<Record<string, SoldierLevelRow>>): void {
    this.soldiers = table;
  }

  getCampTypeConfigByBuild(buildId: number): CampLevelRow[] {
    return this.levels.filter((row) => row.build_id === buildId);
  }

  getCampLvConfig(buildId: number, level: number): CampLevelRow | null {
    return this.levels.find((row) => row.build_id === buildId && row.taget_lv === level) ?? null;
  }

  getCampLvSoldierlvl(buildId: number, level: number): number {
    return this.getCampLvConfig(buildId, level)?.soldier_lvl ?? 0;
  }

  /** Their worth in a siege. */
  getSoldierLvAtkCityByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.atk_city ?? 0;
  }

  /** What they can carry. */
  getSoldierLvWeightByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.weight ?? 0;
  }

  getSoldierLvAttackByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.attack ?? 0;
  }

  getSoldierLvDefByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.def ?? 0;
  }

  getSoldierLvHPByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.hp ?? 0;
  }

  getSoldierLvStrengByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.streng ?? 0;
  }
}
