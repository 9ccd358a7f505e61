/*
 * Answers what a treasure or war horse gains at its level and star, and whether it can be raised.
 * The parse methods turn config rows into records, grouped by template and sorted by level, and
 * the getters then find a record by its position in the list. The limits and bubble checks build
 * on these getters. A missing record means the end of the table, so tables must be parsed before
 * any question is asked.
 */
import { param } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import { cityLevel } from '#maincity/level/cityLevel';
import type { PropVo } from '../prop/PropVo';
import {
  GRADE_STEPS_A_STAR,
  HighGradeEquipSkillConfigVo,
  HighGradeEquipUpgradeAttrConfigVo,
  HighGradeEquipUpgradeConfigVo,
  HighGradeEquipUpStarConfigVo,
  type SkillRow,
  type SpecialAttribute,
  type UpgradeAttrRow,
  type UpgradeRow,
  type UpStarRow,
} from './configs';

/**
 * The key under which `param` holds the number of item levels that each main-city level allows.
 */
export const LEVELS_PER_CITY_LEVEL = 944;
export const HighGradeTab = { UPGRADE: 0, UP_STAR: 1 } as const;

type Rows<Row> = Readonly<Record<string, Row>> | readonly Row[];

/**
 * Works for keyed tables and arrays alike, since `Object.values` reads both; the keys are dropped.
 */
function recordsOf<Row, Vo extends { setData(row: Row): void }>(Class: new () => Vo, rows: Rows<Row>): Vo[] {
  return Object.values(rows).map((row) => {
    const record = new Class();
    record.setData(row);
    return record;
  });
}

/**
 * Sorting before grouping leaves each list in ascending level. The getters use positions, so the
 * levels of a template must run without gaps or duplicates. The sort changes the given array,
 * which here is always fresh from `recordsOf`.
 */
function byItem<Vo extends { itemId: number; level: number }>(records: Vo[]): Map<number, Vo[]> {
  const lists = new Map<number, Vo[]>();
  for (const record of records.sort((first, second) => first.level - second.level)) {
    const list = lists.get(record.itemId) ?? [];
    list.push(record);
    lists.set(record.itemId, list);
  }
  return lists;
}

/** The levels, stars and skills of treasures and war horses. */
export class HighGradeEquipManager extends Manager {
  private gUpgradeConfigMap = this.kept(new Map<number, HighGradeEquipUpgradeConfigVo[]>());
  private gUpStarConfigMap = this.kept(new Map<number, HighGradeEquipUpStarConfigVo[]>());
  private gSkillConfigMap = this.kept(new Map<number, HighGradeEquipSkillConfigVo>());
  private gUpgradeAttrConfigMap = this.kept(new Map<number, HighGradeEquipUpgradeAttrConfigVo[]>());

  parseUpgradeConfigData(rows: Rows<UpgradeRow>): void {
    this.gUpgradeConfigMap = byItem(recordsOf(HighGradeEquipUpgradeConfigVo, rows));
  }

  parseUpStarConfigData(rows: Rows<UpStarRow>): void {
    this.gUpStarConfigMap = byItem(recordsOf(HighGradeEquipUpStarConfigVo, rows));
  }

  parseStarSkillConfigData(rows: Rows<SkillRow>): void {
    this.gSkillConfigMap = new Map(recordsOf(HighGradeEquipSkillConfigVo, rows).map((skill) => [skill.skillId, skill]));
  }

  parseUpgradeAttrConfigData(rows: Rows<UpgradeAttrRow>): void {
    this.gUpgradeAttrConfigMap = byItem(recordsOf(HighGradeEquipUpgradeAttrConfigVo, rows));
  }

  /** Levels count from 1. */
  getUpgradeConfigVo(level: number, tid: number): HighGradeEquipUpgradeConfigVo | null {
    // Level 1 is at position 0. Level 0 or one past the end finds nothing and gives null.
    return this.gUpgradeConfigMap.get(tid)?.[level - 1] ?? null;
  }

  /** Steps count from 0. */
  getUpStarConfigVo(star: number, tid: number): HighGradeEquipUpStarConfigVo | null {
    // The table has a row for step 0, so the step is the position itself, without the shift used
    // for levels.
    return this.gUpStarConfigMap.get(tid)?.[star] ?? null;
  }

