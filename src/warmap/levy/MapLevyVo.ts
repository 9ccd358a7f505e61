/*
 * Turns a levy message into a read-only record. The constructor converts the three lists of awards
 * and costs, and `fillFrom` takes over the plain values. The getters work from the clock and the
 * bag at each read, so their results change while the record stays the same.
 */
import { secondsUntil } from '#core/state/secondsUntil';
import { fillFrom } from '#core/wire/values';
import { BagManager } from '#items/bag/BagManager';
import { type MapAwardVo, toMapAward } from '../tile/MapCheckVo';
import type { MapLevyMsgVo } from './messages';

/** A levy: what a player gets from a city of his nation. */
export class MapLevyVo {
  readonly awards: readonly MapAwardVo[];
  readonly levyCosts: readonly MapAwardVo[];
  readonly forceLevyCosts: readonly MapAwardVo[];
  readonly nextTime: number = 0;
  readonly cdTime: number = 0;
  readonly leftCount: number = 0;
  readonly posX: number = 0;
  readonly posY: number = 0;
  readonly campId: number = 0;
  readonly maxLevyCount: number = 0;

  constructor(levy: MapLevyMsgVo) {
    this.awards = levy.awards.map(toMapAward);
    this.levyCosts = levy.levyCosts.map(toMapAward);
    this.forceLevyCosts = levy.forceLevyCosts.map(toMapAward);
    fillFrom(this, levy);
  }

  get leftTime(): number {
    return secondsUntil(this.nextTime);
  }

  get isForceLevyCostEnough(): boolean {
    const [cost] = this.forceLevyCosts;
    // Just the first cost counts. An empty list gives false, not true.
    return cost !== undefined && BagManager.getInstance().getPropCountByTid(cost.propId) >= cost.count;
  }
}
