import { listOf } from '#core/config/listOf';
import type { AmountCell } from '#items/prop/amounts';
import { splitParams } from '../task/rewards';

export interface ModuleTrailerRow {
  readonly name: string;
  readonly bg: string;
  readonly clues: string;
  readonly describe: string;
  readonly conditions: readonly number[];
  readonly level: number;
  readonly award: readonly AmountCell[];
  readonly fun_id: number;
  readonly client_str: string;
}

/** The preview of a function that opens at a level of the main building. */
export class ModuleTrailerConfigVo {
  readonly name: string;
  /** The URL of the preview's picture. */
  readonly bg: string;
  readonly tips: string;
  readonly describe: string;
  /**
   * What opens the function: the levels of the main building, the main city and the academy, and a main task. 0 means
   * that it isn't needed.
   */
  readonly condition: readonly number[];
  /** The level of the main building at which the award can be claimed. The other conditions don't matter for it. */
  readonly level: number;
  readonly award: readonly AmountCell[];
  readonly funId: number;
  readonly params: string[];

  constructor(
    readonly id: number,
    row: ModuleTrailerRow,
  ) {
    this.name = row.name;
    this.bg = row.bg;
    this.tips = row.clues;
    this.describe = row.describe;
    this.condition = listOf(row.conditions);
    this.level = row.level;
    this.award = row.award;
    this.funId = row.fun_id;
    this.params = splitParams(row.client_str);
  }
}
