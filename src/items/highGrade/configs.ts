import { listOf } from '#core/config/listOf';
import { AttType } from '#core/const/AttType';
import { type AttCell, attsOf } from '#hero/att/atts';
import { shortFor } from '#ui/cost/price';
import { type AmountCell, amountsOf } from '../prop/amounts';
import type { ComPropNumVo } from '../prop/ComPropNumVo';

export const GRADE_STEPS_A_STAR = 10;
/** The special attributes. The window lists them separately, so `attrArray` leaves them out. */
const UNLISTED: readonly number[] = [AttType.GONG_JI_JIA_CHENG, AttType.FANG_YU_JIA_CHENG, AttType.BING_LI_JIA_CHENG];

export type AttributePair = readonly [type: number, value: number];
export type SpecialAttribute = readonly [unlockLevel: number, type: number, value: number];
export type ShownSkill = readonly [stars: number, skillId: number];

export interface UpgradeRow {
  readonly item_id: number;
  readonly level: number;
  readonly item_cost?: readonly AmountCell[];
  readonly attr?: readonly AttCell[];
  readonly special_attr?: readonly number[];
}

export interface UpStarRow {
  readonly item_id: number;
  readonly lvl: number;
  readonly star_pic?: number;
  readonly horse_skill?: number;
  readonly skill_show?: readonly ShownSkill[];
  readonly player_level?: number;
  readonly cost?: readonly AmountCell[];
  readonly attr?: readonly AttCell[];
  readonly attr_type?: readonly AttributePair[];
}

export interface SkillRow {
  readonly id: number;
  readonly name: string;
  readonly type: number;
  readonly des: string;
  readonly icon: number;
  readonly level: number;
  readonly next_id?: number;
  readonly unlock_star: number;
}

export interface UpgradeAttrRow {
  readonly item_id: number;
  readonly level: number;
  readonly level_scope: readonly number[];
  readonly attr?: readonly number[];
}

const specialOf = (cells: readonly number[] = []): SpecialAttribute | null =>
  cells.length > 1 ? [cells[0], cells[1], cells[2] ?? 0] : null;

/** A level or a star step of one template, with the price of the next one. */
export class PricedConfigVo {
  itemId = 0;
  level = 0;
  costArray: readonly ComPropNumVo[] = [];

  get notEnoughPropId(): number | null {
    return shortFor(this.costArray)?.tid ?? null;
  }

  get notEnoughPropCount(): number | null {
    return shortFor(this.costArray)?.count ?? null;
  }
}

export class HighGradeEquipUpgradeConfigVo extends PricedConfigVo {
  attrArray: readonly AttributePair[] = [];
  /** Its value is in hundredths of a percent. */
  specialAttr: SpecialAttribute | null = null;

  setData({ item_id, level, item_cost, attr, special_attr }: UpgradeRow): void {
    this.itemId = item_id;
    this.level = level;
    this.costArray = amountsOf(item_cost);
    this.attrArray = attsOf(attr)
      .filter(({ type }) => !UNLISTED.includes(type))
      .map(({ type, value }) => [type, value]);
    this.specialAttr = specialOf(special_attr);
  }
}

export class HighGradeEquipUpStarConfigVo extends PricedConfigVo {
  /** The number of the constellation that the page shows. */
  bgPic = 0;
  activeSkillId = 0;
  showSkillDataArray: readonly ShownSkill[] = [];
  /** The main-city level that the next step takes. */
  playerLevel = 0;
  /** The attribute that this step gives. */
  attr: AttributePair | null = null;
  /** The attributes that a whole star gives, in the row of its last step. */
  attrChange: readonly AttributePair[] = [];

  setData(row: UpStarRow): void {
    const gain = attsOf(row.attr).pop();
    this.itemId = row.item_id;
    this.level = row.lvl;
    this.costArray = amountsOf(row.cost);
    this.bgPic = row.star_pic ?? 0;
    this.activeSkillId = row.horse_skill ?? 0;
    this.showSkillDataArray = listOf(row.skill_show);
    this.playerLevel = row.player_level ?? 0;
    this.attr = gain ? [gain.type, gain.value] : null;
    this.attrChange = listOf(row.attr_type);
  }
}

export class HighGradeEquipSkillConfigVo {
  skillId = 0;
  name = '';
  type = 0;
  skillDes = '';
  iconId = 0;
  skillLevel = 0;
  nextSkillId = 0;
  unlockStar = 0;

  get iconSource(): string {
    return `highGradeEquip_json.highGradeEquip_${this.iconId}_png`;
  }

  setData(row: SkillRow): void {
    this.skillId = row.id;
    this.name = row.name;
    this.type = row.type;
    this.skillDes = row.des;
    this.iconId = row.icon;
    this.skillLevel = row.level;
    this.nextSkillId = row.next_id ?? 0;
    this.unlockStar = row.unlock_star;
  }
}

export class HighGradeEquipUpgradeAttrConfigVo {
  itemId = 0;
  level = 0;
  /** The first number is the level at which the attribute is unlocked. */
  levelScope: readonly number[] = [];
  /** The attribute's value is in percent. The first row of a template has no attribute. */
  attrArray: SpecialAttribute | null = null;

  setData({ item_id, level, level_scope, attr }: UpgradeAttrRow): void {
    this.itemId = item_id;
    this.level = level;
    this.levelScope = level_scope;
    this.attrArray = specialOf(attr);
  }
}
