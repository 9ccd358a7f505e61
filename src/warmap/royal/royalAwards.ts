import { ConfigTable } from '#core/config/ConfigTable';
import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';
import type { RoyalAwardStateMsgVo, RoyalDayAwardMsgVo } from './messages';

export const RoyalAwardState = { UNEARNED: 0, DUE: 1, TAKEN: 2 } as const;
const DISPLAY_ORDER: readonly number[] = [RoyalAwardState.DUE, RoyalAwardState.UNEARNED, RoyalAwardState.TAKEN];

const toProp = (tid: number, count: number) => sampleOf(tid, { count });

/** A row of the table of personal awards or of the nation's awards. */
class RoyalAwardRow {
  id = 0;
  score = 0;
  fight_num = 0;
  award: readonly { tid: number; num: number }[] = [];
}

abstract class RoyalAwardVo {
  id = 0;
  /** One of `RoyalAwardState`. */
  state = 0;
  awardList: PropVo[] = [];

  setData(id: number, row: RoyalAwardRow): void {
    this.id = id;
    this.awardList = row.award.map(({ tid, num }) => toProp(tid, num));
  }

  /** The award's place in the list: lower numbers are shown first. */
  getAwardState(): number {
    return DISPLAY_ORDER.indexOf(this.state);
  }
}

export class RoyalCountryAwardVo extends RoyalAwardVo {
  score = 0;
  needScore = 0;

  override setData(id: number, row: RoyalAwardRow): void {
    super.setData(id, row);
    this.needScore = row.score;
  }
}

export class RoyalPersonAwardVo extends RoyalAwardVo {
  joinTimes = 0;
  needTimes = 0;

  override setData(id: number, row: RoyalAwardRow): void {
    super.setData(id, row);
    this.needTimes = row.fight_num;
  }
}

/**
 * A table of awards with the player's progress. The records with his progress are dropped at a logout, while the table
 * stays.
 */
export class RoyalAwards<Award extends RoyalAwardVo> {
  readonly table = new ConfigTable(RoyalAwardRow, 'id');
  private readonly awards = new Map<number, Award>();

  constructor(private readonly Class: new () => Award) {}

  /** In the order in which they are shown. */
  get list(): Award[] {
    return this.table
      .all()
      .map((row) => this.awardOf(row))
      .sort((a, b) => a.getAwardState() - b.getAwardState() || a.id - b.id);
  }

  get hasDue(): boolean {
    return [...this.awards.values()].some(({ state }) => state === RoyalAwardState.DUE);
  }

  /** Sets all states anew. Awards that the server leaves out count as unearned, since each season begins from zero. */
  setProgress(progress: Partial<Award>, states: readonly RoyalAwardStateMsgVo[]): void {
    for (const award of this.list) Object.assign(award, progress, { state: RoyalAwardState.UNEARNED });
    for (const state of states) this.setState(state);
  }

  /** Sets the state of an award. Returns false if there is no such award. */
  setState({ id, state }: RoyalAwardStateMsgVo): boolean {
    const row = this.table.get(id.value);
    if (row) this.awardOf(row).state = state.value;
    return row !== null;
  }

  private awardOf(row: RoyalAwardRow): Award {
    const known = this.awards.get(row.id);
    if (known) return known;
    const award = new this.Class();
    award.setData(row.id, row);
    this.awards.set(row.id, award);
    return award;
  }
}

export class RoyalDayAwardVo {
  readonly id: number;
  readonly state: number;
  readonly awards: PropVo[];

  constructor({ id, state, awards }: RoyalDayAwardMsgVo) {
    this.id = id;
    this.state = state.value;
    this.awards = awards.map(({ tid, count }) => toProp(tid, count));
  }

  get isTaken(): boolean {
    return this.state === 1;
  }
}
