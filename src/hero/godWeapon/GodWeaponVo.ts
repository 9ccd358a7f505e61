import { listOf } from '#core/config/listOf';
import { amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { GodWeaponRow, GodWeaponTalent } from './configs';
import { GodWeaponTrack } from './constants';
import type { GodWeaponActiveMsgVo } from './messages';

/** The field of `GodWeaponVo` with the level on each track. */
export const LEVEL_FIELDS = {
  [GodWeaponTrack.LEVEL]: 'level',
  [GodWeaponTrack.SKILL]: 'skillLevel',
  [GodWeaponTrack.REFINE]: 'refineLevel',
  [GodWeaponTrack.CASTING]: 'castingLevel',
} as const;

/** A god weapon with the player's progress. */
export class GodWeaponVo {
  readonly name: string;
  /** The item with the weapon's icon and quality. */
  readonly headpic: number;
  readonly modelId: number;
  readonly offsetX: number;
  readonly offsetY: number;
  readonly preAtkEffId: number;
  readonly sort: number;
  /** The price of activating the weapon. */
  readonly itemCost: readonly ComPropNumVo[];
  readonly talent: readonly GodWeaponTalent[];
  /** Whether the player has activated the weapon. */
  isAction = false;
  level = 1;
  skillLevel = 1;
  refineLevel = 1;
  castingLevel = 1;
  hadUseSignet = 0;
  /** The form that the weapon has; 0 for its own shape. */
  changeId = 0;
  /**
   * Set only while the player chooses a weapon for a team: the other team that carries this one, and whether it is
   * chosen.
   */
  emBattleId = 0;
  isBattleSel = false;

  constructor(
    readonly id: number,
    row: GodWeaponRow,
  ) {
    this.name = row.name;
    this.headpic = row.headpic;
    this.modelId = row.model_id;
    this.offsetX = row.offset_x ?? 0;
    this.offsetY = row.offset_y ?? 0;
    this.preAtkEffId = row.pre_attack_effect ?? 0;
    this.sort = row.sort;
    this.itemCost = amountsOf(row.item_cost);
    this.talent = listOf(row.talent_list);
  }

  /** Whether the weapon has anything that a rebirth would undo. */
  get isRaised(): boolean {
    return this.hadUseSignet > 0 || Object.values(LEVEL_FIELDS).some((field) => this[field] > 1);
  }

  parseInfoMsgData(record: GodWeaponActiveMsgVo): void {
    this.isAction = true;
    this.level = record.lv.value;
    this.skillLevel = record.skillLv.value;
    this.refineLevel = record.refineLv.value;
    this.castingLevel = record.castingLv.value;
    this.hadUseSignet = record.hadUseSignet.value;
    this.changeId = record.changeId.value;
  }

  setRebirth(): void {
    for (const field of Object.values(LEVEL_FIELDS)) this[field] = 1;
    this.hadUseSignet = 0;
  }
}

/** The order in all lists of god weapons. */
export const strongestFirst = (a: GodWeaponVo, b: GodWeaponVo): number =>
  b.level - a.level || Number(b.isAction) - Number(a.isAction) || a.id - b.id;
