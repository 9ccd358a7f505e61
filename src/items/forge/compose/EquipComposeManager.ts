import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { single } from '#engine/base/single';
import { type Cost, shortFor } from '#ui/cost/price';
import { BagManager } from '../../bag/BagManager';
import { PropManager } from '../../prop/PropManager';
import type { ForgeTable } from '../recipes';

export interface EquipComposeRow {
  /** The slot, from 1 to 4. */
  readonly type: number;
  readonly materialTid: number;
  readonly count: number;
  /** The price in stones. */
  readonly cost: number;
  /** The price in copper. */
  readonly cost2: number;
}

export interface EquipComposeConfigVo extends EquipComposeRow {
  readonly tid: number;
}

/** With this many pieces in the bag, a red dot suggests to compose them. */
const CROWDED = 200;

/** The price of a piece. The player is told of the first item that he lacks, in this order. */
export const composePrice = ({ cost, cost2, materialTid, count }: EquipComposeRow, times = 1): Cost[] => [
  { tid: MoneyId.STONES, count: cost * times },
  { tid: MoneyId.COPPER_COIN, count: cost2 * times },
  { tid: materialTid, count: count * times },
];

/** The recipes that make a better piece of equipment from several others. */
export class EquipComposeManager {
  private rows: readonly EquipComposeConfigVo[] = [];

  static getInstance(): EquipComposeManager {
    return single(EquipComposeManager);
  }

  parseConfig(table: ForgeTable<EquipComposeRow>): void {
    this.rows = Object.entries(table).map(([tid, row]) => ({ ...row, tid: Number(tid) }));
  }

  /** The recipes of a slot, sorted by template. */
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
