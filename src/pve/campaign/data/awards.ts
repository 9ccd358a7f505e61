import { amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { PassAwardRow } from './rows';

export enum PassAwardState {
  LOCKED,
  CLAIMABLE,
  TAKEN,
}

export enum ChapterAwardState {
  LOCKED = 1,
  CLAIMABLE,
  TAKEN,
}

const LIST_ORDER = [PassAwardState.CLAIMABLE, PassAwardState.LOCKED, PassAwardState.TAKEN];

/** An award for a number of passed cities. */
export class CityPassAwardConfigVo {
  /** The award's number in the table, from 1. */
  index = 0;
  passId = 0;
  passNum = 0;
  awardList: ComPropNumVo[] = [];
  state = PassAwardState.LOCKED;

  setData(index: number, row: PassAwardRow): void {
    this.index = index;
    this.passId = row.pass_id;
    this.passNum = row.pass_seq;
    this.awardList = amountsOf(row.award);
  }

  /** The award's place in the list: lower numbers are shown first. */
  getAwardState(): number {
    return LIST_ORDER.indexOf(this.state);
  }
}

export interface ChapterAwardRecord {
  readonly id: number;
  readonly state: number;
}

export class ChapterAwardStateVo {
  id = 0;
  state = ChapterAwardState.LOCKED;

  setData({ id, state }: ChapterAwardRecord): void {
    this.id = id;
    this.state = state;
  }
}

/** The income since the last claim. */
export interface LoopAwardInfo {
  readonly awardlist: readonly ComPropNumVo[];
  /** For how many seconds the income has gathered. */
  readonly accTime: number;
  /** When the income reaches its limit, by the client's clock. */
  readonly endTime: number;
}

const PAGE = 100;
const PAGES_SHOWN = 2;

/**
 * The awards for the list, which has room for two hundred. Each hundred that the player has claimed makes room for the
 * next hundred.
 */
export function passAwardsToShow(
  all: readonly CityPassAwardConfigVo[],
  taken: readonly number[],
): CityPassAwardConfigVo[] {
  const spare = Math.min(Math.floor(taken.length / PAGE), Math.ceil(all.length / PAGE) - PAGES_SHOWN);
  let toSkip = spare * PAGE;
  return all
    .filter(({ index }) => !(toSkip > 0 && taken.includes(index) && toSkip--))
    .slice(0, PAGES_SHOWN * PAGE)
    .sort((a, b) => a.getAwardState() - b.getAwardState() || a.index - b.index);
}
