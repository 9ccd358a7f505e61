import { listOf } from '#core/config/listOf';
// The rows of the tables, and records of what a level gives and what the next one costs.

import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { type AttCell, attsOf } from '../att/atts';

interface LookRow {
  readonly name: string;
  readonly headpic: number;
  readonly model_id: number;
  readonly offset_x?: number;
  readonly offset_y?: number;
  readonly pre_attack_effect?: number;
  readonly sort: number;
}

export interface GodWeaponTalent {
  readonly need_skill_lvl: number;
  readonly des: string;
}

export interface GodWeaponRow extends LookRow {
  readonly item_cost?: readonly AmountCell[];
  readonly talent_list?: readonly GodWeaponTalent[];
}

export interface GodWeaponTaskRow {
  readonly type: number;
  readonly value: number;
  readonly award_id: number;
  readonly award_num: number;
  readonly des: string;
  readonly fun_id: string;
  readonly client_str?: string;
}

export interface GodWeaponChangeRow extends LookRow {
  readonly desc: string;
  readonly active_type: number;
  readonly active_task?: readonly GodWeaponTaskRow[];
}

/** The columns of all tables with levels. Each table has only some of them. */
export interface GodWeaponRaiseRow {
  readonly weapon_id: number;
  readonly level: number;
  readonly fight?: number;
  readonly need_lvl?: number;
  readonly max_carve_num?: number;
  readonly damage?: number;
  readonly skill_list_client?: readonly number[];
  readonly attr?: readonly AttCell[];
  readonly item_cost?: readonly AmountCell[];
}

export class GodWeaponRaiseVo {
  readonly weaponId: number;
  readonly level: number;
  readonly fight: number;
  /** The price of the next level. */
  readonly itemCost: readonly ComPropNumVo[];

  constructor(
    readonly id: number,
    protected readonly row: GodWeaponRaiseRow,
  ) {
    this.weaponId = row.weapon_id;
    this.level = row.level;
    this.fight = row.fight ?? 0;
    this.itemCost = amountsOf(row.item_cost);
  }
}

export class GodWeaponLevelUpVo extends GodWeaponRaiseVo {
  readonly attList = attsOf(this.row.attr);
  /** The highest number of signets that a weapon of this level can have. */
  readonly carveNum = this.row.max_carve_num ?? 0;
}

export class GodWeaponSkillVo extends GodWeaponRaiseVo {
  readonly needWeaponLv = this.row.need_lvl ?? 1;
  readonly skillList = listOf(this.row.skill_list_client);
}

export class GodWeaponRefineVo extends GodWeaponRaiseVo {
  readonly needWeaponLv = this.row.need_lvl ?? 1;
  /** In hundredths of a percent. */
  readonly damage = this.row.damage ?? 0;
}

export class GodWeaponCastingVo extends GodWeaponRaiseVo {
  readonly needPlayerLv = this.row.need_lvl ?? 1;
  readonly skillList = listOf(this.row.skill_list_client);
}

/** Here `weaponId` is the id of a form. The row of level 0 has the price of activating it. */
export class GodWeaponChangeLevelUpVo extends GodWeaponRaiseVo {
  readonly attList = attsOf(this.row.attr);
}

export type GodWeaponRaiseRows = Readonly<Record<string, GodWeaponRaiseRow>>;

export class RaiseTable<Vo extends GodWeaponRaiseVo> {
  private readonly rows = new Map<string, Vo>();
  private readonly tops = new Map<number, number>();

  constructor(private readonly Class: new (id: number, row: GodWeaponRaiseRow) => Vo) {}

  parse(table: GodWeaponRaiseRows): void {
    this.rows.clear();
    this.tops.clear();
    for (const [id, row] of Object.entries(table)) {
      this.rows.set(`${row.weapon_id}_${row.level}`, new this.Class(Number(id), row));
      this.tops.set(row.weapon_id, Math.max(this.topOf(row.weapon_id), row.level));
    }
  }

  get(id: number, level: number): Vo | null {
    return this.rows.get(`${id}_${level}`) ?? null;
  }

  topOf(id: number): number {
    return this.tops.get(id) ?? 0;
  }
}
