import { listOf } from '#core/config/listOf';
import { amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { GodWeaponRow, GodWeaponTalent } from './configs';
import { GodWeaponTrack } from './constants';
import type { GodWeaponActiveMsgVo } from './messages';

/** The field of a weapon that has its level on each track. */
export const LEVEL_FIELDS = {
  [GodWeaponTrack.LEVEL]: 'level',
  [GodWeaponTrack.SKILL]: 'skillLevel',
  [GodWeaponTrack.REFINE]: 'refineLevel',
  [GodWeaponTrack.CASTING]: 'castingLevel',
} as const;

/** A weapon of the table, with how far the player has brought it. */
export class GodWeaponVo {
  readonly name: string;
  /** The item whose icon and quality stand for it. */
  readonly headpic: number;
  readonly modelId: number;
  readonly offsetX: number;
  readonly offsetY: number;
  readonly preAtkEffId: number;
  readonly sort: number;
  /** The price of its activation. */
  readonly itemCost: readonly ComPropNumVo[];
  readonly talent: readonly GodWeaponTalent[];
  /** It has been activated. */
  isAction = false;
  level = 1;
  skillLevel = 1;
  refineLevel = 1;
  castingLevel = 1;
  hadUseSignet = 0;
  /** The form that it has taken on; 0: its own. */
  changeId = 0;
  /** While a team's weapon is chosen: the other team that carries it, and whether it is the choice. */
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

  /** Whether a rebirth would undo anything. */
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

/** The order of all lists of weapons. */
export const strongestFirst = (a: GodWeaponVo, b: GodWeaponVo): number =>
  b.level - a.level || Number(b.isAction) - Number(a.isAction) || a.id - b.id;
