import { MainCityMapId } from '#core/const/MainCityMapId';
import { GameManager } from '#core/state/GameManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import {
  type ForgeMaterial,
  forgingTime,
  type MaterialExchangeRow,
  type Materials,
  type TreasureCompoundRow,
} from './recipes';

type ListedMaterial = ForgeMaterial & { readonly index: number };

// JavaScript lists whole-number keys in rising order, so the materials need no sorting.
const listOf = (materials: Materials = {}): ListedMaterial[] =>
  Object.entries(materials).map(([index, material]) => ({ index: Number(index), ...material }));

/** The recipe of a treasure. */
export class TreasureCompoundVo {
  readonly suit: number;
  readonly suitName: string;
  readonly materialList: readonly ListedMaterial[];
  private readonly baseTime: number;

  constructor(
    readonly tid: number,
    row: TreasureCompoundRow,
  ) {
    this.suit = row.suit;
    this.suitName = row.suit_name;
    this.materialList = listOf(row.material_list);
    this.baseTime = row.need_time;
  }

  /** The time in seconds at the forge's present level. */
  get needTime(): number {
    const city = MainCityManager.getInstance();
    const level = city.levelOf(MainCityMapId.FORGE);
    return forgingTime(this.baseTime, city.getDataInBuildLvlConfigByIdAndLv(MainCityMapId.FORGE, level));
  }
}

/**
 * The exchange of a material: what merges into it, and what it breaks into. Only the first entry of each list is used.
 */
export class TreasureCompoundMaterailExchangeVo {
  readonly type: number;
  readonly mergeMaterialList: readonly ListedMaterial[];
  readonly breakMaterialList: readonly ListedMaterial[];

  constructor(
    readonly tid: number,
    row: MaterialExchangeRow,
  ) {
    this.type = row.type;
    this.mergeMaterialList = listOf(row.merge_material_list);
    this.breakMaterialList = listOf(row.break_material_list);
  }
}

/** A treasure in the making. Both times are 0 once the player has collected it. */
export class TreasureCompoundingVo {
  tid = 0;
  startTime = 0;
  endTime = 0;
  /** The items that the speed-up window offers. */
  speedIds: readonly number[] = [];

  get leftTime(): number {
    return Math.max(0, this.endTime - GameManager.getInstance().serverSec);
  }
}
