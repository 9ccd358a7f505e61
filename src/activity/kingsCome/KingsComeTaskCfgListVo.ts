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
  /** Its id. */
  readonly type: number;
  /** 0, or the award for passed cities whose count the description shows. */
  readonly param: number;
  /** Markup. */
  readonly desc: string;
  readonly propList: readonly KingsComePropVo[];
  /** Where it is done: a `HandlerType` and its parameter. */
  readonly funcID: number;
  readonly funcParame: string;
  /** 1 when the award is claimed in the event's window, and not where the task is done. */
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
