import { listOf } from '#core/config/listOf';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { MOST_STARS, RegionState } from './constants';
import type { RegionRow, TalkLine } from './rows';

/** A chapter of the campaign as the table has it. Regions are numbered without gaps. */
export class RegionConfigVo extends EventDispatcher {
  id = 0;
  name = '';
  king = 0;
  /** The number of the region's landscape. */
  resourceId = 0;
  talkList: readonly TalkLine[] = [];
  yOffset = 0;
  /** The places of the region and of its flag on the map of all regions. */
  mapPos: readonly number[] = [];
  mapFlagPos: readonly number[] = [];
  type = 0;
  mapResId = 0;
  dropStr = '';
  loopAwardStr = '';
  private cities: readonly number[] = [];

  parseData(id: number, row: RegionRow): void {
    this.id = id;
    this.name = row.name;
    this.king = row.hero;
    this.cities = listOf(row.citylist);
    this.resourceId = row.citymap;
    this.talkList = listOf(row.talkList);
    this.yOffset = row.y_offset;
    this.mapPos = row.map_position;
    this.mapFlagPos = row.flag_position;
    this.type = Number(row.type);
    this.mapResId = Number(row.res_id);
    this.dropStr = row.show_drop;
    this.loopAwardStr = row.loop_award;
  }

  /** A copy of the cities' ids, in the order in which they are attacked. */
  get citylist(): number[] {
    return [...this.cities];
  }
}

/** A region with the player's progress. */
export class RegionVo extends RegionConfigVo {
  static readonly STATE_CHANGE = 'STATE_CHANGE';
  static readonly STAR_CHANGE = 'STAR_CHANGE';

  private gState = RegionState.LOCK;
  private gStar = 0;

  get state(): RegionState {
    return this.gState;
  }

  set state(state: RegionState) {
    if (state === this.gState) return;
    this.gState = state;
    this.dispatchEventWith(RegionVo.STATE_CHANGE);
  }

  /** The stars won in the region, as a text such as "7/12". */
  get starTally(): string {
    return `${this.gStar}/${this.citylist.length * MOST_STARS}`;
  }

  get star(): number {
    return this.gStar;
  }

  set star(star: number) {
    if (star === this.gStar) return;
    this.gStar = star;
    this.dispatchEventWith(RegionVo.STAR_CHANGE);
  }
}
