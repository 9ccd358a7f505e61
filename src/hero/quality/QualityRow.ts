import type { Material } from '../config/materials';

/** A row of the table `heroQuality`: one hero's step to one quality. */
export interface QualityRow {
  readonly hero_id: number;
  readonly quality: number;
  /** The level of the main building. */
  readonly limit_level?: number;
  /** The hero's. */
  readonly limit_level2: number;
  readonly lv_attack: number;
  readonly lv_def: number;
  readonly lv_hp: number;
  readonly G_before_talen: number;
  readonly G_after_talen: number;
  readonly F_before_talen: number;
  readonly F_after_talen: number;
  readonly B_before_talen: number;
  readonly B_after_talen: number;
  readonly time: number;
  readonly max_step: number;
  readonly max_star: number;
  /** The first is the hero himself. */
  readonly mate: readonly Material[];
  /** Each entry begins with a skill's id. */
  readonly need_skill: readonly (readonly number[])[];
}
