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

// Whole-number keys come in rising order by themselves.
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

  /** Seconds, at the forge's present level. */
  get needTime(): number {
    const city = MainCityManager.getInstance();
    const level = city.levelOf(MainCityMapId.FORGE);
    return forgingTime(this.baseTime, city.getDataInBuildLvlConfigByIdAndLv(MainCityMapId.FORGE, level));
  }
}

/** What a material is merged from and breaks into; only the first entry of each list counts. */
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

/** A treasure in the making. Both times are 0 once it has been collected. */
export class TreasureCompoundingVo {
  tid = 0;
  startTime = 0;
  endTime = 0;
  /** The ways that the speed-up window offers. */
  speedIds: readonly number[] = [];

  get leftTime(): number {
    return Math.max(0, this.endTime - GameManager.getInstance().serverSec);
  }
}
