import { QueueManager } from '#city/queue/QueueManager';
import { CAMP_BUILDING_ID_ARRAY, MainCityMapId } from '#core/const/MainCityMapId';
import type { Image } from '#core/picture/Image';
import { single } from '#engine/base/single';
import { AgingPool } from '#ui/item/AgingPool';
import { CountdownBar } from './CountdownBar';
import { speedUpWork } from './speedUpWork';

const OWN_ICONS: Readonly<Record<number, string | undefined>> = {
  [MainCityMapId.SCIENCE]: 'mapItem_sciece_png',
  [MainCityMapId.FORGE]: 'mapItem_equipMake_png',
};

class IdleBars {
  readonly pool = new AgingPool(() => new BuildWorkItem());
}

/** The bar of a job that runs in a building: research, recruiting, forging. Other scenes use it as a plain countdown. */
export class BuildWorkItem extends CountdownBar {
  static readonly COUNT_DOWN_END = 'COUNT_DOWN_END';

  gBgBuildId: Image;
  private gQueueId = 0;
  private gIsCountDownEnd = false;

  constructor() {
    super('skins.buildWorkItem');
  }

  /** Takes a bar from the pool. `reset` gives it back. */
  static getItem(): BuildWorkItem {
    return single(IdleBars).pool.take();
  }

  /** Shows a job in a building. The bar keeps it until `reset` or the next call. */
  setTime(buildId: number, queueId: number, startTime: number, endTime: number, icon?: string | null): void {
    this.gIsCountDownEnd = false;
    this.gBgBuildId.source = `mapItem_json.${OWN_ICONS[buildId] ?? (icon || 'mapItem_camp_png')}`;
    if (buildId === this.gBuildId) return;
    this.gQueueId = queueId;
    // Barracks have queue ids of their own. A queue with the same id in `QueueManager` belongs to another job.
    const queue = CAMP_BUILDING_ID_ARRAY.includes(buildId) ? null : QueueManager.getInstance().getQueueVo(queueId);
    this.count(buildId, startTime, endTime, queue);
  }

  override reset(): void {
    super.reset();
    single(IdleBars).pool.giveBack(this);
  }

  protected onTouchHandler(): void {
    if (this.gBuildId > 0) speedUpWork(this.gBuildId, this.gQueueId);
  }

  protected onTimeUp(): void {
    // The bar is removed before the event is sent, since a listener may give it its next job.
    this.removeFromParent();
    if (this.gIsCountDownEnd) return;
    this.gIsCountDownEnd = true;
    this.dispatchEventWith(BuildWorkItem.COUNT_DOWN_END);
  }
}
