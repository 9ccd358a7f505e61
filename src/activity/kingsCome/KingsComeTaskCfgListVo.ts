import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

type KingsComePropVo = ComPropNumVo;

export interface KingsComeRow {
  readonly type: number;
  readonly param: number;
  readonly dec: string;
  readonly award: readonly AmountCell[];
  readonly fun_id: number;
  readonly client_str: string;
  readonly is_real_award: number;
}

/** A task of the event. */
export class KingsComeTaskCfgListVo {
  /** The task's id. */
  readonly type: number;
  /**
   * For the task of passing cities: the id of its award, from which the description takes the number of cities. Else 0.
   */
  readonly param: number;
  /** The text is markup. */
  readonly desc: string;
  readonly propList: readonly KingsComePropVo[];
  /** Where the task is done: a `HandlerType` and its parameter. */
  readonly funcID: number;
  readonly funcParame: string;
  /** 1 if the award is claimed in the event's window, 0 if it is claimed where the task is done. */
  readonly realAward: number;

  constructor(row: KingsComeRow) {
    this.type = row.type;
    this.param = row.param;
    this.desc = row.dec;
    this.propList = amountsOf(row.award);
    this.funcID = row.fun_id;
    this.funcParame = row.client_str;
    this.realAward = row.is_real_award;
  }
}
