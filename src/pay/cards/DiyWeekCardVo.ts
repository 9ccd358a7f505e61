import { fillFrom } from '#core/wire/values';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { DiyWeekCardAwardMsgVo, DiyWeekCardCfg } from './messages';

export const GROUPS = [1, 2, 3] as const;

export interface DiyGridVo {
  /** The award's group, from 1 to 3. In tier 2, for example, the awards of group 3 are locked. */
  readonly type: number;
  readonly id: number;
  readonly award: ComPropNumVo;
}

/** A row of awards that a tier offers. */
export interface DiyAwardVo {
  readonly index: number;
  readonly awardList: DiyGridVo[];
}

export const gridsOf = (...groups: (readonly DiyWeekCardAwardMsgVo[])[]): DiyGridVo[][] =>
  groups.map((records, i) => records.map(({ id, award }) => ({ type: i + 1, id, award })));

/** One tier of the week card. */
export class DiyWeekCardVo {
  readonly index: number = 0;
  readonly innerItemId: string = '';
  readonly choice1: number = 0;
  readonly choice2: number = 0;
  readonly choice3: number = 0;
  readonly itemList: DiyAwardVo[] = [];

  constructor(record: DiyWeekCardCfg) {
    fillFrom(this, record);
    for (const group of gridsOf(record.awardList1, record.awardList2, record.awardList3)) this.pushAward(group);
  }

  choiceOf(group: number): number {
    return [this.choice1, this.choice2][group - 1] ?? this.choice3;
  }

  private pushAward(group: readonly DiyGridVo[]): void {
    group.forEach((grid, n) => {
      const row = grid.type === 1 ? Math.floor(n / 2) : n;
      this.itemList[row] ??= { index: this.index, awardList: [] };
      this.itemList[row].awardList.push(grid);
    });
  }
}
