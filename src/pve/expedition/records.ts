/*
 * Turns rows of the config tables into objects for the rest of the feature. An expedition's row is
 * copied under clearer names by `setData`, while rewards stay plain amounts until `propVoArray` is
 * read.
 */
import { listOf } from '#core/config/listOf';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import type { Condition } from './ExpeditionConst';

export interface ExpeditionRow {
  readonly name: string;
  readonly color: number;
  readonly tid: number;
  readonly time: number;
  readonly cost: number;
  readonly groove: number;
  readonly condition_show?: readonly Condition[];
  readonly award?: readonly AmountCell[];
}

export class ExpeditionConfigVo {
  name = '';
  color = 0;
  dispatchPropId = 0;
  dispatchTime = 0;
  dispatchCost = 0;
  heroSlotCount = 0;
  dispatchCondition: readonly Condition[] = [];
  propNumVoArray: ComPropNumVo[] = [];
  private props: PropVo[] = [];

  setData(row: ExpeditionRow): this {
    this.name = row.name;
    this.color = row.color;
    this.dispatchPropId = row.tid;
    this.dispatchTime = row.time;
    this.dispatchCost = row.cost;
    this.heroSlotCount = row.groove;
    // Conditions and awards may be absent from a row, so both go through helpers that take the
    // optional value.
    this.dispatchCondition = listOf(row.condition_show);
    this.propNumVoArray = amountsOf(row.award);
    return this;
  }

  /**
   * Builds the reward items at the first read and then returns the same array, so callers share it
   * and should not change it.
   */
  get propVoArray(): PropVo[] {
    if (!this.props.length) this.props = this.propNumVoArray.map(awardOf);
    return this.props;
  }
}

export class ExpeditionBoxConfigVo {
  id = 0;
  color = 0;
  /** The score that is needed to open the box. */
  price = 0;
  award: readonly AmountCell[] = [];

  /**
   * Builds new items on each read, unlike the getter for expeditions.
   */
  get propVoArray(): PropVo[] {
    return amountsOf(this.award).map(awardOf);
  }
}
