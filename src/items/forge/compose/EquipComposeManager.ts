import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { single } from '#engine/base/single';
import { type Cost, shortFor } from '#ui/cost/price';
import { BagManager } from '../../bag/BagManager';
import { PropManager } from '../../prop/PropManager';
import type { ForgeTable } from '../recipes';

export interface EquipComposeRow {
  /** The slot, 1 to 4. */
  readonly type: number;
  readonly materialTid: number;
  readonly count: number;
  /** Stones. */
  readonly cost: number;
  /** Copper. */
  readonly cost2: number;
}

export interface EquipComposeConfigVo extends EquipComposeRow {
  readonly tid: number;
}

/** With so many pieces in the bag, the player is reminded to compose them. */
const CROWDED = 200;

/** In the order in which the player hears of a lack. */
export const composePrice = ({ cost, cost2, materialTid, count }: EquipComposeRow, times = 1): Cost[] => [
  { tid: MoneyId.STONES, count: cost * times },
  { tid: MoneyId.COPPER_COIN, count: cost2 * times },
  { tid: materialTid, count: count * times },
];

/** Which pieces of equipment make a better one. */
export class EquipComposeManager {
  private rows: readonly EquipComposeConfigVo[] = [];

  static getInstance(): EquipComposeManager {
    return single(EquipComposeManager);
  }

  parseConfig(table: ForgeTable<EquipComposeRow>): void {
    this.rows = Object.entries(table).map(([tid, row]) => ({ ...row, tid: Number(tid) }));
  }

  /** By rising template. */
  getConfigListByType(type: number): EquipComposeConfigVo[] {
    return this.rows.filter((row) => row.type === type);
  }

  checkCanEquipComposeByType(type: number): boolean {
    return this.getConfigListByType(type).some(({ tid }) => this.checkCanEquipComposeByTid(tid));
  }

  checkCanEquipComposeByTid(tid: number, times = 1): boolean {
    const row = this.rows.find((other) => other.tid === tid);
    return !!row && !shortFor(composePrice(row, times));
  }

  getEquipComposeBubbleState(): boolean {
    const pieces = BagManager.getInstance().getPropListByType(PropType.EQUIP);
    return pieces.filter(({ subtype }) => !PropManager.getInstance().checkIsHighGradeEquip(subtype)).length >= CROWDED;
  }
}
