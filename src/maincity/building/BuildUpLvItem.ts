import { EventName } from '#core/bus/EventName';
import { single } from '#engine/base/single';
import { AgingPool } from '#ui/item/AgingPool';
import { MainCityManager } from '../city/MainCityManager';
import { CountdownBar } from './CountdownBar';

class IdleBars {
  readonly pool = new AgingPool(() => new BuildUpLvItem());
}

/**
 * The bar of a building's upgrade. It sends an event when it appears or disappears, so that the building's other bars
 * can make room.
 */
export class BuildUpLvItem extends CountdownBar {
  constructor() {
    super('skins.buildUpLvItem');
  }

  /** Takes a bar from the pool. `reset` gives it back. */
  static getItem(): BuildUpLvItem {
    return single(IdleBars).pool.take();
  }

  setTime(buildId: number, startTime: number, endTime: number): void {
    this.count(buildId, startTime, endTime, MainCityManager.getInstance().getBuildLvById(buildId)?.queueVo);
  }

  override active(): void {
    super.active();
    this.appDispatcher(EventName.UPDATE_MAIN_CITY_BUILDING_UPGRADE_ITEM, this.gBuildId);
  }

  override deActive(): void {
    super.deActive();
    this.appDispatcher(EventName.UPDATE_MAIN_CITY_BUILDING_UPGRADE_ITEM, this.gBuildId);
  }

  override reset(): void {
    super.reset();
    single(IdleBars).pool.giveBack(this);
  }

  protected onTouchHandler(): void {
    const queueId = MainCityManager.getInstance().getBuildLvById(this.gBuildId)?.queueID;
    if (queueId) this.appDispatcher(EventName.OPEN_SPEED_UP_PANEL_NEW, queueId);
  }

  protected onTimeUp(watched: boolean): void {
    if (watched) this.removeFromParent();
  }
}
