import type { AmountCell } from '#items/prop/amounts';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';

/** One line of the dialogue before or after a battle. */
export interface TalkLine {
  /** The hero who speaks; 0 for the player. */
  readonly heroId: number;
  readonly text: string;
}

/**
 * A row of the table `city`. Lists of items are texts, which `amountsIn` reads. A city without a dialogue has 0 there.
 */
export interface CityRow {
  readonly name: string;
  readonly region_id: number;
  readonly sort: number;
  readonly heroid: number;
  readonly citylv: number;
  readonly coordinates: readonly number[];
  readonly loop_award: string;
  readonly show_drop: string;
  readonly battle_scene: number;
  readonly show_drop2: string;
  readonly condition: number;
  readonly mop_time: number;
  readonly mop_show: string;
  readonly begin_talk: readonly TalkLine[] | 0;
  readonly end_win_talk: readonly TalkLine[] | 0;
  readonly end_fail_talk: readonly TalkLine[] | 0;
  readonly expedition_max?: number;
}

/** A row of the table `cityRegion`. */
export interface RegionRow {
  readonly name: string;
  readonly hero: number;
  readonly citylist: readonly number[];
  readonly citymap: number;
  readonly talkList: readonly TalkLine[];
  readonly y_offset: number;
  readonly map_position: readonly number[];
  readonly flag_position: readonly number[];
  readonly type: number;
  readonly res_id: number;
  readonly show_drop: string;
  readonly loop_award: string;
}

/** `strength` is the share of a normal hero's values that this guard has. */
type Guard = readonly [heroId: number, level: number, strength: number];
export const GUARD_PLACES = [1, 2, 3, 4, 5, 6] as const;
/** A row of the table `cityGuard`, whose ids are those of the cities. An empty place is 0. */
export type GuardRow = { readonly [Place in (typeof GUARD_PLACES)[number] as `position${Place}`]: Guard | 0 };

/** A row of the table `cityPassAward`. */
export interface PassAwardRow {
  readonly pass_id: number;
  readonly pass_seq: number;
  readonly award: readonly AmountCell[];
}

/** A row of the table `cityChapterAward`: the award for passing `cityNum` cities of a region. */
export interface ChapterAwardRow {
  readonly chapterId: number;
  readonly cityNum: number;
  readonly award: readonly AmountCell[];
}

/** A row of the table `cityStarAward`. */
export interface StarAwardRow {
  readonly regionId: number;
  readonly needStar: number;
  readonly award: readonly AmountCell[];
}

/** A row of the table `citySweepAward`. */
export interface SweepAwardRow {
  readonly my_exp: number;
  readonly hero_exp: number;
}

/** A row of the table `battlePre`: a milestone, which is reached with `region` passed cities. */
export interface BattlePreRow {
  readonly icon: number;
  readonly heroId: number;
  readonly region: number;
}

/** Reads a list of items and numbers, such as "100011,50|100012,80". */
export function amountsIn(list: string): ComPropNumVo[] {
  if (!list) return [];
  return list.split('|').map((entry) => {
    const [tid, count] = entry.split(',').map(Number);
    return new ComPropNumVo(tid, count);
  });
}
