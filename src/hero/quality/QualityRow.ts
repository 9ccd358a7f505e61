import type { Material } from '../config/materials';

/** A row of the table `heroQuality`: a hero's step to a quality. */
export interface QualityRow {
  readonly hero_id: number;
  readonly quality: number;
  /** The level of the city's main building that the step needs. */
  readonly limit_level?: number;
  /** The hero's level that the step needs. */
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
  /** The first material is the hero himself. */
  readonly mate: readonly Material[];
  /** The skills from which the player chooses. Each entry begins with a skill's id. */
  readonly need_skill: readonly (readonly number[])[];
}
