import { listOf } from '#core/config/listOf';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { Cost } from '#ui/cost/price';

export const PET_PLACES = 4;
export const SAVED_QUEUES = 5;
/** The seconds between two changes of a queue's name. */
export const RENAME_PAUSE = 10;

/** The system parameters with the main-city level that opens each place. The first place is always open. */
export const PLACE_LEVEL_PARAMS: Readonly<Record<number, number | undefined>> = { 2: 762, 3: 763, 4: 764 };
export const MAX_PETS_PARAM = 808;

export interface PetRow {
  readonly name: string;
  readonly quality: number;
  readonly seq: number;
  readonly headpic: number;
  readonly model_id: number;
  readonly type_desc: string;
  readonly offset_x?: number;
  readonly offset_y?: number;
  readonly pre_attack_effect?: number;
  readonly pre_attack_effect_2?: number;
  readonly move_up?: number;
  readonly move_down?: number;
  readonly move_up_right?: number;
  readonly move_right?: number;
  readonly move_down_right?: number;
}

export class PetBaseConfVo {
  readonly name: string;
  readonly quality: number;
  readonly seq: number;
  readonly headpic: number;
  readonly modelId: number;
  readonly offsetX: number;
  readonly offsetY: number;
  readonly preAtkEffId: number;
  readonly preAtkEff2Id: number;
  readonly moveUpEff: number;
  readonly moveDownEff: number;
  readonly moveUpRightEff: number;
  readonly moveRightEff: number;
  readonly moveDownRightEff: number;
  readonly tips: string;

  constructor(
    readonly id: number,
    row: Partial<PetRow>,
  ) {
    this.name = row.name ?? 'name';
    this.quality = row.quality ?? 1;
    this.seq = row.seq ?? 1;
    this.headpic = row.headpic ?? 0;
    this.modelId = row.model_id ?? 0;
    this.offsetX = row.offset_x || 0;
    this.offsetY = row.offset_y || 0;
    this.preAtkEffId = row.pre_attack_effect || 0;
    this.preAtkEff2Id = row.pre_attack_effect_2 || 0;
    this.moveUpEff = row.move_up ?? 0;
    this.moveDownEff = row.move_down ?? 0;
    this.moveUpRightEff = row.move_up_right ?? 0;
    this.moveRightEff = row.move_right ?? 0;
    this.moveDownRightEff = row.move_down_right ?? 0;
    this.tips = row.type_desc ?? '';
  }
}

export interface PetStarRow {
  readonly pet_id: number;
  readonly star: number;
  readonly item_cost: readonly AmountCell[];
  readonly release_award: readonly AmountCell[];
  readonly skill_list_client: readonly number[];
  readonly fight: number;
}

/** The values of a kind of pet at one star. */
export class PetUpStarConfVo {
  readonly petId: number;
  readonly star: number;
  /** The price of the next star. A pet's card in it stands for an owned pet of that kind with one star. */
  readonly itemConst: readonly Cost[];
  readonly releaseAward: readonly Cost[];
  readonly skillIdList: readonly number[];
  readonly fight: number;

  constructor(
    readonly id: number,
    row: Partial<PetStarRow>,
  ) {
    this.petId = row.pet_id ?? 0;
    this.star = row.star ?? 0;
    this.itemConst = amountsOf(row.item_cost);
    this.releaseAward = amountsOf(row.release_award);
    this.skillIdList = listOf(row.skill_list_client);
    this.fight = row.fight ?? 0;
  }
}