  getSkillConfigVo(skillId: number): HighGradeEquipSkillConfigVo | null {
    return this.gSkillConfigMap.get(skillId) ?? null;
  }

  /** The first level of each skill that a template learns with its stars. */
  getStarSkills(tid: number): HighGradeEquipSkillConfigVo[] {
    const shown = this.getUpStarConfigVo(1, tid)?.showSkillDataArray ?? [];
    // A skill id without a record turns into an empty list, which `flatMap` drops.
    return shown.flatMap(([, skillId]) => this.getSkillConfigVo(skillId) ?? []);
  }

  getIsFullGrade(level: number, tid: number): boolean {
    return !this.getUpgradeConfigVo(level + 1, tid);
  }

  /**
   * Full means that there is no row for the next step. A template without any rows therefore
   * counts as full too.
   */
  getIsFullStar(star: number, tid: number): boolean {
    return !this.getUpStarConfigVo(star + 1, tid);
  }

  getStarCount(star: number): number {
    return Math.floor(star / GRADE_STEPS_A_STAR);
  }

  /**
   * Null at the last level, and also when the next level does not have this attribute type.
   */
  getNextGradeAttrVal(level: number, tid: number, type: number): number | null {
    return this.getUpgradeConfigVo(level + 1, tid)?.attrArray.find(([its]) => its === type)?.[1] ?? null;
  }

  /** The special attributes that are unlocked at this level, and the next one. */
  getUpgradeAttrArray(tid: number, level: number): SpecialAttribute[] {
    const rows = this.gUpgradeAttrConfigMap.get(tid) ?? [];
    const isReached = ({ levelScope }: HighGradeEquipUpgradeAttrConfigVo) => level >= levelScope[0];
    // Without rows `every` is true for the empty list, and the result is simply empty.
    const isComplete = rows.slice(-1).every(isReached);
    const listed = rows.filter((row) => row.attrArray && (isComplete || isReached(row)));
    // The extra 1 allows for a first row without an attribute. With rows [none, A, B, C] and A
    // reached, `listed` is [A] and position 2 gives B as the next one.
    const next = isComplete ? [] : rows.slice(listed.length + 1, listed.length + 2);
    return [...listed, ...next].flatMap(({ attrArray }) => (attrArray ? [attrArray] : []));
  }

  isAtLevelCap({ level }: PropVo): boolean {
    // The cap grows with the city: at city level 3, a param of 10 would stop items at level 30.
    return level >= cityLevel() * param(LEVELS_PER_CITY_LEVEL);
  }

  /** The main-city level that the next star step takes; 0 if the player has reached it. */
  missingCityLevel({ star, tid }: PropVo): number {
    // A step without a row needs level 0, so it never reports a missing city level.
    const needed = this.getUpStarConfigVo(star, tid)?.playerLevel ?? 0;
    return cityLevel() < needed ? needed : 0;
  }

  getHighGradeEquipUpgradeBubbleState(item: PropVo): boolean {
    const { level, tid } = item;
    if (this.isAtLevelCap(item) || this.getIsFullGrade(level, tid)) return false;
    // The comparison with null is strict on purpose of the two cases: null means that no material
    // is lacking, while a missing row gives undefined and must not raise a bubble.
    return this.getUpgradeConfigVo(level, tid)?.notEnoughPropId === null;
  }

  getHighGradeEquipUpStarBubbleState(item: PropVo): boolean {
    const { star, tid } = item;
    // Any needed city level is above 0 and so counts as true, which blocks the bubble.
    if (this.missingCityLevel(item) || this.getIsFullStar(star, tid)) return false;
    return this.getUpStarConfigVo(star, tid)?.notEnoughPropId === null;
  }

  getHighGradeEquipBubbleState(item: PropVo): boolean {
    return this.getHighGradeEquipUpgradeBubbleState(item) || this.getHighGradeEquipUpStarBubbleState(item);
  }

  /**
   * The star tab is chosen only if stars alone can be raised; with both or neither possible, the
   * upgrade tab opens.
   */
  getBubbleTabIndex(item: PropVo): number {
    const onlyStars = !this.getHighGradeEquipUpgradeBubbleState(item) && this.getHighGradeEquipUpStarBubbleState(item);
    return onlyStars ? HighGradeTab.UP_STAR : HighGradeTab.UPGRADE;
  }
}
